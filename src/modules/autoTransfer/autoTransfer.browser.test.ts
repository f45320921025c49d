/*
 * Checks when the teleport is offered, when it is dropped, and when the story carries the player
 * without a window. Plain objects stand in for the models, and the tests change them between the
 * request and the moment when the waiting callback runs. That callback is taken from the mocked
 * `want`, which never runs it by itself.
 */
import { expect, test, vi } from 'vitest';
import { GameEnum } from '../../core/GameEnum';
import { Journey } from '../../core/tables/TaskBaseVo';
import { giveModels } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { fakeContent } from '../../ui/testing/fakeContent';
import { UIManager } from '../../ui/UIManager';
import { FindPathManger } from '../../world/path/FindPathManger';
import { AutoTransferModule } from './AutoTransferModule';

await testStage();
await fakeContent();

/**
 * What has happened while the offer waited; a field left out means no change.
 */
interface Change {
  map?: string;
  task?: { id: string };
  foe?: object;
  isOnHisOwn?: boolean;
}

test.each<[string, Change, boolean]>([
  ['is offered to who stands where he stood', {}, true],
  ['comes too late for who has walked there', { map: '1003' }, false],
  ['comes too late for who has done the task', { task: { id: 'T2' } }, false],
  ['is not offered to who has been told to stop', { isOnHisOwn: true }, false],
  ['goes on waiting for who has been attacked', { foe: {} }, false],
])('a teleport that waited for a window to close %s', (_name, change, isShown) => {
  const user = { curTaskVo: { id: 'T1' }, roleLvStr: '' };
  const scene = { currentMapID: '1001' };
  const want = vi.fn();
  // The spy stays on the shared instance from row to row, so its count is cleared each time. The
  // return value keeps the real method from running.
  const stop = vi.spyOn(FindPathManger.ins, 'stop').mockReset().mockReturnValue();
  const fightClock = {};
  // He must be walking, or opening the window would not call `stop`.
  const autoPlay = { plan: {}, wishes: { want, drop() {} }, isOnHisOwn: false, myState: GameEnum.AUTO_MOVE };
  giveModels({ user, scene, fightClock, autoPlay });
  const popup = new AutoTransferModule();
  // A covered screen makes the offer wait instead of opening at once.
  UIManager.mainParts.isCovered = true;
  popup.show();
  // Nobody is upon him any more.
  want.mock.lastCall![1]();
  // The default is the very same task object: the module compares by identity, so an equal copy
  // would count as another task.
  const { map = scene.currentMapID, task = user.curTaskVo, foe, isOnHisOwn = false } = change;
  autoPlay.isOnHisOwn = isOnHisOwn;
  // The objects are changed in place, because the models were given these and not copies.
  Object.assign(scene, { currentMapID: map });
  Object.assign(user, { curTaskVo: task });
  Object.assign(fightClock, { foe });
  UIManager.mainParts.isCovered = false;
  // The wait is looked at again on the timer, so time has to pass after the screen is free.
  timer.update(timer.currTimer + 20);
  // Nor does he walk on, to be carried off from beside his goal.
  expect([popup.isShow, stop.mock.calls.length]).toEqual([isShown, Number(isShown)]);
  // Closes what a row has opened, so that its countdown doesn't run on into the next one.
  popup.hide();
});

test('who has been sent elsewhere is offered none, not even when he is done', () => {
  const want = vi.fn();
  giveModels({ user: {}, scene: {}, autoPlay: { plan: { hasSideTask: true }, wishes: { want } } });
  new AutoTransferModule().show();
  // Nothing was put in the queue, so nothing can turn up later either.
  expect(want).not.toHaveBeenCalled();
});

test('the story carries him without a window, but nobody who has been told to stop', () => {
  const transferTask = vi.fn();
  const want = vi.fn();
  const autoPlay = { plan: {}, wishes: { want, drop() {} }, isOnHisOwn: false };
  const user = { curTaskVo: { autoTransfer: Journey.CARRIED } };
  giveModels({ user, scene: { currentMapID: '1005' }, autoPlay, task: { transferTask } });
  const popup = new AutoTransferModule();
  popup.show();
  // The same callback is run twice: first it is refused, then, with the order to stop lifted, it
  // transfers once.
  const carry = want.mock.lastCall![1];
  autoPlay.isOnHisOwn = true;
  carry();
  expect(transferTask).not.toHaveBeenCalled();
  autoPlay.isOnHisOwn = false;
  carry();
  expect([popup.isShow, transferTask.mock.calls.length]).toEqual([false, 1]);
});
