/*
 * Climbs the pass in one story: a finished task is claimed and lifts it from level 0 to 3, the
 * first level's reward is taken alone, and the high pass is bought before everything else is
 * claimed. The checks read only what the page shows.
 */
import { test } from 'vitest';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('a task raises the pass; one level is claimed, the high pass bought, and then all', async () => {
  const { player } = await playAs(realm, { lv: 90, gold: 1000 });
  await openMenu(player, 'btn31000', 2);
  await player.see('OrderWar > warLv', '0/30');
  await player.click('OrderWar > btnTask', 'OrderWar > oneBtn', 'taskList["提升等级"] > getBtn');
  await player.see('taskList["提升等级"] > isHas');
  await player.see('OrderWar > warLv', '3/30');
  await player.shot('pass-tasks');

  await player.click('OrderWar > btnWar', 'lvList[0] > getBtn');
  await player.see('lvList[0] > isHas');
  await player.shot('pass-ladder');
  await player.click('OrderWar > lockBtn', 'Start_alert > btn_y');
  await player.seeGone('OrderWar > hightMark');
  await player.click('OrderWar > allGetBtn');
  // Indexes start at 0, so this is level 3, the highest one reached.
  await player.see('lvList[2] > isHighHas');
});
