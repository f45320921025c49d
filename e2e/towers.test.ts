/*
 * Takes heroes through the towers and trials from the entrance to the last window, won and lost.
 * The page opens the doors and shows the results, while the fights are decided in the realm:
 * `begun` waits for a run that can be fought, and `win` fells its waves until it is won. Progress
 * is written into the hero's state where climbing there would take too long. After each way out,
 * the next step waits for the map or window he should return to.
 */
import { expect, test } from 'vitest';
import { demonStoreys } from '../realm/content/tables/demonStoreys';
import { RUNE_ESSENCE } from '../realm/content/tables/runes';
import { mainTask } from '../realm/content/tables/tasks/story';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import { strike } from '../realm/server/combat/strike';
import { runOf } from '../realm/server/copies/CopyRun';
import { fellEverything, fellWave, minutesUntil, stopClock } from '../realm/server/copies/testRuns';
import type { Player } from '../realm/server/Player';
import { countOf } from '../realm/server/rules/conditions';
import { did } from '../realm/server/rules/deeds';
import { ActivityIds } from '../src/core/ActivityIds';
import { GameEnum } from '../src/core/GameEnum';
import { SECOND } from '../src/core/timeUnits';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

const TOWN = '1001';

/**
 * Polled, as the journey ends some time after the click that begins it.
 */
const isOn = (inRealm: Player, mapId: string) => expect.poll(() => inRealm.common.mapId).toBe(mapId);

/** Waits for a run that is undecided and has begun. */
async function begun(inRealm: Player) {
  // Without a run this yields undefined, with a decided one false, and before the start an empty
  // time: all of them keep the poll waiting. The check of the outcome also keeps a run just won
  // from being taken for the next one.
  await expect.poll(() => !runOf(inRealm)?.outcome && runOf(inRealm)?.startTime).toBeTruthy();
  const run = runOf(inRealm)!;
  stopClock(run);
  return run;
}

async function win(inRealm: Player) {
  const run = await begun(inRealm);
  // Each round of the poll fells what stands at that moment and then reads the outcome, so it
  // copes with several waves and the pauses between them. A run that is lost never gets there, and
  // the poll fails.
  await expect.poll(() => (fellWave(inRealm), run.outcome)).toBe('won');
}

test('the rune tower: a layer won, the next lost, the ranking, and sweeps', async () => {
  const { player, inRealm } = await playAs(realm, {
    lv: 70,
    gold: 100,
    // He has not claimed yet what he was sent here for: that ends no further climb.
    commands: [`@task ${mainTask('叫醒拳套')}`],
    prepare: (character) => {
      // Nine layers count as climbed, hence the tenth on the page and in the fight.
      character.state.fuwentaMaxIndex = 9;
      did(character, { kind: 'arena', isWon: true });
    },
  });
  const openPage = async () => {
    await openMenu(player, 'btn200');
    await player.click('CopyHall > box_tabs[2]');
  };
  await openPage();
  await player.see('CopyHall > lb_num1', '第10层');
  await player.shot('rune-page');
  await player.click('CopyHall > btn_combat');
  await player.see('NewRunetowerTrackMediator > lb_boss', /幽冥鬼帝/);
  await player.shot('rune-fight');
  // Whose page is loaded anew goes on with the same fight.
  await begun(inRealm);
  // The reload renews the page alone: `inRealm` is still the same hero, and the run begun above is
  // the one won below.
  await player.reload();
  await player.see('NewRunetowerTrackMediator > lb_title', '符文塔第10层');
  await win(inRealm);
  await player.see('NewRuneTowerRewardMediator > btn_combat', /继续挑战.*\d/);
  await player.shot('rune-won');
  await player.click('NewRuneTowerRewardMediator > btn_combat');
  await player.see('NewRunetowerTrackMediator > lb_title', '符文塔第11层');
  const run = await begun(inRealm);
  await expect.poll(() => run.monsters.size).toBe(1);
  // The guardian strikes him, not the other way round, and far harder than he can bear. The poll
  // before makes sure that there is a guardian to take from the set.
  strike([...run.monsters][0], [fighterOf(inRealm)], { skillId: '', amount: 1e9 });
  await player.see('CopyFaileMediator > list_method[2]');
  await player.shot('rune-lost');
  await player.click('CopyFaileMediator > btn_drop');
  await isOn(inRealm, TOWN);

  // Among the realm's own people he would be further down than the list shows at once.
  const { fuwentaMaxIndex } = inRealm.state;
  // Forty is lent to him for the ranking only. His true progress is put back before the sweep,
  // whose yield is checked to the piece.
  inRealm.state.fuwentaMaxIndex = 40;
  await openPage();
  await player.click('CopyHall > lb_look');
  await player.see(`RuneTowerRankMediator > list_rank > list_rank["${inRealm.common.name}"]`, /第40层/);
  await player.shot('rune-ranking');
  inRealm.state.fuwentaMaxIndex = fuwentaMaxIndex;
  // Counted just before the sweep, because the climb may have brought some as well. The sweep
  // costs 20 of his 100 gold, which leaves 80.
  const essence = countOf(inRealm, RUNE_ESSENCE);
  await player.click('RuneTowerRankMediator > btn_close', 'CopyHall > btn_combatnum');
  await player.see('RunetowerSweepMediator > htm_award', '是否花费20元宝扫荡？');
  await player.shot('rune-sweep');
  await player.click('RunetowerSweepMediator > btn_again', 'Start_alert > btn_y');
  await expect.poll(() => [countOf(inRealm, RUNE_ESSENCE), inRealm.state.gold]).toEqual([essence + 120, 80]);
});

test('the VIP trial from a locked floor to a reward for progress, and a trial boss missed and passed', async () => {
  const { player, inRealm } = await playAs(realm, {
    lv: 45,
    commands: ['@vip 1', '@soul 10'],
    // Two stages of the first floor are passed, so the third, at index 2 of the list, is the next
    // to fight.
    prepare: (one) =>
      void Object.assign(
        one.keep('vipCopy', () => ({})),
        { 1: { guanka: 2, receiveId: [] } },
      ),
  });
  await openMenu(player, 'btn201');
  await player.click('DiamondCopy > list_copy[1]');
  await player.see('DiamondCopy > lb_cannot', /侠名3级/);
  await player.shot('vip-locked');
  await player.click('DiamondCopy > list_copy[0]');
  await player.shot('vip-page');
  await player.click('DiamondCopy > list_guanqia[2] > btn_go');
  await player.see('TrialCopyTrackMediator > lb_title', '试炼1层 第3关');
  await player.see('VipCopyDunTipMediator');
  await player.see('VipCopyTipMediator > btn_active');
  await player.shot('vip-fight');
  await win(inRealm);
  await player.see('VipCopyResultMediator > btn_next');
  await player.shot('vip-won');
  await player.click('VipCopyResultMediator > btn_next');
  await player.see('TrialCopyTrackMediator > lb_title', '试炼1层 第4关');
  // Both strips were seen in the third stage, so their absence here shows that they do not follow
  // him into the fourth.
  for (const strip of ['VipCopyDunTipMediator', 'VipCopyTipMediator']) await player.seeGone(strip);
  (await begun(inRealm)).finish('lost');
  await player.see('VipCopyResultMediator > list_link[2]');
  await player.shot('vip-lost');
  await player.click('VipCopyResultMediator > btn_close');

  // Leaving opens the window that led in: of the stages, and then of the trial bosses.
  await player.see('DiamondCopy > lb_guanqia', '3');
  await player.click('DiamondCopy > btn_close');
  await player.show('VIP');
  await player.click('VIPMediator > btn_enter');
  await player.see('TrialCopyTrackMediator > boss_name', '贪狼星君');
  await player.see('TrialCopyTrackMediator > lb_goal', '45秒内击败才算通过');
  await player.shot('trial-fight');
  // He falls, but too late.
  (await begun(inRealm)).startTime -= 60 * SECOND;
  // The run itself still ends as won; that he took too long shows in the window that follows.
  await win(inRealm);
  await player.see('TrialCopyFailMediator > lb_s', /45秒内/);
  await player.see('TrialCopyFailMediator > list_icon[3]');
  await player.shot('trial-lost');
  await player.click('TrialCopyFailMediator > btn_sure', 'VIPMediator > btn_enter');
  // The same boss again, this time with the start left alone, so he falls within the limit.
  await win(inRealm);
  await player.see('TrialCopySuccessMediator > list_award', /元宝/);
  await player.shot('trial-won');
  await player.click('TrialCopySuccessMediator > btn_confirm');
  await player.see('VIPMediator > lb_boss', '巨门星君');

  // Taken before the claim, so that the check measures the ten stones of this reward and nothing
  // he had earlier.
  const stones = countOf(inRealm, 'I0200001');
  await player.show('DiamondCopy', '1');
  await player.see('DiamondCopy > lb_guanqia', '3');
  await player.shot('vip-progress');
  await player.click('DiamondCopy > list_progress[0]');
  await expect.poll(() => countOf(inRealm, 'I0200001')).toBe(stones + 10);
});

test('the gold god with its phases, and the demon tower with both claims', async () => {
  // Worked out at each call from the realm's clock as it then stands. The second activity is
  // reckoned from the time to which the first has moved it.
  const timeOf = (activity: string) => `@time ${minutesUntil(realm.game, activity)}`;
  const { player, inRealm, command } = await playAs(realm, {
    lv: 90,
    gold: 100,
    commands: [timeOf(ActivityIds.GOLD_GOD)],
  });
  await player.click(`MAIN_ACTIVITY${ActivityIds.GOLD_GOD}`, 'list_activity["散宝财神"] > btn_go');
  const run = await begun(inRealm);
  await player.see('GoldGodTrackMediator > lb_monsterName1', /驮宝金猪/);
  // The pauses between the waves are long: the next after the first is the boss.
  await expect.poll(() => run.monsters.size).toBeGreaterThan(0);
  await player.shot('god-wave');
  // Moves the count to the last wave while the first still stands, so that felling the first leads
  // straight to the boss. With five waves the index becomes 4.
  run.wave = run.waves.length - 1;
  fellWave(inRealm);
  await player.see('GoldGodCountDown > img_desc2');
  await player.shot('god-pause');
  await player.seeLater('GoldGodTrackMediator > lb_monsterName1', '散宝财神');
  await player.shot('god-boss');
  await win(inRealm);
  await player.see('GoldGodTrackMediator > lb_hp', '0%');
  await player.click('GoldGodTrackMediator > btn_dropout');
  await isOn(inRealm, TOWN);

  command(timeOf(ActivityIds.DEMON_TOWER));
  await player.click(`MAIN_ACTIVITY${ActivityIds.DEMON_TOWER}`, 'list_activity["九层妖塔"] > btn_go');
  const tracker = 'DemonTowerTrackMediator';
  // Each row holds a storey, the keeper's button and whatever must be pressed after it. The first
  // claim needs no answer, and there he is left to walk by himself; the second asks for
  // confirmation, and there the tracker's button sends him.
  for (const [storey, button, ...answer] of [
    ['一', 'btn_single'],
    ['二', 'btn_double', 'Start_alert > btn_y'],
  ]) {
    await player.seeLater(`${tracker} > lb_title`, `妖塔第${storey}层`);
    await begun(inRealm);
    // The map's own fight begins a moment after arrival, and would end the walk to the keeper.
    await expect.poll(() => player.ask(({ autoPlay }) => autoPlay.myState)).toBe(GameEnum.AUTO_FIGHT);
    await player.shot('demon-fight');
    fellEverything(inRealm);
    await player.see(`${tracker} > lb_kill2`, '已完成');
    // Left to it, he goes there by himself.
    if (answer.length) await player.click(`${tracker} > btn_go`);
    await player.seeLater(`DemonTowerTalkMediator > ${button}`);
    await player.shot('demon-keeper');
    await player.click(`DemonTowerTalkMediator > ${button}`, ...answer);
  }
  await player.see(`${tracker} > lb_title`, '妖塔第三层');
  await player.click(`${tracker} > btn_back`, 'Start_alert > btn_y');
  await isOn(inRealm, TOWN);

  // With as many storeys behind him as the table has, he enters at the top one, and its fall
  // brings the closing window instead of the keeper.
  Object.assign(
    inRealm.keep('demonTower', () => ({})),
    { storey: demonStoreys.length },
  );
  await player.click(`MAIN_ACTIVITY${ActivityIds.DEMON_TOWER}`, 'list_activity["九层妖塔"] > btn_go');
  await player.seeLater(`${tracker} > lb_title`, '妖塔第九层');
  await begun(inRealm);
  fellEverything(inRealm);
  await player.seeLater('DemonTowerEndMediator > lb_text', /登顶/);
  await player.shot('demon-top');
  await player.click('DemonTowerEndMediator > btn_sure');
  await isOn(inRealm, TOWN);
});
