/*
 * Drives the real prompt window and its model through one long scene, with fakes for the items,
 * the player and the calls that would use something. Time is moved on by hand through
 * `timer.update`. The steps share the template, the waiting list and the mocks, and change them in
 * place, so each relies on what the one before has left and their order matters.
 */
import { expect, test, vi } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { MessageManager } from '../../core/MessageManager';
import { PromptKind } from '../../core/quickUse';
import { ItemVo } from '../../core/tables/ItemVo';
import { giveModels } from '../../core/testModels';
import { pointer, testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { addLayers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { Turns } from '../../ui/Turns';
import { UIManager } from '../../ui/UIManager';
import { AutoUsePropModel } from './AutoUsePropModel';
import { AutoUsePropModule } from './AutoUsePropModule';

test('a double click uses only what the player has seen', async () => {
  const stage = await testStage();
  await fakeContent();
  const [commonUseItem, toLink] = [vi.fn(), vi.fn()];
  const autoUse = new AutoUsePropModel();
  const rewards: { id: string }[] = [];
  const template = Object.assign(new ItemVo(), {
    id: 'I1',
    name: 'box',
    autoUseTip: 2,
    openLink: ['5'],
  });
  // Its tip is 0, so it is not used by itself and stays in the list until it is pressed.
  const bought = Object.assign(new ItemVo(), { id: 'bought', autoUseTip: 0 });
  const props = {
    color: [],
    noteOffer() {},
    // Every other id gets the same template, so changing its `autoUseTip` later affects all offers
    // of I1.
    getPropVoByID: (id: string) => (id === 'bought' ? bought : template),
    getIsHasInBagByItemInfo: () => true,
    getItem: () => undefined,
    // Answers the live array, which is empty until the last step; till then no item counts as a
    // gift of the main task.
    formatReward: () => rewards,
  };
  giveModels({
    autoUse,
    props,
    propsProxy: { commonUseItem },
    assist: { toLink },
    user: {
      linkVos: { 5: {} },
      lv: 1,
      taskVos: { 1: { next: '2' } },
      curTaskVo: { id: '2' },
      getGameSetVo: () => ({ value: '5' }),
    },
  });
  // Runs the callback at once, so that opening does not wait for the main screen to be uncovered.
  vi.spyOn(UIManager.mainParts, 'whenUncovered').mockImplementation((_caller, show) => show());
  addLayers();
  const window = new AutoUsePropModule();
  // Both have the same template and differ in `realId` alone, which is how the test tells which
  // one was used.
  for (const realId of ['seen', 'next'])
    window.show([PromptKind.ITEM, 0, 0, Object.assign(itemInfo('I1'), { realId })]);
  timer.update(timer.currTimer + 16);
  const button = window.getView().btn_use;
  const place = button.localToGlobal(button.width / 2, button.height / 2);
  pointer(stage).doubleClick(place);
  // The second press of the double click falls when "next" has not been seen yet, so it must use
  // nothing.
  expect(commonUseItem.mock.calls.map(([{ realId }]) => realId)).toEqual(['seen']);

  // In a fight it stays away, and what uses itself is used all the same.
  window.hide();
  // The chained assignment empties both the waiting list and the record of calls.
  autoUse.curAutoUseList.length = commonUseItem.mock.calls.length = 0;
  const isFighting = vi.spyOn(Turns, 'isFighting').mockReturnValue(true);
  const offer = (realId: string) =>
    window.show([PromptKind.ITEM, 0, 0, Object.assign(itemInfo('I1'), { realId })]);
  offer('waits');
  timer.update(timer.currTimer + 2100);
  expect([window.isShow, commonUseItem.mock.calls.length]).toEqual([false, 0]);
  template.autoUseTip = 1;
  Global.isSocketConnect = false;
  offer('uses itself');
  // With the connection down even an item that uses itself has to wait; the same span after it is
  // back brings exactly one use.
  timer.update(timer.currTimer + 2100);
  expect(commonUseItem).not.toHaveBeenCalled();
  Global.isSocketConnect = true;
  timer.update(timer.currTimer + 2100);
  expect([window.isShow, commonUseItem.mock.calls.length]).toEqual([false, 1]);
  // Also behind one that waits for a press.
  window.show([PromptKind.ITEM, 0, 0, itemInfo('bought')]);
  offer('uses itself, too');
  timer.update(timer.currTimer + 2100);
  // The count of 2 shows that the later item was used although "bought" stands before it. The
  // `shift` also clears that one away for the next step.
  expect([commonUseItem.mock.calls.length, autoUse.curAutoUseList.shift()?.item.id]).toEqual([2, 'bought']);
  window.show([PromptKind.CARD, 0, 0, Object.assign(itemInfo('I1'), { realId: 'leads to a window' })]);
  timer.update(timer.currTimer + 2100);
  // A card leads to a window, so it must not act unseen in a fight, even with a tip of 1. The
  // `pop` takes it off the list again.
  expect([toLink.mock.calls.length, autoUse.curAutoUseList.pop()?.type]).toEqual([0, PromptKind.CARD]);
  template.autoUseTip = 2;
  offer('waits');
  isFighting.mockReturnValue(false);
  timer.update(timer.currTimer + 2100);
  // A further frame, after the update that finds the fight over, before the window is expected to
  // be open.
  timer.update(timer.currTimer + 16);
  expect(window.isShow).toBe(true);

  // One that was open when the fight began brings no other.
  offer('comes after the fight');
  isFighting.mockReturnValue(true);
  timer.update(timer.currTimer + 1000);
  pointer(stage).click(place);
  // The click closes the window, and the offer that came after stays current without being shown.
  expect([window.isShow, !!autoUse.curVo]).toEqual([false, true]);

  // It goes for a full window, and does not come over the one that this has led to.
  isFighting.mockReturnValue(false);
  timer.update(timer.currTimer + 2100);
  const isCovered = vi.spyOn(UIManager.mainParts, 'isCovered', 'get').mockReturnValue(true);
  // The cover is reported by this event, on which the window goes; `isOccupied` then keeps it away
  // although the cover is already gone.
  MessageManager.event(EventEnum.SHOW_OR_HIDE_MAIN);
  isCovered.mockReturnValue(false);
  const isOccupied = vi.spyOn(UIManager, 'isOccupied', 'get').mockReturnValue(true);
  timer.update(timer.currTimer + 2100);
  expect(window.isShow).toBe(false);
  isOccupied.mockReturnValue(false);
  timer.update(timer.currTimer + 2100);
  expect(window.isShow).toBe(true);

  // Its seconds don't run while the line is lost.
  template.autoUseTip = 1;
  window.hide();
  autoUse.curAutoUseList.length = commonUseItem.mock.calls.length = 0;
  offer('in peace');
  // Goes in steps of one second rather than one jump, so that a countdown gets each of its ticks.
  const passSeconds = (count: number) => {
    for (let i = 0; i < count; i++) timer.update(timer.currTimer + 1000);
  };
  // The setting answers '5', so three seconds are too few. Nine more without a connection must not
  // count, and nine with it are enough for a single use.
  passSeconds(3);
  Global.isSocketConnect = false;
  passSeconds(9);
  expect(commonUseItem).not.toHaveBeenCalled();
  Global.isSocketConnect = true;
  passSeconds(9);
  expect(commonUseItem).toHaveBeenCalledOnce();

  // What the main task has just given needs none.
  window.hide();
  autoUse.curAutoUseList.length = commonUseItem.mock.calls.length = 0;
  template.autoUseTip = 1;
  rewards.push({ id: 'I1' });
  offer('gift');
  // No time has passed since the offer: the gift is used within `show` itself and leaves no
  // current prompt.
  expect([commonUseItem.mock.calls.length, autoUse.curVo]).toEqual([1, undefined]);
});
