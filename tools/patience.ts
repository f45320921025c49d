// What tests wait with counts no seconds: it gives up when whoever they wait for has run for long enough.
import { afterEach, chai, expect, type ExpectPollOptions, vi } from 'vitest';
import { persist } from './persist';

// In a browser the configuration's word for this is lost.
chai.config.truncateThreshold = 10_000;

// Also of a test that has failed under them: the next one would wait for a clock that stands still. The day that a whole file has
// set stays.
afterEach(() => void (vi.isFakeTimers() && vi.useRealTimers()));

type Matchers = Record<string, (...expected: unknown[]) => void>;

vi.waitFor = (check, options) => {
  const { interval = 50 } = typeof options === 'object' ? options : {};
  return persist(() => {
    if (vi.isFakeTimers()) vi.advanceTimersByTime(interval);
    return check();
  }, interval);
};

vi.waitUntil = ((check, options) => {
  const inVain = new Error('what it waits for never came');
  Error.captureStackTrace(inVain, vi.waitUntil);
  return vi.waitFor(async () => {
    const found = await check();
    if (!found) throw inVain;
    return found;
  }, options);
}) as typeof vi.waitUntil;

function poll(look: () => unknown, { interval, message }: ExpectPollOptions = {}, isNot = false): object {
  return new Proxy(
    {},
    {
      get(_, matcher: string) {
        if (matcher === 'not') return poll(look, { interval, message }, !isNot);
        return function matches(...expected: unknown[]) {
          const here = new Error('here');
          Error.captureStackTrace(here, matches);
          const attempt = async () => {
            const assertion = expect(await look(), message);
            ((isNot ? assertion.not : assertion) as unknown as Matchers)[matcher](...expected);
          };
          return persist(attempt, interval).catch((error: Error) => {
            // Leads to the line that waits.
            error.stack = here.stack!.replace(here.message, error.message);
            throw error;
          });
        };
      },
    },
  );
}
expect.poll = poll as typeof expect.poll;
