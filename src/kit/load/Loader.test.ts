/*
 * Runs a Loader with its real downloads and jobs against a stubbed fetch, and compares which
 * requests go out, in what order, and what arrives. The stub answers from a table that a test may
 * change while it runs, and it can hold requests back to freeze a moment in which some downloads
 * run and others wait. Each test gets a new Loader, so neither kept files nor a changed formatter
 * reach the next one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PAUSES } from './Downloads';
import { Loader } from './Loader';
import { LoadJob } from './LoadJob';

/** Answers by address; each request waits until it is let through. */
function server(files: Record<string, string | number | (() => Response)>) {
  const requests: string[] = [];
  const waiting: (() => void)[] = [];
  const state = { held: false };
  vi.stubGlobal('fetch', async (address: string, { signal }: RequestInit) => {
    requests.push(address);
    if (state.held) await new Promise<void>((go) => waiting.push(go));
    signal!.throwIfAborted();
    // Looked up as late as this, so a test can add or replace a file between two loads; an unknown
    // address is a 404.
    const file = files[address] ?? 404;
    if (typeof file === 'function') return file();
    if (typeof file === 'number') return new Response('', { status: file });
    return new Response(file, { headers: { 'Content-Length': String(file.length) } });
  });
  return {
    requests,
    files,
    hold: () => (state.held = true),
    letGo() {
      state.held = false;
      for (const go of waiting.splice(0)) go();
    },
  };
}

let loader: Loader;
beforeEach(() => {
  loader = new Loader();
  // Three pauses of no length: up to four attempts follow each other without slowing the test.
  loader.downloads.pauses = [0, 0, 0];
  vi.spyOn(console, 'warn').mockReturnValue();
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test('formats relative addresses, then puts the base path in front; complete ones stay', async () => {
  loader.basePath = './web/';
  loader.formatter = (address) => `${address}?v=3`;
  const addresses = ['a/b.txt', './a.txt', '../a.txt', '/a.txt', 'https://x.test/a.txt'];
  expect(addresses.map((address) => loader.format(address))).toEqual([
    './web/a/b.txt?v=3',
    ...addresses.slice(1),
  ]);
  server({ './web/a/b.txt?v=3': 'text' });
  expect(await loader.load('a/b.txt')).toBe('text');
  // Kept under the address as it was asked for, not under the complete one.
  expect(loader.get('a/b.txt')).toBe('text');
});

test('arrives after the call, as what the ending or the type says, and once for all who ask', async () => {
  const { requests } = server({ 'a.json': '{"a":1}', 'b.data': 'bytes' });
  const done = vi.fn();
  const progress = vi.fn();
  const first = loader.load('a.json', { done, progress });
  const second = loader.load('a.json', { type: 'json' });
  expect(done).not.toHaveBeenCalled();
  expect(progress).not.toHaveBeenCalled();
  expect(await first).toEqual({ a: 1 });
  expect(await second).toBe(await first);
  expect(done).toHaveBeenCalledWith({ a: 1 });
  expect(progress).toHaveBeenLastCalledWith(1);

  const cached = vi.fn();
  // The first job is over, so this is a new one that finds the kept data and sends nothing. It
  // still answers after the call has returned.
  const again = loader.load('a.json', { done: cached });
  expect(cached).not.toHaveBeenCalled();
  await again;
  expect(cached).toHaveBeenCalledWith({ a: 1 });
  expect(new TextDecoder().decode((await loader.load('b.data', { type: 'bytes' }))!)).toBe('bytes');
  expect(requests).toEqual(['a.json', 'b.data']);

  await loader.load('a.json', { fresh: true });
  loader.clear('b.data');
  await loader.load('b.data', { cache: false });
  expect(loader.get('b.data')).toBeUndefined();
  expect(requests).toHaveLength(4);
});

test('a list arrives although items failed, with progress over all of them', async () => {
  server({ 'a.txt': 'a', 'b.json': 'not json' });
  const fractions: number[] = [];
  const items = ['a.txt', { url: 'b.json' }, { url: 'missing', type: 'text' as const }];
  const progress = (fraction: number) => fractions.push(fraction);
  expect(await loader.load(items, { progress })).toEqual(['a', undefined, undefined]);
  // A failed item ends with a progress of 1, too, so the mean of the three still reaches 1.
  expect(fractions.at(-1)).toBe(1);
  expect(fractions).toEqual(fractions.toSorted((a, b) => a - b));
});

test('tries again after a failure, but not when the server refuses', async () => {
  let failures = 2;
  const { requests } = server({
    'a.txt': () => {
      // Counts 2, 1, 0: the first two requests throw, and the third, at 0, gets the file.
      if (failures--) throw new TypeError('network');
      return new Response('a');
    },
    'down.txt': 503,
    'missing.txt': 404,
  });
  expect(await loader.load(['a.txt', 'down.txt', 'missing.txt'])).toEqual(['a', undefined, undefined]);
  const count = (name: string) => requests.filter((address) => address === name).length;
  // The 503 uses up all four attempts, the first and one after each pause; the 404 is final at
  // once.
  expect([count('a.txt'), count('down.txt'), count('missing.txt')]).toEqual([3, 4, 1]);
});

test('a failed load can be tried again from its own completion', async () => {
  const { files } = server({});
  const second = await new Promise((resolve) => {
    void loader.load('a.txt', {
      done: () => {
        files['a.txt'] = 'a';
        // The failed job has left the loader's set before its result is told; otherwise this call
        // would join it and get nothing again.
        void loader.load('a.txt', { done: resolve });
      },
    });
  });
  expect(second).toBe('a');
});

test('loads a few at a time, the urgent first', async () => {
  const { requests, hold, letGo } = server({});
  hold();
  loader.downloads.concurrency = 2;
  const loads = [loader.load(['1', '2', '3']), loader.load('late', { priority: 4 })];
  // Asking for 3 again does not load it twice but lifts its job from priority 1 to 0. It then ties
  // with urgent, and among equals the one that queued earlier goes first.
  loads.push(loader.load('urgent', { priority: 0 }), loader.load('3', { priority: 0 }));
  await vi.waitFor(() => expect(requests).toEqual(['1', '2']));
  letGo();
  await Promise.all(loads);
  expect(requests).toEqual(['1', '2', '3', 'urgent', 'late']);
});

test('a cancelled load arrives at once as nothing and is not kept', async () => {
  const { requests, hold, letGo } = server({ 'a.txt': 'a', 'b.txt': 'b' });
  hold();
  loader.downloads.concurrency = 1;
  // One file holds the single place and the other waits for it, so cancelling is tried in both
  // situations.
  const loads = loader.load(['a.txt', 'b.txt']);
  await vi.waitFor(() => expect(requests).toEqual(['a.txt']));
  loader.cancel('a.txt');
  loader.cancel('b.txt');
  expect(await loads).toEqual([undefined, undefined]);
  letGo();
  expect(await loader.load('b.txt')).toBe('b');
  expect(loader.get('a.txt')).toBeUndefined();
});

test('outlasts a phone’s way from one network to the next, unless the file is taken back', async () => {
  vi.useFakeTimers();
  loader.downloads.pauses = PAUSES;
  const returns = Date.now() + 10_000;
  vi.stubGlobal('fetch', () =>
    Date.now() < returns
      ? Promise.reject(new TypeError('Failed to fetch'))
      : Promise.resolve(new Response('a')),
  );
  const [kept, taken] = [loader.load('a.txt'), loader.load('b.txt')];
  await vi.advanceTimersByTimeAsync(100);
  loader.cancel('b.txt');
  expect(await taken).toBeUndefined();
  // Attempts fall at 0, 0.5, 1.5, 3.5, 7.5 and 15.5 s. The network is back after 10 s, so the
  // sixth and last one succeeds.
  await vi.advanceTimersByTimeAsync(16_000);
  expect(await kept).toBe('a');
  // The cancelled file was in its first pause, whose timer has to be cleared with it.
  expect(vi.getTimerCount()).toBe(0);
});

test('gives up on a server that falls silent', async () => {
  loader.downloads.stallTime = 20;
  loader.downloads.pauses = [0];
  const silent = (_: string, { signal }: RequestInit) =>
    new Promise((_, reject) => signal!.addEventListener('abort', () => reject(signal!.reason)));
  const fetch = vi.fn(silent);
  vi.stubGlobal('fetch', fetch);
  expect(await loader.load('a.txt')).toBeUndefined();
  expect(fetch).toHaveBeenCalledTimes(2);
});

test('takes versioned file names from a list, and goes on without one', async () => {
  const { files } = server({ 'version.json': 'broken' });
  // What can't be parsed arrives as nothing, and the formatter stays as it was. The next call sees
  // the new list because it loads fresh and uncached.
  expect(await loader.useVersions('version.json')).toBe(false);
  files['version.json'] = '{"a.txt":"a-7f.txt"}';
  expect(await loader.useVersions('version.json')).toBe(true);
  expect([loader.format('a.txt'), loader.format('b.txt')]).toEqual(['a-7f.txt', 'b.txt']);
});

test('progress never goes back, though an attempt may begin anew', () => {
  const job = new LoadJob('text', 'a.txt', 1, false, true);
  const told = vi.fn();
  job.listeners.push(told);
  // 0.1 lies below the 0.7 already reached and the second 0.7 equals it, so neither is told.
  for (const fraction of [0.2, 0.7, 0.1, 0.7, 0.9]) job.progress(fraction);
  expect(told.mock.calls.flat()).toEqual([0.2, 0.7, 0.9]);
});
