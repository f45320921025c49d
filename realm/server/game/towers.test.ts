/*
 * Plays the rune tower, the demon tower, the gold god, the VIP stages and the trial bosses as a
 * client would, with requests going in and messages, tips, item counts and maps checked
 * afterwards. Each test that plays makes its own realm and moves its clock by hand, so waves,
 * grades and closing times fall exactly where the test wants them. A hero must have entered a copy
 * before his run can be asked for, and a wave must have come before its foes can be struck. Copies
 * that open at certain hours are reached through during, which passes the time until then.
 */
import { expect, test } from 'vitest';
import { SC1003_HuodongIconOpenOrCloseSchema } from '#proto/activity';
import { ResultTypeEnum } from '#proto/base';
import { CS160_InCopyMapSchema, CS161_OutCopyMapSchema, CS3_InitEyeShotSchema } from '#proto/common';
import * as copymap from '#proto/copymap';
import { SC2382_XiangYaoBossLvSchema } from '#proto/player';
import { CS359_PlayerRebirthSchema } from '#proto/skill';
import * as vip from '#proto/vip';
import { ActivityIds } from '../../../src/core/ActivityIds';
import { GameEnum } from '../../../src/core/GameEnum';
import { midnightOf } from '../../../src/core/helpers/days';
import { RevivePlace } from '../../../src/core/RevivePlace';
import { MINUTE } from '../../../src/core/timeUnits';
import { Phase, phaseOf } from '../../../src/modules/goldGod/phases';
import { progressOf } from '../../../src/modules/vipCopy/terms';
import { GOLD_GOD_MAP } from '../../content/maps/places/goldGod';
import { DEMON_TOKEN, demonStoreys } from '../../content/tables/demonStoreys';
import { RUNE_TOWER_MAP, runeLayers } from '../../content/tables/runeLayers';
import { RUNE_ESSENCE } from '../../content/tables/runes';
import { TRIAL_MAP, vipFloors } from '../../content/tables/trials';
import { Monster } from '../combat/Monster';
import { fighterOf } from '../combat/PlayerFighter';
import { freeRevivalsOf } from '../combat/revival';
import { strike } from '../combat/strike';
import { bossesOf } from '../combat/testBoss';
import { runOf } from '../copies/CopyRun';
import { enterCopy, fellAll, fellEverything, fellWave, minutesUntil } from '../copies/testRuns';
import { wavesOf } from '../copies/waves';
import { command } from '../rules/commands';
import { countOf } from '../rules/conditions';
import { type TestClient, testRealm } from '../testRealm';

const leave = (hero: TestClient) => hero.ask(CS161_OutCopyMapSchema).ask(CS3_InitEyeShotSchema);
/**
 * Moves the clock exactly to the run's next wave. The hero must be in a run, or there is no
 * nextWaveTime to read.
 */
const waitForWave = ({ player, realm }: TestClient) =>
  realm.pass(runOf(player)!.nextWaveTime - realm.game.now());

/**
 * The latest word on the activity counts, since a client may have heard several; undefined means
 * that it has heard none.
 */
const hasButton = (hero: TestClient, activity: string) =>
  hero.heard(SC1003_HuodongIconOpenOrCloseSchema).findLast(({ huodongId }) => huodongId === activity)?.isOpen;

function during(activity: string) {
  const realm = testRealm();
  realm.pass(minutesUntil(realm.game, activity) * 60_000);
  return realm;
}

test('the rune tower is climbed layer by layer, as far as the level allows', () => {
  const realm = testRealm();
  // The level of the second layer lets him climb to layer 2 and no further, which the end of the
  // test relies on.
  const hero = realm.play({ lv: runeLayers[1].level });
  const goOn = (challengeIndex: number) =>
    hero.ask(copymap.CS1307_TianGuanCrossLayerSchema, { challengeIndex });
  enterCopy(hero, RUNE_TOWER_MAP);
  const first = runOf(hero.player);
  // Layer 1 isn't cleared yet, so this early request must not move him on: the result below still
  // names 1 as his highest layer.
  goOn(1);
  fellAll(hero);
  expect(hero.last(copymap.SC1308_TianGuanCrossLayerInfoSchema)).toMatchObject({
    status: true,
    fuwentaMaxIndex: 1,
    meetGrade: true,
  });
  expect(countOf(hero.player, RUNE_ESSENCE)).toBe(12);
  // Neither the layer he has just cleared nor one beyond the next may start a new run; only 2
  // would follow on 1.
  goOn(1);
  goOn(3);
  expect(runOf(hero.player)).toBe(first);

  // He has run off in the fight, and a late blow fells him there.
  const fighter = fighterOf(hero.player);
  fighter.sprite.stand({ x: 75, y: 58 });
  strike(fighter, [fighter], { skillId: '', amount: 1e9 });
  // Going on must bring him back to life, and near enough to the new layer's monster that it takes
  // him for its foe within five seconds.
  goOn(2);
  expect(fighter.isDead).toBe(false);
  realm.pass(5000);
  expect([...runOf(hero.player)!.monsters].map(({ foe }) => foe?.id)).toEqual([hero.player.id]);
  fellAll(hero);
  // The next layer is announced even though his level is too low for it; asking for it then brings
  // a tip instead of a run.
  expect(hero.last(copymap.SC1304_TianGuanMonsterInfoSchema)).toMatchObject({ id: 3, meetGrade: false });
  expect(goOn(3).tips).toEqual([465]);
  const { rankData, myRanking } = hero
    .ask(copymap.CS1302_TianGuanRankSchema)
    .last(copymap.SC1302_TianGuanRankSchema)!;
  // The ranking counts from 1, the list from 0.
  expect(rankData[myRanking - 1]).toMatchObject({ name: hero.player.common.name, tianGuanId: 2 });
});

test('who loses his connection over the result of a layer climbs on when he comes back', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: runeLayers[1].level });
  enterCopy(hero, RUNE_TOWER_MAP);
  fellAll(hero);
  hero.logOut();
  // He is away for 20 seconds with the result of layer 1 still open, and must find layer 2
  // waiting, not layer 1 again.
  realm.pass(20_000);
  expect(hero.logIn().last(copymap.SC1304_TianGuanMonsterInfoSchema)).toMatchObject({ id: 2 });
  fellAll(hero);
  expect([hero.player.state.fuwentaMaxIndex, hero.player.common.mapId]).toEqual([2, RUNE_TOWER_MAP]);
  // With layer 2 cleared, his level allows no further one, so this time coming back puts him
  // outside the tower.
  expect(hero.logOut().logIn().player.common.mapId).toBe('1001');
});

test('a layer that is lost pays nothing, and the revival leads out', () => {
  const hero = testRealm().play({ lv: 80 });
  enterCopy(hero, RUNE_TOWER_MAP);
  const run = runOf(hero.player)!;
  waitForWave(hero);
  // The monster deals the blow here, so the layer is lost and the result carries no rewards.
  strike([...run.monsters][0], [fighterOf(hero.player)], { skillId: '', amount: 1e9 });
  expect(hero.last(copymap.SC1308_TianGuanCrossLayerInfoSchema)).toMatchObject({
    status: false,
    fuwentaMaxIndex: 0,
    crossLayerInfo: [],
  });
  // A lost layer doesn't count as cleared, so he can't go on from it and keeps the same run.
  hero.ask(copymap.CS1307_TianGuanCrossLayerSchema, { challengeIndex: 1 });
  expect(runOf(hero.player)).toBe(run);
  const freeRevivals = freeRevivalsOf(hero.player);
  // He asks to revive on the spot, yet the tower sends him out, and that must not use up one of
  // his free revivals.
  hero.ask(CS359_PlayerRebirthSchema, { type: RevivePlace.spot }).ask(CS3_InitEyeShotSchema);
  expect(hero.player.common).toMatchObject({ death: false, mapId: '1001' });
  expect(freeRevivalsOf(hero.player)).toBe(freeRevivals);
});

test('sweeps need a cleared layer, and are counted and paid', () => {
  const hero = testRealm().play({ lv: 80, gold: 30 });
  const sweep = (type: number) => hero.ask(copymap.CS1301_TianGuanSweepSchema, { type });
  expect(sweep(0).tips).toEqual([700]);
  // Set by hand to spare the climb; a sweep asks for nothing but a highest layer that has been
  // cleared.
  hero.player.state.fuwentaMaxIndex = 4;
  sweep(0);
  expect(sweep(0).tips).toEqual([701]);
  expect(sweep(1).last(copymap.SC1301_TianGuanSweepSchema)).toMatchObject({
    freeSweepCount: 0,
    paySweepCount: 2,
  });
  sweep(1);
  // Two paid sweeps take 20 of his 30 gold, and together with the free one they bring 60 essences.
  expect([hero.player.state.gold, countOf(hero.player, RUNE_ESSENCE)]).toEqual([10, 60]);
});

test('the demon tower pays each storey once a section, and the top without a keeper', () => {
  const [{ mapId: first }] = demonStoreys;
  const hero = during(ActivityIds.DEMON_TOWER).play({ lv: 200, gold: 1000 });
  const claim = (type: number) => hero.ask(copymap.CS1312_NineTowerTakeSchema, { type });
  const home = hero.player.common.mapId;
  enterCopy(hero, first);
  // The storey's keeper still stands, so there is nothing to claim.
  expect(claim(2).tips).toEqual([391]);
  fellEverything(hero.player);
  expect(countOf(hero.player, DEMON_TOKEN)).toBe(5);
  // This kind of claim takes the 5 tokens he has just won and leaves his gold alone.
  claim(1).ask(CS3_InitEyeShotSchema);
  expect([countOf(hero.player, DEMON_TOKEN), hero.player.state.gold]).toEqual([0, 1000]);

  hero.ask(copymap.CS1313_NineTowerExitSchema).ask(CS3_InitEyeShotSchema);
  expect(hero.player.common.mapId).toBe(home);
  // He asks for the first storey, but having claimed it he is put on the second, with its boss
  // still to be beaten.
  expect(enterCopy(hero, first).last(copymap.SC1310_NineTowerInfoSchema)).toMatchObject({
    num: 2,
    bossStatus: 0,
  });
  // Clears and claims each storey from the second to the last but one; the last claim leads him to
  // the top.
  for (let storey = 2; storey < demonStoreys.length; storey++) {
    fellEverything(hero.player);
    claim(2).ask(CS3_InitEyeShotSchema);
  }
  expect(hasButton(hero.logOut().logIn(), ActivityIds.DEMON_TOWER)).toBe(true);
  const stones = countOf(hero.player, 'I0200004');
  fellEverything(hero.player);
  // The button goes out as soon as the top is cleared, before he claims; fight and claim together
  // must bring the 3 stones once, not twice.
  expect(hasButton(hero, ActivityIds.DEMON_TOWER)).toBe(false);
  claim(2);
  expect(countOf(hero.player, 'I0200004')).toBe(stones + 3);
  // He picks up his loot in peace.
  hero.realm.pass(20_000);
  const foes = [...fighterOf(hero.player).map.sprites.values()].filter((one) => one instanceof Monster);
  expect([foes.filter(({ isDead }) => !isDead), hero.player.common.mapId === home]).toEqual([[], false]);
  expect(leave(hero).player.common.mapId).toBe(home);
  expect(hero.ask(CS160_InCopyMapSchema, { mapId: first }).tips).toEqual([20200]);
  expect(hasButton(hero.logOut().logIn(), ActivityIds.DEMON_TOWER)).toBe(false);
  // Half an hour later another section has begun, and the tower is open to him again.
  hero.realm.pass(30 * MINUTE);
  expect(hasButton(hero, ActivityIds.DEMON_TOWER)).toBe(true);
});

test('guards of the demon tower come again until nothing is left to do on their storey', () => {
  const { player, realm } = enterCopy(
    during(ActivityIds.DEMON_TOWER).play({ lv: 200 }),
    demonStoreys[0].mapId,
  );
  const hero = fighterOf(player);
  const foes = () =>
    [...hero.map.sprites.values()].filter((one) => one instanceof Monster && !one.isDead) as Monster[];
  // Guards sort before bosses, since false counts as 0, so a small count leaves the bosses
  // standing.
  const fell = (count: number) =>
    strike(
      hero,
      foes()
        .sort((a, b) => Number(a.isBoss) - Number(b.isBoss))
        .slice(0, count),
      { skillId: '', amount: 1e9 },
    );
  // They grow with who has outgrown the top.
  const levelTo = (lv: number) => {
    player.common.lv = lv;
    return foes()[0].metBy(hero).lv;
  };
  // Up to level 111 the foes stay at 55. Beyond it they gain what he gains: at 200 that is 55 +
  // (200 - 111) = 144.
  expect([70, 111, 200].map(levelTo)).toEqual([55, 55, 144]);
  fell(2);
  expect(foes().length).toBe(5);
  realm.pass(9000);
  expect(foes().length).toBe(7);
  fell(3);
  // Nine seconds were enough for the two guards to return, but once the bosses are down the storey
  // stays empty, even after twenty.
  strike(hero, bossesOf(player), { skillId: '', amount: 1e9 });
  expect(foes().length).toBe(0);
  realm.pass(20_000);
  expect(foes().length).toBe(0);
});

test('what he has won on a storey of the demon tower, and not claimed, is paid when its time is up', () => {
  const hero = during(ActivityIds.DEMON_TOWER).play({ lv: 200 });
  enterCopy(hero, demonStoreys[0].mapId);
  fellEverything(hero.player);
  const stones = () => countOf(hero.player, 'I0200001');
  const held = stones();
  hero.realm.pass(30 * MINUTE);
  // The 2 stones are counted from after the fight, so they come from the closing alone. None of
  // the tokens won there is left.
  expect([stones() - held, countOf(hero.player, DEMON_TOKEN)]).toEqual([2, 0]);
});

test.for([
  ['with time to fetch what its last foes have left', 1000, true],
  ['at once when nothing lies there', 3 * MINUTE, false],
] as const)('the demon tower ends %s', ([, before, isThere]) => {
  const hero = during(ActivityIds.DEMON_TOWER).play({ lv: 200 });
  const home = hero.player.common.mapId;
  const { leftTime } = enterCopy(hero, demonStoreys[0].mapId).last(copymap.SC1310_NineTowerInfoSchema)!;
  // The foes fall 1 second or 3 minutes before the end. Five seconds past the end he is still
  // inside in the first case and home in the second; eight seconds more and he is home in both.
  hero.realm.pass(leftTime - before);
  fellEverything(hero.player);
  hero.realm.pass(before + 5000);
  expect(hero.player.common.mapId !== home).toBe(isThere);
  hero.realm.pass(8000);
  expect(hero.player.common.mapId).toBe(home);
});

test('the gold god leads the client through its phases, and a cleared wave does not come again', () => {
  const hero = during(ActivityIds.GOLD_GOD).play({ lv: 300 });
  const { game } = hero.realm;
  // Works out the phase as the client would, from the last update and the rows of its wave. Waves
  // count from 1, the table from 0.
  const phase = () => {
    const info = hero.last(copymap.SC1071_MammonCopyDataUpdateSchema)!;
    const rows = wavesOf(GOLD_GOD_MAP)[info.wave - 1].map(({ templateId }) => ({ monsterId: templateId }));
    return [info.wave, phaseOf(info, rows, game.now())[0]];
  };
  enterCopy(hero, GOLD_GOD_MAP);
  expect(phase()).toEqual([1, Phase.NEXT_WAVE]);
  waitForWave(hero);
  expect(phase()).toEqual([1, Phase.NONE]);
  fellWave(hero.player);
  expect(phase()).toEqual([1, Phase.PICKING_UP]);
  hero.realm.pass(7000);
  expect(phase()).toEqual([1, Phase.NEXT_WAVE]);

  // He leaves between two waves and enters again. The kills reported must already fill the first
  // wave, so that the next one to come is the second.
  enterCopy(leave(hero), GOLD_GOD_MAP);
  const killed = hero.last(copymap.SC1071_MammonCopyDataUpdateSchema)!.killMonsters;
  expect(killed.map(({ value }) => value)).toEqual(wavesOf(GOLD_GOD_MAP)[0].map(({ count }) => count));
  for (const wave of [2, 3, 4]) {
    waitForWave(hero);
    expect(phase()).toEqual([wave, wave === 4 ? Phase.BOSS : Phase.NONE]);
    // The boss's health is reported with the fourth wave and stays 0 in those before it.
    expect(hero.last(copymap.SC1071_MammonCopyDataUpdateSchema)?.booHpPer).toBe(wave === 4 ? 100 : 0);
    fellWave(hero.player);
  }
  expect(hasButton(hero, ActivityIds.GOLD_GOD)).toBe(false);
  hero.realm.pass(16_000);
  expect(phase()).toEqual([4, Phase.CLOSING]);
  expect(leave(hero).ask(CS160_InCopyMapSchema, { mapId: GOLD_GOD_MAP }).tips).toEqual([20203]);
});

test('VIP stages follow each other on an open floor; the pet breaks a shield; progress pays once', () => {
  const hero = testRealm().play({ lv: 100 });
  const [{ mapId }] = vipFloors;
  const claim = (id: number) => hero.ask(vip.CS491_ReceiveVipTrialSchema, { ceng: 1, id });
  command(hero.player, '@vip 1');
  // The param names the floor: VIP 1 doesn't get him onto floor 2, while each entry with 1 leads
  // to the next stage of floor 1.
  hero.ask(CS160_InCopyMapSchema, { mapId, param: '2' });
  expect(runOf(hero.player)).toBeUndefined();
  fellAll(enterCopy(hero, mapId, '1'));
  // A late blow doesn't keep him from the next one.
  strike(fighterOf(hero.player), [fighterOf(hero.player)], { skillId: '', amount: 1e9 });
  fellAll(enterCopy(hero, mapId, '1'));
  expect(hero.last(vip.SC492_VipTrialCopyResultSchema)?.result).toBe(ResultTypeEnum.SUCCESS);

  waitForWave(enterCopy(hero, mapId, '1'));
  const run = runOf(hero.player)!;
  const hit = () => strike(fighterOf(hero.player), [...run.monsters], { skillId: '', amount: 100 })[0].lost;
  // Of a blow of 100 the shield lets 20 through. The three numbers are floor 1, stage 3 and a
  // shield that still holds.
  expect([hit(), run.extraParam]).toEqual([20, '1,3,1']);
  // The fight waits for who has lost his connection.
  command(hero.logOut().logIn().ask(CS3_InitEyeShotSchema).player, '@pet 2');
  // It need not be out.
  command(hero.player, '@pet 1');
  // With the pet, this blow brings the shield down, and the next one costs the full 100. The run
  // is the one from before he logged out, so it must have been kept for him.
  hit();
  expect([hit(), hero.last(copymap.SC180_CopyInsideInfoSchema)?.extraParam]).toEqual([100, '1,3,0']);
  fellAll(hero);

  const stones = countOf(hero.player, 'I0200001');
  // Three stages are cleared, so the claim for 6 is refused; the two for 3 bring 10 stones in all,
  // not 20.
  claim(6);
  claim(3);
  expect(claim(3).last(vip.SC490_OpenVipTrialPanelSchema)?.vipTrialData).toMatchObject([
    { ceng: 1, guanka: 3, receiveId: [3] },
  ]);
  expect(countOf(hero.player, 'I0200001')).toBe(stones + 10);

  const standing = hero.player.keep<Record<string, { guanka: number }>>('vipCopy', () => ({}))[1];
  const starStones = countOf(hero.player, 'I0200004');
  // Written straight into what the player keeps for floor 1, to reach the claim for 12 without
  // nine more fights.
  standing.guanka = 12;
  claim(12);
  expect(countOf(hero.player, 'I0200004')).toBe(starStones + 3);
});

// The bar ends at 20 stages: 7 of them give 7 / 20 = 0.35, and 21 can't fill more than the whole.
test.each([
  [0, 0],
  [7, 0.35],
  [10, 0.5],
  [21, 1],
])('%i stages fill %f of the bar', (cleared, share) =>
  expect(progressOf(cleared, [5, 10, 15, 20])).toBeCloseTo(share),
);

test('a trial boss needs soul, is graded by time, and pays each grade once', () => {
  const hero = testRealm().play({ lv: 300 });
  // Enters, lets the given seconds go by, then fells the boss. Stones and gold are returned as
  // totals, so a second fight that pays no stones shows the same number as the first.
  const fight = (seconds: number) => {
    enterCopy(hero, TRIAL_MAP, '1').realm.pass(seconds * 1000);
    const { endTime = 0 } = hero.last(copymap.SC180_CopyInsideInfoSchema)!;
    // Until the better grade is missed, it is that one's time.
    const left = Math.round((endTime - hero.realm.game.now()) / 1000);
    // The tip comes with the missed grade. The short fight follows the long one, so this also
    // shows that the old tip is gone by then.
    expect(hero.tips.includes(20105)).toBe(seconds === 60);
    fellWave(hero.player);
    const grade = hero.last(SC2382_XiangYaoBossLvSchema)?.type;
    leave(hero);
    return [left, grade, countOf(hero.player, 'I0200001'), hero.player.state.gold];
  };
  const isRefused = (param: string) =>
    !runOf(hero.ask(CS160_InCopyMapSchema, { mapId: TRIAL_MAP, param }).player);
  const stones = countOf(hero.player, 'I0200001');
  const { gold } = hero.player.state;
  expect(isRefused('1')).toBe(true);
  // A cleared layer of the rune tower brings the soul that opens the first boss.
  fellAll(enterCopy(hero, RUNE_TOWER_MAP));
  expect(hero.last(vip.SC489_VipShiLianBossChangeSchema)?.hunZhi).toEqual([1]);
  leave(hero);

  // After 60 seconds 30 are left, so A ends at 90; after 5 seconds 40 are left, so S ends at 45.
  expect(fight(60)).toEqual([30, GameEnum.TRIAL_CONDITION_A, stones + 4, gold]);
  // The A was paid in the fight before, so the S adds its 10 gold and no more stones.
  expect(fight(5)).toEqual([40, GameEnum.TRIAL_CONDITION_S, stones + 4, gold + 10]);
  command(hero.player, '@soul 10');
  // Boss 1 has paid both grades and is closed in spite of the new soul; boss 2 needs more than
  // this, and opens in the next test with 20.
  expect([isRefused('1'), isRefused('2')]).toEqual([true, true]);
});

test('a trial boss that falls after midnight is paid for with the soul of the day before', () => {
  const hero = testRealm().play({ lv: 300 });
  const { game } = hero.realm;
  const midnight = midnightOf(game.now(), 1);
  // He enters two seconds before midnight and fells the boss two seconds after it, so entry and
  // reward fall on different days.
  hero.command('@soul 10').realm.pass(midnight - game.now() - 2000);
  enterCopy(hero, TRIAL_MAP, '1').realm.pass(4000);
  fellWave(hero.player);
  leave(hero);
  const { boss } = hero.ask(copymap.CS2830_ShiLianBossInfoSchema).last(copymap.SC2830_ShiLianBossInfoSchema)!;
  expect(boss[0].rewardTime).toBeLessThan(midnight);
  // Who is graded S at once has earned the A with it.
  expect(boss[0].lvStatus.map(({ key }) => key).sort()).toEqual(
    [GameEnum.TRIAL_CONDITION_A, GameEnum.TRIAL_CONDITION_S].sort(),
  );
  // The late reward belongs to the day before, so it must not stand in the way of a boss on the
  // new day.
  enterCopy(hero.command('@soul 20'), TRIAL_MAP, '2');
  expect(runOf(hero.player)).toBeDefined();
});
