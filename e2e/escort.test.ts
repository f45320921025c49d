/*
 * Leads carts through the escort from the activity list to the reward. The first cart is refreshed
 * to the best kind and given up, which uses one of the day's three tries; the second is brought to
 * its goal on another map. At last the clock is moved past the opening hours, and the window must
 * stay shut.
 */
import { expect, test } from 'vitest';
import { ESCORT_TOKEN } from '../realm/content/tables/carts';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('the best cart is given up; a plain one is led through a teleport to its goal, and pays', async () => {
  const { player, inRealm, command } = await playAs(realm, {
    lv: 44,
    bindMoney: 0,
    commands: [`@item ${ESCORT_TOKEN} 7`],
  });
  const open = () => player.click('MAIN_ACTIVITYhd03', 'list_activity["押镖"] > btn_go');
  await open();
  // Seven tokens in hand, six needed for the refresh.
  await player.see('lb_onekeyConsume', '7/6');
  await player.click('btn_onekeyRefresh');
  await player.see('list_biaoche[3] > selectBox');
  await player.shot('escort-window');
  await player.click('btn_start');
  await player.see('YabiaoTrackMediator > lb_name', '鎏金镖车');
  await player.see('YabiaoTrackMediator > lb_leftTime', /19:\d\d/);
  await player.shot('escort-way');
  await player.click('btn_transfer', 'btn_giveup', 'Start_alert > btn_y');
  await player.see('MainTaskPhoneMediator');
  // The old cart must have left the client before the window is opened for another.
  await expect.poll(() => player.ask(({ entityMgr }) => !!entityMgr.getMainBiaoche())).toBe(false);

  await open();
  await player.see('YabiaoMediator > lb_leftTime', '2/3');
  await player.click('btn_start', 'btn_transfer', 'btn_auto');
  await expect.poll(() => inRealm.common.mapId).toBe('1002');
  await player.seeLater('lb_contentnum1', '8000');
  await player.shot('escort-reward');
  await player.click('btn_reward', 'Start_alert > btn_n');
  // He began with no bound money, so 8000 is the reward and nothing else.
  await expect.poll(() => [inRealm.common.mapId, inRealm.state.bindMoney]).toEqual(['1001', 8000]);
  await player.see('MainTaskPhoneMediator');

  // Between its hours.
  command('@time 120');
  await player.seeGone('MAIN_ACTIVITYhd03');
  await openMenu(player, 'btn220');
  await player.click('Daily > box_tabs[0]', 'list_task["押镖"] > btn_status');
  await player.seeText('现在不是押镖时间');
  expect(await player.find('YabiaoMediator')).toBeUndefined();
});
