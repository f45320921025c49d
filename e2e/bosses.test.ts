/*
 * Takes players through the boss windows and the fights behind them. The first story goes alone
 * through personal, welfare and world bosses, with a win, a defeat, a drop record and a reminder;
 * in the second, two players contend for one rare boss. The fights are staged on the server:
 * `tameBoss` waits for the boss and keeps it from striking, after which `hurtBoss` and `strike`
 * deal exact blows. The client is then checked for the window that follows. Later steps rely on
 * earlier ones, as a beaten boss changes both the list and the drop record.
 */
import { expect, test } from 'vitest';
import { abyssBosses, personalBosses, rareBosses, welfareBosses, worldTypes } from '../realm/content/bosses';
import { careerOf } from '../realm/server/bosses/bossStates';
import { Monster } from '../realm/server/combat/Monster';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import { strike } from '../realm/server/combat/strike';
import { hurtBoss } from '../realm/server/combat/testBoss';
import type { Player } from '../realm/server/Player';
import { sceneOf } from '../realm/server/scene/Scene';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';
import { standBy } from './standBy';

const realm = await openRealm();

const DEADLY = 1e9;
/**
 * The selector of a tab in the boss window, counted from 0.
 */
const tab = (page: number) => `BattleBoss > box_tabs[${page}]`;

/** The boss of his map, once it stands. It strikes only when the story says so. */
async function tameBoss(player: Player): Promise<Monster> {
  // Looks anew at each try, because his map may have no instance yet. The empty list then makes it
  // "not found" instead of an error.
  const find = () =>
    [...(sceneOf(player).instanceOf(player)?.sprites.values() ?? [])].find((one) => one instanceof Monster);
  await expect.poll(() => !!find()).toBe(true);
  find()!.busyUntil = Infinity;
  return find()!;
}

test('personal and welfare bosses, trophies, drop records, a followed boss, and the way to a world boss', async () => {
  const [boar, wolf] = personalBosses;
  const { player, inRealm, command } = await playAs(realm, {
    lv: 56,
    gold: 100,
    commands: ['@item I2110015 6'],
  });
  const isOn = (mapId: string) => expect.poll(() => inRealm.common.mapId).toBe(mapId);
  // Kept before the first fight, as each personal or welfare fight has to bring him back here.
  const home = inRealm.common.mapId;

  await openMenu(player, 'btn210');
  await player.click(tab(1));
  await player.see('PersonalBossMediator > lb_name', wolf.name);
  await player.shot('bosses-personal');
  // What bars him from a first challenge is told as well.
  await player.click('boss_list[3]');
  await player.see('PersonalBossMediator > lb_condition1', /首领挑战令/);
  await player.click('boss_list[1]');
  await player.click('challenge_btn');
  await player.see('MainTrackMediator > lb_text2', `击败${wolf.name}（0/1）`);
  // Tamed before the picture is taken, so that the boss cannot hurt him meanwhile.
  await tameBoss(inRealm);
  await player.shot('bosses-personal-fight');
  hurtBoss(inRealm, DEADLY);
  await player.see('PersonalRewardMediator > lb_text', new RegExp(wolf.name));
  await player.shot('bosses-personal-won');
  await player.click('PersonalRewardMediator > btn_sure');
  await isOn(home);

  await openMenu(player, 'btn210');
  await player.click(tab(1));
  // With the wolf beaten, the page now opens at the boar.
  await player.see('PersonalBossMediator > lb_name', boar.name);
  await player.click('btn_recovery');
  await player.see('list_icon1[0] > lb_money', '10');
  await player.shot('bosses-diamond');
  await player.click('list_icon1[0] > btn_resource');
  await player.see('list_icon1[0] > lb_num', '(0/3)');
  await player.click('DiamondResourceMediator > btn_close', tab(5));
  // The record names the wolf because of the win above.
  await player.see('BossDropMediator > list[0] > lb_desc', new RegExp(wolf.name));
  await player.shot('bosses-drops');

  await player.click(tab(4));
  await player.see('lb_condition1', '20元宝');
  await player.shot('bosses-welfare');
  // The open page outlasts a lost connection, and follows his purse.
  const { connection, state } = inRealm;
  const { gold } = state;
  connection!.close();
  // Being online is not enough, as that may still be the old connection. A different one proves
  // that he has come back.
  await expect.poll(() => inRealm.isOnline && inRealm.connection !== connection).toBe(true);
  // The challenge costs 20. With an empty purse its red dot goes, and with the same sum given back
  // it returns.
  command(`@money gold -${gold}`);
  await player.seeGone('challenge_btn > hongdian');
  command(`@money gold ${gold}`);
  await player.see('challenge_btn > hongdian');
  await player.click('challenge_btn', 'Start_alert > btn_y');
  await player.see('MainTrackMediator > lb_text2', new RegExp(welfareBosses[0].name));
  // Even a tamed boss strikes when it is told to, and this blow decides the fight against him.
  strike(await tameBoss(inRealm), [fighterOf(inRealm)], { skillId: '', amount: DEADLY });
  await player.see('PersonalFailMediator > list_method[0]');
  await player.shot('bosses-personal-lost');
  // The lost fight has cost him none of his gold.
  expect(inRealm.state.gold).toBe(gold);
  await player.click('PersonalFailMediator > btn_drop');
  await isOn(home);

  await openMenu(player, 'btn210');
  await player.click(tab(1), 'boss_list[1]');
  await player.see('PersonalBossMediator > lb_time', /刷新倒计时：\d\d:\d\d/);
  // Into the last two minutes before it returns.
  const { backAt } = careerOf(inRealm);
  // The clock moves in whole minutes, and rounding up leaves at most two until the return. If 10.5
  // minutes remain, 510 000 / 60 000 = 8.5 becomes 9, and 1.5 are left.
  await command(`@time ${Math.ceil((backAt[wolf.mapId]! - realm.game.now() - 120_000) / 60_000)}`);
  // The reminder is ticked and the window closed before the tip is looked for.
  await player.click('check_remind', 'BattleBoss > btn_close');
  await player.see('BossBattleTipModule > lb_name', wolf.name);
  await player.shot('bosses-tip');
  await player.click('BossBattleTipModule > btn_use');
  await player.see('PersonalBossMediator > lb_name', wolf.name);
  // Following the tip also puts it away.
  await player.seeGone('BossBattleTipModule');

  await player.click(tab(0));
  await player.see('list_2[0] > lb_num', '2');
  await player.shot('bosses-world');
  await player.click('list_2[0] > btn_operation');
  await isOn(worldTypes[0].bosses[0].mapId);
  await player.seeGone('WorldBossMediator');
  await player.shot('bosses-world-map');
});

test('two players fight for a rare boss', async () => {
  const [boss] = rareBosses;
  const { player, inRealm } = await playAs(realm, { lv: 75, gold: 200 });
  await standBy(player);
  await openMenu(player, 'btn210');
  await player.click(tab(3));
  await player.see('RareBossMediator > boss_list[0]', new RegExp(abyssBosses[0].name));
  // The page tests which bosses he may meet without telling him.
  expect(await player.find('"需要达到"')).toBeUndefined();
  await player.shot('bosses-abyss');
  await player.click(tab(2));
  await player.see('RareBossMediator > lb_leftTime', '3/3');
  await player.shot('bosses-rare');
  await player.click('RareBossMediator > boss_list[1]');
  await player.click('RareBossMediator > btn_add', 'BuyItemTipMediator > btn_buy');
  // The purchase raises both numbers, what is left and the total.
  await player.see('RareBossMediator > lb_leftTime', '4/4');
  // The news has left him at the boss that he has picked.
  await expect
    .poll(() => player.find('RareBossMediator > boss_list[1] > btn_name'))
    .toMatchObject({ selected: true });
  await player.click('RareBossMediator > boss_list[0]');
  await player.click('btn_challenge');
  await player.see('FieldBossTrackModule > lb_boss', boss.name);
  // The boss is tamed before the rival comes, so that it disturbs neither of the two.
  const monster = await tameBoss(inRealm);

  const rival = await playAs(realm, { lv: 75, name: '夺宝客' });
  await standBy(rival.player);
  await openMenu(rival.player, 'btn210');
  // The button does nothing until the realm has listed the bosses.
  await rival.player.see('RareBossMediator > boss_list[0]', new RegExp(boss.name));
  await rival.player.click('RareBossMediator > boss_list[0]', 'btn_challenge');
  await rival.player.see('FieldBossTrackModule > lb_boss', boss.name);
  // With 300 against 100 the rival heads the list and owns the boss for now, while the player sees
  // his own 100.
  hurtBoss(inRealm, 100);
  hurtBoss(rival.inRealm, 300);
  await player.see('list_competion[0] > lb_name', '夺宝客');
  await player.see('lb_mydamage', '100');
  await expect.poll(() => player.ask((model) => model.fieldBoss.curOwnID)).toBe(rival.inRealm.id);
  await player.click('btn_guishujiangli');
  await player.see('FieldAwardViewMediator > list_award[0]');
  await player.shot('bosses-field-award');
  await player.click('FieldAwardViewMediator > btn_close', 'btn_qqxz');
  await player.seeText('请先加入一个宗门');

  // The deadly blow comes from the tamed boss and hits this player alone.
  strike(monster, [fighterOf(inRealm)], { skillId: '', amount: DEADLY });
  await player.see('FieldBossReviveModule > htn_kill', `你被${boss.name}击败了`);
  await player.shot('bosses-field-revive');
  await player.click('FieldBossReviveModule > btn_revive', 'Start_alert > btn_y');
  await player.seeGone('FieldBossReviveModule');
  expect(inRealm.common.death).toBe(false);

  // He is kept at his last breath, so that the first blow decides.
  const victim = fighterOf(rival.inRealm);
  await player.click('vipMarkBtn', 'box_state3', 'list_competion[0] > btn_fight');
  // Both are awaited at once, since the message may come while the blow is still being watched
  // for.
  await Promise.all([
    player.seeLater('MyKillTipMediator > lb_boss', '你击败了夺宝客'),
    expect.poll(() => (victim.hp = Math.min(victim.hp, 1))).toBe(0),
  ]);
  await player.shot('bosses-field-kill');
  // He would otherwise go on fighting by himself while the rival returns to life.
  await player.ask(({ autoPlay }) => autoPlay.stopAutoFight());
  await expect.poll(() => victim.isDead).toBe(false);

  // Brings his damage far above the rival's 300, and the rival's closing window then bears his
  // name.
  hurtBoss(inRealm, DEADLY);
  await rival.player.see('FieldBossEndMediator > lb_name', inRealm.common.name);
  await player.shot('bosses-field-end');
  await player.click('FieldBossEndMediator > btn_confirm');
  await player.seeGone('FieldBossTrackModule');
  // The list of bosses stays away until he asks for it.
  await openMenu(player, 'btn210');
  await player.click(tab(2));
  // The count still stands at 4/4, as it did before the fight.
  await player.see('RareBossMediator > lb_leftTime', '4/4');
  await player.click('boss_list[0]');
  await player.see('RareBossMediator > lb_time', /后复活/);
});
