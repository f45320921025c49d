import { expect, test } from 'vitest';
import { inventoryOf } from '../realm/server/items/Inventory';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('packs, blessings and the handbook; then the gold recovery', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 60, gold: 1000 });
  const held = (id: string) => inventoryOf(inRealm).count(id);

  await player.click('btn27000', 'list_pack["每日红包"] > btn_buy');
  await player.see('list_pack["每日红包"] > btn_buy', '已领取');
  await player.click('Fuli > box_tabs[2]', 'money > btn_bless');
  await player.see('money > lb_left', /7/);
  await player.click('Fuli > btn_close');

  await player.click('btn26004', 'HandBookMediator > btn_pay', 'BuyItemTipMediator > btn_buy');
  await expect.poll(() => held('E9401')).toBe(1);
  await player.click('HandBookMediator > btn_pay');
  await player.see('list_card[0] > lb_level', '1 级');
  await player.click('HandBook > btn_close');

  await player.click('btn_goldRecovery', 'list_task[0] > btn_reward');
  await player.see('list_task > img_receive');
  await player.click('GoldRecovery > box_tabs[2]', 'list_redpack[0] > btn_opt');
  await player.seeText('获得元宝:4');
  const { x } = await player.see('fc_total');
  await player.click('btn_gonglue');
  await player.see('GonglueInfoMediator > lb_name', '红包攻略');
  expect((await player.see('fc_total')).x).toBeLessThan(x);
  await player.shot('recovery-guide');
  await player.click('GonglueInfoMediator > btn_close', 'GoldRecovery > box_tabs[3]');
  await player.see('row_own', /14/);
  await player.see('panel_record', /回收小红包×2/);
  await player.shot('recovery-rank');
});
