/*
 * Follows one hero through a chain of purchases, each opened from the place where he lacks
 * something. The steps build on each other: the top-up brings the vouchers that the later ones
 * spend, so they cannot be reordered. He starts without gold, which makes the sum in the realm
 * exact.
 */
import { expect, test } from 'vitest';
import { inventoryOf } from '../realm/server/items/Inventory';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('a top-up raises the nobility; privilege and week card are bought where they are missed', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 38, gold: 0, packIndex: 280 });

  await player.click('img_state');
  await player.see('NobleMediator > lb_level', '贵宾 0 级');
  await player.click('btn_topUp', 'list_topUp[5] > btn_pay');
  await player.seeText('充值券不足');
  // The ways to more of them.
  await player.click('Tipscommon_fastBuy > btn_close');
  await player.click('list_topUp[1] > btn_pay', 'img_y');
  await player.see('TopUpMediator > lb_level', '贵宾 2 级');
  // These 70 vouchers must cover the 30 that the privilege costs further down.
  await player.see('vouchers', /70/);
  expect(inRealm.state.gold).toBe(300);
  await player.click('Noble > btn_close');

  await player.click('btn2', 'box_recovery');
  await player.seeText('收甲人老钱');
  await player.click('img_y', 'pay1 > btn_pay');
  await player.seeText('花费30张充值券');
  await player.shot('privilege-question');
  await player.click('img_y');
  await player.see('card1 > lb_time', /剩余/);
  await player.click('card1 > btn_claim');
  await expect.poll(() => inventoryOf(inRealm).count('I2600001')).toBe(1);
  await player.shot('privilege-bought');
  // He comes back to the bag.
  await player.click('Privilege > btn_close', 'BagMediator > btn_add', 'btn_week', 'img_y');
  await player.see('week > lb_time', /剩余/);
  await player.shot('week-card');
  await player.click('WeekMonthCard > btn_close');
  // He came in with `packIndex` at 280, so a total of 300 means 20 more places.
  await player.see('BagMediator > lb_num', /\/300$/);
  await player.click('box_recovery');
  await player.see('EquipRecoveryModule > btn_recover');
});
