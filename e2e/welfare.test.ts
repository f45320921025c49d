/*
 * Claims rewards in the welfare, handbook and gold recovery windows, and checks in the realm what
 * the claims have paid. The first test goes from window to window with 1000 gold in hand. The
 * second starts with no gold, so that its sums are made of rewards alone, and needs a slain boss
 * before there is anything to claim.
 */
import { expect, test } from 'vitest';
import { ALL_OPEN } from '../realm/content/tables/laterLevels';
import { huntingGround } from '../realm/content/tables/tasks/branch';
import { mainTask } from '../realm/content/tables/tasks/story';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import { strike } from '../realm/server/combat/strike';
import { inventoryOf } from '../realm/server/items/Inventory';
import { sceneOf } from '../realm/server/scene/Scene';
import { HANDBOOK } from '../src/modules/handBook/terms';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('packs, blessings and the handbook; then the gold recovery', async () => {
  const { player, inRealm } = await playAs(realm, { lv: ALL_OPEN, gold: 1000 });
  const held = (id: string) => inventoryOf(inRealm).count(id);

  await player.click('img_state', 'btn_topUp', 'btn_vouchers', 'list_pack["每日红包"] > btn_buy');
  await player.see('list_pack["每日红包"] > btn_buy', '已领取');
  await player.click('Fuli > box_tabs[2]', 'money > btn_bless');
  await player.see('money > lb_left', /7/);
  await player.click('Fuli > btn_close');

  await player.show(HANDBOOK);
  await player.click('HandBookMediator > btn_pay', 'BuyItemTipMediator > btn_buy');
  await expect.poll(() => held('E9401')).toBe(1);
  // The same button has two uses: the first press led to buying the card, and now that he holds
  // it, this one brings it to level 1.
  await player.click('HandBookMediator > btn_pay');
  await player.see('list_card[0] > lb_level', '1 级');
  await player.click('HandBook > btn_close');

  await player.click('btn_goldRecovery', 'list_task[0] > btn_reward');
  await player.see('list_task > img_receive');
  await player.click('GoldRecovery > box_tabs[2]', 'list_redpack[0] > btn_opt');
  await player.see('list_redpack[0] > lb_count', '0');
  // The place of the total is kept to compare with: when the guide opens beside the window, the
  // window has to move to the left, so its x becomes smaller.
  const { x } = await player.see('fc_total');
  await player.click('btn_gonglue');
  await player.see('GonglueInfoMediator > lb_name', '红包攻略');
  expect((await player.see('fc_total')).x).toBeLessThan(x);
  await player.shot('recovery-guide');
  await player.click('GonglueInfoMediator > btn_close', 'GoldRecovery > box_tabs[3]');
  await player.see('row_own', /14/);
  await player.see('panel_record', /交出小红包×2/);
  await player.shot('recovery-rank');
});

test("a slain boss pays his bounty and the gold recovery's two rewards; a blessing bag is not claimed early", async () => {
  const { player, inRealm } = await playAs(realm, {
    lv: 60,
    gold: 0,
    commands: [`@task ${mainTask('寨主伏诛')}`, '@vip 1'],
  });
  await player.click('MainBtnYuanbaofudai');
  await player.seeText('福袋还在积攒');
  // A click on a bare spot closes the message, which would otherwise lie over what comes next.
  await player.page.mouse.click(640, 200);
  await player.seeGone('"福袋还在积攒"');

  inRealm.game.turn.run(() => {
    const { map, tile } = sceneOf(inRealm).travellerOf(inRealm)!;
    // The boss appears on the hero's own tile, so no walk to him is needed, and a blow as large as
    // his whole hp kills him at once.
    const boss = map.spawn(huntingGround('黑风寨主').id, tile);
    strike(fighterOf(inRealm), [boss], { skillId: '110000', amount: boss.hp });
  });
  // His soul flies to the VIP box.
  await expect.poll(() => player.ask(({ trialCopy }) => trialCopy.VIPBtnXY)).toBeDefined();
  await player.click('btn_goldRecovery', 'GoldRecovery > box_tabs[1]');
  await player.see('lb_firstKillName', `首杀玩家：${inRealm.common.name}`);
  await player.shot('recovery-boss');
  await player.click('box_canyu', 'BossFirstKillMediator > btn_opt');
  await player.see('BossFirstKillMediator > img_receive');
  // He began with 0 gold, so these 20 come from the boss, together with two of the items.
  expect([inRealm.state.gold, inventoryOf(inRealm).count('I2511401')]).toEqual([20, 2]);
  await player.click('GoldRecovery > btn_close');

  await player.ask(({ assist }) => assist.toLink(702));
  await player.click('GoldRewardMediator > list_task[0] > btn_claim');
  await player.see('lb_claimed', /1\/6/);
  // The claim adds 30 to the 20 from before. Only one of six rewards is claimed, as 1/6 says.
  expect(inRealm.state.gold).toBe(50);
});
