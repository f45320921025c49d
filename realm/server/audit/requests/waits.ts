// For tests: how long the realm puts things off, by the function that does. Seconds for minutes show by themselves.
import { vi } from 'vitest';
import { MINUTE, SECOND } from '../../../../src/core/timeUnits';
import { Clock } from '../../rules/Clock';

/** They hand on what others want done later. */
const PASSES_ON = /^(audit\/.*|rules\/Clock|scene\/Instance|Player)$/;

/** Milliseconds, by the function that puts something off. */
const waits = new Map<string, Set<number>>();

/** The function of the realm that has just asked the clock, and whether for a moment. */
function asker() {
  const { prepareStackTrace } = Error;
  Error.prepareStackTrace = (_, sites) => sites;
  const sites = new Error().stack as unknown as NodeJS.CallSite[];
  Error.prepareStackTrace = prepareStackTrace;
  const ways = sites.map((site) => ({
    file: /\/realm\/server\/(?:game\/)?(.*?)(?:\/index)?\.ts$/.exec(site.getFileName() ?? '')?.[1] ?? '',
    name: site.getFunctionName() ?? '',
  }));
  const at = ways.findIndex(({ file }) => file && !PASSES_ON.test(file));
  return {
    place: `${ways[at]?.file} ${ways[at]?.name}`,
    isMoment: !ways.slice(0, at).some(({ name }) => /^(after|every)$/.test(name)),
  };
}

/** Writes down from now on how long the realm puts things off. */
export function noteWaits() {
  waits.clear();
  const clock = Clock.prototype as unknown as { set(alarm: { time: number }): unknown };
  const { set } = clock;
  vi.spyOn(clock, 'set').mockImplementation(function (this: Clock, alarm) {
    const { place, isMoment } = asker();
    const ms = alarm.time - this.now();
    const known = waits.get(place) ?? new Set();
    // What is left of a time depends on when he asks.
    waits.set(place, isMoment ? new Set([Math.max(ms, ...known)]) : known.add(ms));
    return set.call(this, alarm);
  });
}

const told = (ms: number) => (ms < MINUTE ? `${ms / SECOND} s` : `${Math.round(ms / MINUTE)} min`);

export const waitsNoted = () =>
  Array.from(waits, ([place, times]) => {
    const all = new Set([...times].sort((a, b) => a - b).map(told));
    return `${place} waits ${[...all].join(', ')}\n`;
  }).sort();
