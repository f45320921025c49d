/*
 * Checks in a browser that files come through the worker just as they would through the page. Both
 * tests share one `Downloads`, and the setup waits until its `fetchFile` has been replaced: before
 * the worker reports ready, the page's own function still answers, and the tests would pass
 * without touching the worker.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { Downloads } from './Downloads';
import type { FileKind } from './fetchFile';
import { moveToWorker } from './moveToWorker';

const downloads = new Downloads();
const progress = vi.fn();
const tick = vi.fn();

beforeAll(async () => {
  const { fetchFile } = downloads;
  moveToWorker(downloads, tick);
  await vi.waitUntil(() => downloads.fetchFile !== fetchFile);
});

const get = (file: Blob, kind: FileKind, signal = new AbortController().signal) =>
  downloads.get(URL.createObjectURL(file), kind, { priority: 1, fresh: false, signal }, progress);

test('a worker brings files as the page would', async () => {
  const canvas = new OffscreenCanvas(3, 2);
  canvas.getContext('2d');
  const picture = await canvas.convertToBlob();
  expect(await get(new Blob(['{"a":1}']), 'json')).toEqual({ a: 1 });
  expect(await get(new Blob(['text']), 'text')).toBe('text');
  expect(await get(picture, 'picture')).toMatchObject({ width: 3, height: 2 });
  // At 200,000 bytes it exceeds the 64 KiB limit below which a file comes in one piece, so its
  // chunks are counted and the last progress is 1.
  const large = (await get(new Blob([new Uint8Array(200_000)]), 'bytes')) as ArrayBuffer;
  expect(large.byteLength).toBe(200_000);
  expect(progress).toHaveBeenLastCalledWith(1);
  await vi.waitFor(() => expect(tick).toHaveBeenCalled(), 5000);
});

test('what a worker cannot bring fails as in the page, and what is taken back ends at once', async () => {
  await expect(get(new Blob(['no picture']), 'picture')).rejects.toThrow();
  const stop = new AbortController();
  const taken = get(new Blob(['text']), 'text', stop.signal);
  stop.abort(new Error('taken back'));
  await expect(taken).rejects.toThrow('taken back');
});
