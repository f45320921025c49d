/*
 * Covers both sides of running in a chat app: files read from the package through the patched
 * `LoaderThread`, and the meeting of package and page that calls `GameInit`. The runtime is a
 * plain object, so the tests decide when its callbacks fire.
 */
import { expect, test, vi } from 'vitest';
import { giveModels } from '../../core/testModels';
import { LoaderThread } from '../../kv3d/res/LoaderThread';
import { BYTE_TYPE } from '../../kv3d/res/LoadInfo';
import { adaptEngine, enterSubpackage, type MiniGame } from './miniGame';

test('files of the package are read from it, and a missing one is answered', () => {
  const runtime: MiniGame = {
    loadSubpackage: vi.fn(),
    readFile: ({ path, success, fail }) => (path === 'there' ? success(new ArrayBuffer(3)) : fail('gone')),
  };
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  adaptEngine(runtime);
  const free = vi.fn();
  const thread = new LoaderThread(free);
  const answers: (ArrayBuffer | null)[] = [];
  for (const url of ['there', 'missing']) {
    thread.load({ url, type: BYTE_TYPE, fun: (data: ArrayBuffer | null) => answers.push(data) });
  }
  // The missing file is answered with null, which `?.` turns into undefined. Both files free the
  // thread, hence two calls.
  expect(answers.map((data) => data?.byteLength)).toEqual([3, undefined]);
  expect([free.mock.calls.length, thread.idle]).toEqual([2, true]);
});

test('the game begins when both its package and the page are ready', () => {
  const GameInit = vi.fn();
  const page = globalThis as { canEnter?: boolean };
  Object.assign(page, { GameInit });
  let loaded = () => {};
  let lost = () => {};
  const loadSubpackage: MiniGame['loadSubpackage'] = ({ success, fail }) =>
    ([loaded, lost] = [success, fail]);
  const runtime: MiniGame = { readFile: vi.fn(), loadSubpackage };
  // A lost package is told, and asked for again.
  const showLoginTip = vi.fn();
  giveModels({ tips: { showLoginTip } });
  enterSubpackage(runtime);
  lost();
  const [[, again]] = showLoginTip.mock.calls;
  // Drops the first request's callback, so that only a second request, made by `again`, can supply
  // the one called next.
  loaded = () => {};
  again();
  loaded();
  // The package came first: it finds `canEnter` false, only sets it, and leaves the start to the
  // page.
  expect([GameInit.mock.calls.length, page.canEnter]).toEqual([0, true]);
  enterSubpackage(runtime);
  // Now the page is ready first, so the arriving package calls `GameInit`.
  page.canEnter = true;
  loaded();
  expect(GameInit).toHaveBeenCalledOnce();
});
