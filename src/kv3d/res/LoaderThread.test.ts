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
  expect(vi.getTimerCount()).toBe(0);
  requests.length = 0;
  vi.unstubAllGlobals();
  vi.useRealTimers();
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
  for (const lose of losses) {
    lose();
    expect([fun.mock.calls.length, slot.idle]).toEqual([0, false]);
    vi.advanceTimersByTime(1000);
  }
  expect(requests).toHaveLength(4);
  requests[3]!.end('onload');
  expect([fun.mock.calls, slot.idle]).toEqual([[['content', undefined]], true]);
});

test('one that the server refuses, or that is lost again and again, is answered with nothing', () => {
  const refused = load();
  requests[0]!.end('onload', 404);
  const lost = load();
  for (let i = 1; i < 5; i++) {
    requests[i]!.end('onerror');
    vi.advanceTimersByTime(1000);
  }
  for (const { fun, slot } of [refused, lost])
    expect([fun.mock.calls, slot.idle]).toEqual([[[null, undefined]], true]);
  expect(requests).toHaveLength(5);
});

test('a slow file is waited for as long as something of it arrives', () => {
  const { fun } = load();
  for (let loaded = 1; loaded < 5; loaded++) {
    vi.advanceTimersByTime(20_000);
    requests[0]!.onprogress({ loaded, total: 5 });
  }
  requests[0]!.end('onload');
  expect([fun.mock.calls.length, requests.length]).toEqual([1, 1]);
});
