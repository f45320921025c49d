/*
 * Plays through the games of chance on a browser client that talks to a realm running in the
 * test's own process: keys and draws, three wheels, lucky booms and lucky boxes. The tests share
 * one realm but each enters with a character of its own, equipped for what it is to try. Clicks go
 * through the page, while kills and top-ups are reported straight to the server's side of the
 * character. After such a step the test waits for the page to show the outcome before it goes on,
 * since the two sides change at different moments.
 */
import { expect, test } from 'vitest';
import { ALL_OPEN } from '../realm/content/tables/laterLevels';
import { hurtBoss } from '../realm/server/combat/testBoss';
import { runOf } from '../realm/server/copies/CopyRun';
import { topUp } from '../realm/server/game/topUp';
import { countOf } from '../realm/server/rules/conditions';
import { did } from '../realm/server/rules/deeds';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();
const YES = 'Start_alert > btn_y';

test('the treasure hunt: keys are bought, drawn with, and the prizes taken into the bag', async () => {
  // The one key pays for the single draw, and the gold must reach for the twelve keys bought
  // afterwards.
  const { player, inRealm } = await playAs(realm, { lv: 60, gold: 250, commands: ['@item I3000001 1'] });
  await openMenu(player, 'btn30101', 2);
  await player.see('lb_key2', '寻宝钥匙1/10');
  await player.see('list_record1[0]', /寻得了/);
  await player.click('Treasure > btn_1', 'AwardBaseMediator > btn_close');
  await player.see('list_record[0]', /寻得了/);

  // No key is left for a tenfold draw, so the button opens the purchase window, which starts at
  // the ten that are needed. With twelve in hand the same button draws at once.
  await player.click('Treasure > btn_2');
  await player.see('BuyItemsTipMediator > lb_value', '10');
  await player.click('BuyItemsTipMediator > btnMax');
  await player.see('BuyItemsTipMediator > lb_value', '12');
  await player.shot('treasure-keys');
  await player.click('BuyItemsTipMediator > btn_buy');
  await player.see('lb_key2', '寻宝钥匙12/10');
  await player.click('Treasure > btn_2', 'AwardBaseMediator > btn_close');
  // One record from the single draw and ten from the tenfold one. While the list is not on the
  // page its length is undefined, and the poll tries again.
  await expect.poll(async () => (await player.find('list_record'))?.length).toBe(11);
  await player.shot('treasure');

  await player.click('Treasure > box_tabs[1]');
  // The draws are random, so the pattern asks merely for a count from 1 to 99 in the store.
  await player.see('lb_room', /^[1-9]\d?\/200$/);
  await player.shot('treasure-store');
  await player.click('btn_take');
  await player.see('lb_room', '0/200');
  // Twelve keys bought, ten spent: two remain.
  expect(countOf(inRealm, 'I3000001')).toBe(2);
});

test("the wheels: a top-up earns spins, and the tower's layers do", async () => {
  const { player, inRealm } = await playAs(realm, {
    lv: ALL_OPEN,
    prepare: ({ state }) => void (state.fuwentaMaxIndex = 3),
  });
  await openMenu(player, 'btn30110', 2);
  await player.click('btn_turn');
  await player.seeText('积分不足，本次需要60积分');
  topUp(inRealm, '3');
  // The page must know of the top-up before the next turn, or that could be refused like the
  // first.
  await player.see('lb_diamond', String(inRealm.state.allRecharge));
  await player.click('btn_turn');
  await player.see('lb_remaind_num', '7');
  await player.shot('wheel-top-up');
  await player.click('Turnplate > btn_close');

  await openMenu(player, 'btn28140', 2);
  await player.click('DoubleEdgedActivity > box_tabs[3]');
  // The counter read after each turn, 1 and then 2, shows that the turn has been counted before
  // the next is asked for.
  for (const spins of ['1', '2']) {
    await player.click('box_turn', 'Start_alert > btn_y');
    await player.see('fc_start', spins);
    await player.click('mcCheck');
  }
  await player.see('mcRadio', /转得/);
  await player.shot('wheel-festival');
  await player.click('DoubleEdgedActivity > btn_close');

  await openMenu(player, 'btn200');
  await player.click('CopyHall > box_tabs[2]');
  // With 3 set as the highest layer in the state, the page stands at the one after it, the fourth.
  await player.see('CopyHall > lb_num1', '第4层');
  await player.shot('wheel-tower-page');
  await player.click('btn_turnplate', 'btn_start');
  await player.see('LuckyTurnplateMediator > lb_num', '剩余0次');
  await player.see('LuckyTurnplateMediator > img_has');
  await player.shot('wheel-tower');
});

test('bosses bring a lucky boom and lucky boxes', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 80, commands: ['@item I35040006 1'] });
  const killBoss = () => did(inRealm, { kind: 'loot', monsterId: '', itemIds: [] });
  command('@fortune 1000');
  const booms = await player.ask(({ luckyBoom, props }) => {
    // It is not to close itself before a slow machine has clicked, nor is a chest among the loot to open itself over a box.
    Object.assign(luckyBoom.BigBoom.popUpCloseCd, { value: 600 });
    for (const row of Object.values(props.itemVos)) Object.assign(row, { autoUseTip: 0 });
    return luckyBoom.iconcount;
  });
  // With no booms the loop below would not run, and its checks would pass unseen.
  expect(booms).toBeGreaterThan(0);
  for (let i = 0; i < booms; i++) {
    did(inRealm, { kind: 'kill', monsterId: '', mapId: '' });
    await player.see('btn_awarded');
    await player.shot('lucky-boom-drop');
    await player.click('btn_awarded');
    // The button has to go before the next kill, or the next round would take the old one for its
    // own.
    await player.seeGone('btn_awarded');
  }
  await openMenu(player, 'btn30120', 2);
  await player.see('fc_num', '0');
  await player.shot('lucky-boom');
  await player.click('LuckyBoomMediator > btn_close');

  // One box for a boss, though he both dies and hands out spoils.
  await openMenu(player, 'btn210');
  await player.click('BattleBoss > box_tabs[1]');
  await player.see('PersonalBossMediator > lb_name', /./);
  await player.click('challenge_btn');
  await player.see('MainTrackMediator > lb_text2');
  // The boss must stand in the copy before he can be hurt.
  await expect.poll(() => runOf(inRealm)?.monsters.size).toBe(1);
  hurtBoss(inRealm, 1e9);
  await expect.poll(() => !!runOf(inRealm)).toBe(false);
  await player.seeLater('lb_open');
  expect(await player.ask(({ luckBox }) => luckBox.idArray)).toEqual([1]);
  killBoss();
  await expect.poll(() => player.ask(({ luckBox }) => luckBox.idArray)).toEqual([1, 2]);
  await player.see('lb_open');
  await player.shot('luck-box-won');
  await player.click('NewLuckBoxMediator > btn_close', 'notice17');
  await player.see('list_show[1]', '2号幸运礼盒');
  await player.shot('luck-box-list');
  await player.click('list_show[0]');
  // The price rises with each opening: the first is free, the second costs the one coin he was
  // given (1/1), and the third would cost two, of which he has none (0/2).
  await player.see('lb_xiaohao', '免费');
  await player.click('list_icon[5]', 'Start_alert > check_tip');
  await player.shot('luck-box-question');
  await player.click(YES);
  await player.see('lb_xiaohao', '幸运币1/1');
  // Not asked again.
  await player.click('list_icon[0]');
  await player.see('lb_xiaohao', '幸运币0/2');
  await player.shot('luck-box');
  // Who goes to make room for a prize finds the privilege or the recycler before the box, which waits for him.
  const seekRoom = async () => {
    // Starts the client's own check for a full bag; nothing is put into the bag for it.
    await player.ask(({ props }) => props.checkAlertFull());
    await player.click(YES);
    await player.seeText('收甲人老钱');
  };
  await seekRoom();
  await player.click(YES);
  await player.see('Privilege');
  await player.seeGone('LuckBoxMediator');
  await player.shot('luck-box-privilege');
  await player.click('Privilege > btn_close', 'notice17', 'list_show[0]');
  await player.see('LuckBoxMediator');
  await seekRoom();
  await player.click('img_n');
  await player.see('EquipRecovery1Mediator');
  await player.seeGone('LuckBoxMediator');
  await player.shot('luck-box-recycling');
  await player.click('EquipRecoveryModule > btn_close', 'notice17', 'list_show[0]');
  // Leaving an opened box needs a yes and gives it up, so box 1 goes and box 2 stays.
  await player.click('LuckBoxMediator > btn_close', YES);
  await expect.poll(() => player.ask(({ luckBox }) => luckBox.idArray)).toEqual([2]);
});
