/*
 * Follows clips from served files through loading, the cache and clearing. The list of addresses
 * that were asked for shows when the cache answered and when a file was fetched again.
 */
import { expect, test, vi } from 'vitest';
import { output } from '../../base/log';
import { writeClip } from '../../files/ClipFile';
import { Velk3dByteArray } from '../../files/Velk3dByteArray';
import { serveFiles } from '../../testing/memoryFiles';
import * as AnimManager from './AnimManager';

test('a clip is loaded once, until it is cleared; one that is missing or damaged is none', async () => {
  vi.spyOn(output, 'write').mockReturnValue();
  const file = new Velk3dByteArray();
  const nothing = { inter: [], bounds: [], nameHeight: 0, bones: [], translations: [], posAry: [] };
  writeClip(file, { ...nothing, inLoop: 1, fine: true, frames: [] });
  // One byte is too short for a clip, so decoding fails; `none.txt` is not served at all. Both
  // must reach the callback as null.
  const asked = serveFiles({ 'run.txt': file.toBytes(), 'bad.txt': new Uint8Array(1) });
  const load = (url: string) =>
    new Promise<unknown>((resolve) => {
      AnimManager.getAnimData(url, resolve);
    });
  const clip = await load('run.txt');
  expect(clip).toMatchObject({ inLoop: 1 });
  expect([await load('run.txt'), AnimManager.getAnimDataImmediate('run.txt')]).toEqual([clip, clip]);
  expect([await load('bad.txt'), await load('none.txt')]).toEqual([null, null]);
  AnimManager.clearAnim('run.txt');
  expect(AnimManager.getAnimDataImmediate('run.txt')).toBeUndefined();
  await load('run.txt');
  // Two requests: the first load and the one after clearing. The load in between came from the
  // cache.
  expect(asked.filter((url) => url.endsWith('run.txt'))).toHaveLength(2);
});
