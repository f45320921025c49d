/*
 * Plays the dungeon hall from the page where entries are counted to the result windows. The
 * browser `player` opens windows and enters, while helpers working on `inRealm` fell waves, strike
 * the character or finish a run directly in the realm, which spares the test whole fights. Because
 * the two sides meet over a connection, the steps wait for a state with `see` or `expect.poll`
 * before relying on it. A wave has to stand before it can be felled, and the character has to be
 * back in town before the hall is opened again.
 */
import { expect, test } from 'vitest';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import { strike } from '../realm/server/combat/strike';
import { runOf } from '../realm/server/copies/CopyRun';
import { fellWave } from '../realm/server/copies/testRuns';
import type { Player } from '../realm/server/Player';
import { command } from '../realm/server/rules/commands';
import { countOf } from '../realm/server/rules/conditions';
import { trade } from '../realm/server/rules/trade';
import { sceneOf } from '../realm/server/scene/Scene';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

const HALL_BUTTON = 'btn200';
const TOWN = '1001';
const STONE = 'I0200001';

/**
 * Without a run the size is `undefined`, which fails the comparison, so the poll goes on until a
 * run exists and has monsters. It comes before the steps that fell a wave or pick a monster from
 * it.
 */
const waveStands = (inRealm: Player) => expect.poll(() => runOf(inRealm)?.monsters.size).toBeGreaterThan(0);
/**
 * Leaving a dungeon takes effect in the realm some time after the click or the result window, so
 * the map is polled and not read once.
 */
const isBack = (inRealm: Player) => expect.poll(() => inRealm.common.mapId).toBe(TOWN);

test('an entry is bought, and the experience dungeon and the trial are played to their results', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 50, gold: 100 });
  await player.click(HALL_BUTTON);
  await player.see('CopyHall > htm_text', '剩余次数：2');
  await player.click('CopyHall > box_add', 'BuyCountMediator > btn_buy');
  await player.see('CopyHall > htm_text', '剩余次数：3');
  await player.shot('copy-exp-page');

  const tracker = 'ExpCopyTrackSorceMediator';
  await player.click('CopyHall > btn_go');
  await player.see('ExpCopyTrack_countDown > fc_countdown');
  await player.see('ExpTrailTipMediator > img_tip1');
  await player.shot('copy-exp-countdown');
  await player.click('addExp');
  await player.see('ExpBuffActiveMediator > list_bonus["激活首充"] > btn');
  await player.shot('copy-exp-bonus');
  await player.click('ExpBuffActiveMediator > btn_back');
  await waveStands(inRealm);
  await player.shot('copy-exp-fight');
  fellWave(inRealm);
  // Accepts 8, 9 or a number of two digits out of 32: the fight goes on by itself, so the count
  // may have passed 8 before it is read.
  await player.see(`${tracker} > lb_count`, /^([89]|\d\d)\/32$/);

  // A lost connection leads back into the fight, and takes nothing of what was gained before it.
  command(inRealm, '@level 52');
  // Kept aside, because the check below has to tell the connection that was closed from the one
  // that replaces it.
  const { connection } = inRealm;
  connection!.close();
  // A different connection alone is not enough, as the character must also be in his scene and
  // ready there. As long as there is no traveller the result is `undefined`, and the poll tries
  // again.
  const hasReturned = () =>
    inRealm.connection !== connection && sceneOf(inRealm).travellerOf(inRealm)?.isReady;
  await expect.poll(hasReturned).toBe(true);
  // He fights on meanwhile.
  const levels = /^[2-9]$/;
  // Going from 50 to 52 makes 2 gained levels, and the fight may add more. A count begun anew
  // after the reconnect would lack those two. The result window below is held to the same pattern.
  await player.see(`${tracker} > fc_addLv`, levels);
  // Ends the run as won at once, without felling the waves that remain of the 32.
  runOf(inRealm)!.finish('won');
  await player.seeLater('ExpCopyVictoryModule > lb_time', /^00:0\d:\d\d$/);
  await player.see('ExpCopyVictoryModule > fc_addLv', levels);
  await player.shot('copy-exp-result');
  await isBack(inRealm);
  await player.seeGone(tracker);
  await player.seeGone('ExpTrailTipMediator');

  trade(inRealm, [], [{ of: 'activity', count: 60 }]);
  await player.click(HALL_BUTTON, 'CopyHall > btn_trail');
  await player.see('ExpTrail > lbl_getexp', /预计提升等级：\d级/);
  await player.shot('copy-trail-page');
  await player.click('ExpTrail > btn_enter');
  await player.see('ExpTrailTrackMediator > fc_getValue', /^[1-9]\d+$/);
  await player.shot('copy-trail');
  runOf(inRealm)!.finish('won');
  await player.see('ExpSettleMediator > lbl_consumehyd', /^\d+$/);
  await player.shot('copy-trail-result');
  await player.click('ExpSettleMediator > btn_free');
  await isBack(inRealm);
});

test('a material dungeon is fought through a death and claimed; then one is swept, and all', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 45, gold: 100 });
  const stones = countOf(inRealm, STONE);
  // `mine` is the first dungeon in the list and `vault` the second. The extra entry is bought for
  // the vault but the fight takes place in the mine, so their counts do not mix.
  const [mine, vault] = [0, 1].map((place) => `CopyHall > list_copy[${place}]`);
  await player.click(
    HALL_BUTTON,
    'CopyHall > box_tabs[1]',
    `${vault} > box_add`,
    'BuyCountMediator > btn_buy',
  );
  await player.see(`${vault} > htm_text`, '剩余次数：3');
  await player.shot('copy-material-page');

  const tracker = 'MaterialCopyTrackMediator';
  await player.click(`${mine} > btn_go`);
  await player.see(`${tracker} > lb_boss`, '噬矿蛛后');
  await player.see('quit');
  await waveStands(inRealm);
  const [killer] = runOf(inRealm)!.monsters;
  // The amount is far beyond the health of a character of level 45, so a single blow kills him and
  // brings up the window to revive, with the striking monster named as the killer.
  strike(killer, [fighterOf(inRealm)], { skillId: '', amount: 1e9 });
  await player.see('Relive_normal > lb_killerName', /噬矿蛛/);
  await player.click('Relive_normal > btn_1');
  // The click only asks for the revival. The fight is taken up again once the realm no longer
  // counts him as dead.
  await expect.poll(() => inRealm.common.death).toBe(false);
  await player.shot('copy-material-fight');
  // Held in a variable, so that the outcome can still be read from this very run when `runOf` may
  // no longer return it.
  const run = runOf(inRealm)!;
  // The comma makes each try fell the wave that stands and then read the outcome. Repeated polling
  // thus carries the run through its three waves until it is won.
  await expect.poll(() => (fellWave(inRealm), run.outcome)).toBe('won');
  await player.see(`${tracker} > lb_wave`, '3/3波');
  await player.see('CopySettleSweepModule > list1["强化石"]');
  await player.shot('copy-material-result');
  await player.click('CopySettleSweepModule > btn_free');
  await player.see(`${mine} > htm_text`, '剩余次数：1');
  // The monsters may have dropped some, too.
  const claimed = countOf(inRealm, STONE);
  expect(claimed).toBeGreaterThanOrEqual(stones + 8);

  // Who quits keeps his challenge.
  await player.click(`${mine} > btn_go`, 'quit', 'Start_alert > btn_y');
  await player.see(`${mine} > htm_text`, '剩余次数：1');

  command(inRealm, '@privilege 1');
  // Asked of the client, not of the realm: the privilege has to arrive there before the sweep
  // button is pressed.
  await expect.poll(() => player.ask(({ rewardCard }) => rewardCard.isPrevilegeValid(10))).toBe(true);
  await player.click('CopyHall > btn_sweep');
  await player.see('MaterialSweepMediator > list[0]');
  await player.shot('copy-sweep');
  await player.click('MaterialSweepMediator > list[0] > btn_sweep', 'CopySettleSweepModule > btn_free');
  // Exactly 8 here, unlike after the fight, since no monsters are felled in a sweep that could
  // drop more.
  await expect.poll(() => countOf(inRealm, STONE)).toBe(claimed + 8);
  await player.click('MaterialSweepMediator > btn_allSweep');
  await player.see('CopySettleSweepModule > list1["铜钱袋"]', /15/);
  await player.shot('copy-sweep-result');
  await player.click('CopySettleSweepModule > btn_free', 'MaterialSweepMediator > btn_allSweep');
  // The sweep of all has used up what was left, so a second press is refused with a message.
  await player.seeText('剩余次数不足');
});
