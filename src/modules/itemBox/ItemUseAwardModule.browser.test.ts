/*
 * Runs the award window on a test stage with a mocked fight and a timer moved by hand. First it
 * shows that results open at once and queue while the main UI is hidden, then that a fight holds
 * them back while it is visible.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { SC332_UseRandomItemResultSchema } from '#proto/item';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { giveModels } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { addLayers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { Turns } from '../../ui/Turns';
import { UIManager } from '../../ui/UIManager';
import { ItemUseAwardModule } from './ItemUseAwardModule';

test('what a box has held is shown at once over the bag, and over the map behind a short fight', async () => {
  await testStage();
  await fakeContent();
  addLayers();
  giveModels({ autoPlay: { isAnswer: true }, props: { getPropVoByID: () => ({ colorName: 'box' }) } });
  // The fight is on for the whole first half, so the window's opening there proves that a fight
  // does not delay it over the bag.
  const isFighting = vi.spyOn(Turns, 'isFighting').mockReturnValue(true);
  const award = new ItemUseAwardModule();
  const open = (count = 1) => award.show(create(SC332_UseRandomItemResultSchema, { itemId: 'I1', count }));
  UIManager.changeMainUIVisible(false);
  open();
  expect(award.isShow).toBe(true);
  // A double press on the box would close it unread.
  expect(Global.shieldDialogOnSideObj[award.getView()!.$_GID]).toBe(true);
  // The same press has opened boxes of another kind.
  const get = vi.spyOn(Lang, 'get');
  // The second result waits behind the open one. After hide and one tick the window is up again,
  // and a Lang.get call with the count 7 proves that it shows the new result.
  open(7);
  award.hide();
  timer.update(timer.currTimer + 16);
  expect([award.isShow, get.mock.calls.some(([, count]) => count === 7)]).toEqual([true, true]);
  // With nothing left in the queue, the same two steps leave the window closed.
  award.hide();
  timer.update(timer.currTimer + 16);
  expect(award.isShow).toBe(false);

  UIManager.changeMainUIVisible(true);
  // Opens during a fight of the given length, expects nothing to show, then ends the fight and
  // looks one second later. Hiding at the end leaves a closed window for the next run.
  const isShownAfterFight = (seconds: number) => {
    isFighting.mockReturnValue(true);
    open();
    timer.update(timer.currTimer + seconds * 1000);
    expect(award.isShow).toBe(false);
    isFighting.mockReturnValue(false);
    timer.update(timer.currTimer + 1000);
    const { isShow } = award;
    award.hide();
    return isShow;
  };
  // After 10 seconds of fighting the result still appears; after 40 it is dropped.
  expect([10, 40].map(isShownAfterFight)).toEqual([true, false]);
});
