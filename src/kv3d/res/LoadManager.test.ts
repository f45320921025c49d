/*
 * Checks which addresses the manager hands to its slots, in what order, and how a slot becomes
 * free again. The slots' `load` is replaced by one that only records the request, and a test then
 * ends it through the slot's real `complete` or `loadError`. All tests share the one manager, so
 * each must finish what it has started, or the next one begins with fewer idle slots.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { output } from '../base/log';
import { Scene_data } from '../base/Scene_data';
import { LoaderThread } from './LoaderThread';
import type { LoadInfo } from './LoadInfo';
import { LoadManager } from './LoadManager';

/** What the slots fetch; the test ends each by hand. */
const running: { url: string; slot: LoaderThread }[] = [];

// Sets the three fields as the real one does, because `complete` and `loadError` read them.
LoaderThread.prototype.load = function (info: LoadInfo) {
  this.idle = false;
  this._loadInfo = info;
  this._url = info.url;
  running.push({ url: info.url, slot: this });
};
const told = vi.spyOn(output, 'write').mockReturnValue();

afterEach(() => {
  Scene_data.fileRoot = '';
  running.length = 0;
});

const load = (url: string, fun = vi.fn()) => {
  LoadManager.getInstance().load(url, LoadManager.BYTE_TYPE, fun);
  return fun;
};
/**
 * Completing frees the slot, which takes the next waiting file at once, so `running` may have a
 * new last entry when this returns.
 */
const finish = (data: unknown = null) => running.shift()!.slot.complete(data);

test('fetches a file of the version that the game names, below the engine root', () => {
  Scene_data.fileRoot = 'R/';
  LoadManager.getInstance()._versions = { 'role/a.txt': 'role/a.txt?v=7' };
  // The root is cut off before the version is looked up and put back afterwards, so the first two
  // give the same address; `role/b.txt` has no version and keeps its name.
  for (const url of ['R/role/a.txt', 'role/a.txt', 'role/b.txt']) load(url);
  expect(running.map(({ url }) => url)).toEqual(['R/role/a.txt?v=7', 'R/role/a.txt?v=7', 'R/role/b.txt']);
  while (running.length) finish();
});

test('five at a time, the others in the order asked', () => {
  const answers = Array.from({ length: 7 }, (_, i) => load(`${i}`));
  expect(running).toHaveLength(5);
  finish('data');
  expect(answers[0]).toHaveBeenCalledWith('data', undefined);
  expect(running.map(({ url }) => url)).toEqual(['1', '2', '3', '4', '5']);
  while (running.length) finish();
  expect(answers[6]).toHaveBeenCalledOnce();
});

test('a failure is told of and answered with nothing, and a broken answer frees its slot', () => {
  const answer = load('gone.txt');
  running.shift()!.slot.loadError('status 404');
  expect(answer).toHaveBeenCalledWith(null, undefined);
  expect(told).toHaveBeenCalledWith('gone.txt: status 404');
  vi.spyOn(console, 'error').mockReturnValue();
  load(
    'x',
    vi.fn(() => {
      throw new Error('broken');
    }),
  );
  // The answer runs before `idle` is set, so an error that got out of it would leave the slot
  // busy.
  finish();
  expect(LoadManager.getInstance()._loadThreadList.every(({ idle }) => idle)).toBe(true);
});
