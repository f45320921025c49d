/*
 * Follows the client's guidance from hint to hint, with one realm shared by both tests. The first
 * test waits without pressing anything; the second presses what the hints point at, while commands
 * set his task and level. Because hints and walking would run on by themselves, the second test
 * changes the page's own task proxy and guide table, and partly restores them to see the automatic
 * ending.
 */
import { expect, test } from 'vitest';
import { mainTask } from '../realm/content/tables/tasks/story';
import { inventoryOf } from '../realm/server/items/Inventory';
import { GameEnum } from '../src/core/GameEnum';
import type * as windows from '../src/ui/UIManager';
import { seeHint } from './harness/seeHint';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('who only waits at the begin-game screen is sent on his first task', async () => {
  const { player } = await playAs(realm);
  await player.ask(({ user }) => void (user.gameSet.outotask.value = '500'));
  await player.use('/src/ui/UIManager.ts', ({ UIManager }: typeof windows) => UIManager.show('BeginGame'));
  await player.seeLater('"有备无患"');
  // Nobody has pressed the button, so its absence shows that the screen went away by itself.
  expect([await player.find('btn_start'), await player.find('sceneMask')]).toEqual([undefined, undefined]);
});

test('a chain leads from the bag through a question to the recycler, and sends him back', async () => {
  const SPARE = 'E1010000';
  const { player, inRealm, command } = await playAs(realm, {
    lv: 13,
    guides: true,
    commands: [`@task ${mainTask('灰狼成群')}`, `@item ${SPARE} 2`],
  });
  // He stays where he is, and no step is over before a busy machine has seen it.
  await player.ask(({ taskProxy, tabBase }) => {
    // An own property hides the method of the prototype, which stays intact for later. This must
    // come before the task command below, or he could set off at once.
    taskProxy.continueTask = () => {};
    for (const row of Object.values(tabBase.tbGuideData)) row.autoClose = 0;
  });
  command(`@task ${mainTask('林下问隐')}`);
  await seeHint(player, 'MainBottomPhoneMediator', '整理背包');
  await player.shot('guide-bag');
  await player.click(`btn${GameEnum.ID_BAG}`);
  await seeHint(player, 'BagMediator', '可换铜钱');
  await player.shot('guide-bag-recycle');
  await player.click('box_recovery');
  await seeHint(player, 'Start_alert', '收甲人老钱');
  await player.shot('guide-alert');
  await player.click('btn_n');
  await player.see('EquipRecovery1Mediator');
  await player.shot('guide-recycle');
  await player.click('btn_recover');
  // Both spares given at the start must be gone, so 2 falls to 0 in the realm, whatever the window
  // shows.
  await expect.poll(() => inventoryOf(inRealm).count(SPARE)).toBe(0);
  await seeHint(player, 'EquipRecoveryModule', '继续任务');
  await player.shot('guide-leave');
  // A function, so that the poll below reads his position anew at every try.
  const place = () => `${inRealm.common.point!.x}, ${inRealm.common.point!.y}`;
  const atRecycler = place();
  await player.ask(({ taskProxy, tabBase }) => {
    delete (taskProxy as Partial<typeof taskProxy>).continueTask;
    for (const row of Object.values(tabBase.tbGuideData)) if (row.hideView) row.autoClose = 1;
  });
  await player.seeGone('EquipRecoveryModule');
  await expect.poll(place).not.toBe(atRecycler);

  // An errand opens its window, and the arrows lead through it and out.
  await player.ask(({ autoPlay, entityMgr, systems, tabBase }) => {
    // He is walking by now, and would go on during the errand. The rows set to 1 above also have
    // to be 0 again, or hints could end before they are seen.
    autoPlay.stopMove();
    systems.findPathSystem.stopEntityMove(entityMgr.getMainChar());
    for (const row of Object.values(tabBase.tbGuideData)) row.autoClose = 0;
  });
  command('@level 22');
  command(`@task ${mainTask('磨刀不误')}`);
  await player.click('MainTaskPhoneMediator > list_task["磨刀不误"]');
  await seeHint(player, 'ForgingMediator', '长按可连续强化');
  await player.shot('guide-errand');
  await player.click('Forging > btn_streng');
  await seeHint(player, 'Forging', '继续任务');
  await player.shot('guide-errand-leave');
  // One press on `btn_streng` counts as one. While there is no `taskData` the value is undefined,
  // and the poll goes on.
  await expect.poll(() => inRealm.state.taskData?.completedCount).toBe(1);
});
