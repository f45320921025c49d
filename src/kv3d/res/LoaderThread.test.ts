/*
 * Drives one slot through lost, refused and slow requests, with a hand-operated request class and
 * fake timers in place of the network and the clock. Each attempt adds an entry to `requests`,
 * which a test ends with the event it wants to try. The slot answers through `fun` and turns idle
 * only when it succeeds or gives up.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { output } from '../base/log';
import { LoaderThread } from './LoaderThread';
import { LoadManager } from './LoadManager';

const requests: FakeRequest[] = [];
class FakeRequest {
  status = 200;
  response = 'content';
  onload!: () => void;
  onerror!: () => void;
  onabort!: () => void;
  onloadend!: () => void;
  onprogress!: (event: { loaded: number; total: number }) => void;
  open() {}
  send = () => requests.push(this);
  abort = () => this.end('onabort');
  /**
   * Runs the handler first and `onloadend` after it, as a browser does; the latter clears the
   * slot's silence timer.
   */
  end(how: 'onload' | 'onerror' | 'onabort', status = 200) {
    this.status = status;
    this[how]();
    this.onloadend();
  }
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('XMLHttpRequest', FakeRequest);
  vi.spyOn(output, 'write').mockReturnValue();
});
afterEach(() => {
  // A finished file must leave neither a silence timer nor a pause behind.
  expect(vi.getTimerCount()).toBe(0);
  requests.length = 0;
  vi.unstubAllGlobals();
});

function load() {
  const fun = vi.fn();
  const slot = new LoaderThread(() => {});
  slot.load({ url: 'role.txt', type: LoadManager.BYTE_TYPE, fun });
  return { fun, slot };
}

test('a file that the network loses is fetched again', () => {
  const { fun, slot } = load();
  const losses = [
    () => requests[0]!.end('onerror'),
    () => requests[1]!.end('onload', 502),
    () => vi.advanceTimersByTime(31_000),
  ];
  // The third loss is silence: the abort comes after 30 seconds, and the last of the 31 falls into
  // the pause of 2 seconds, so the fourth request is not sent yet.
  for (const lose of losses) {
    lose();
    expect([fun.mock.calls.length, slot.idle]).toEqual([0, false]);
    vi.advanceTimersToNextTimer();
  }
  expect(requests).toHaveLength(4);
  requests[3]!.end('onload');
  expect([fun.mock.calls, slot.idle]).toEqual([[['content', undefined]], true]);
});

test('one that the server refuses is answered with nothing at once; one that the network loses, after a while', () => {
  const refused = load();
  requests.pop()!.end('onload', 404);
  expect([refused.fun.mock.calls, refused.slot.idle]).toEqual([[[null, undefined]], true]);
  const lost = load();
  const begin = Date.now();
  // Six attempts with five pauses between them: 500 + 1000 + 2000 + 4000 + 8000 = 15,500 ms. The
  // sixth loss starts no timer, hence the check before advancing.
  while (!lost.slot.idle) {
    requests.pop()!.end('onerror');
    if (!lost.slot.idle) vi.advanceTimersToNextTimer();
  }
  expect(lost.fun.mock.calls).toEqual([[null, undefined]]);
  // A phone that changes its network is without any for some seconds.
  expect(Date.now() - begin).toBeGreaterThan(10_000);
});

test('a slow file is waited for as long as something of it arrives', () => {
  const { fun } = load();
  // Four waits of 20 seconds make 80, well past the limit of 30, but each progress event starts
  // the limit anew.
  for (let loaded = 1; loaded < 5; loaded++) {
    vi.advanceTimersByTime(20_000);
    requests[0]!.onprogress({ loaded, total: 5 });
  }
  requests[0]!.end('onload');
  expect([fun.mock.calls.length, requests.length]).toEqual([1, 1]);
});
