/*
 * Plays whole dungeon runs in a test realm and checks what the player is told, where he stands,
 * what he has won and how many entries are left. A test acts through a client's messages, moves
 * the realm's clock with `realm.pass`, and reaches into the run or the fighter only where a
 * message would not do. Many expected numbers follow from the day's entries, so it matters on
 * which side of midnight a step falls. The material dungeons come first, with the rules for runs
 * in general, then the experience dungeon, and last the trial that is paid with activity points.
 */
import { describe, expect, test } from 'vitest';
import { CS160_InCopyMapSchema, CS161_OutCopyMapSchema, CS3_InitEyeShotSchema } from '#proto/common';
import * as copymap from '#proto/copymap';
import { CS326_BuyGoodsSchema } from '#proto/item';
import {
  CS2897_JingyanCopyDataSchema,
  CS2899_JingyanCopyBuyCountSchema,
  SC2895_JingyanCopyInfoSchema,
  SC2896_JingyanCopyFinishSchema,
  SC2897_JingyanCopyDataSchema,
} from '#proto/jingyancopy';
import { TIP_LEAVE_FIRST } from '../../../src/core/commonWords';
import { midnightOf } from '../../../src/core/helpers/days';
import { DAY, MINUTE } from '../../../src/core/timeUnits';
import { EXP_COPY_MAP, EXP_TRAIL_MAP } from '../../content/maps/places/expCopy';
import { fighterOf } from '../combat/PlayerFighter';
import { strike } from '../combat/strike';
import { runOf, startCopy } from '../copies/CopyRun';
import { enterCopy, fellAll, fellWave } from '../copies/testRuns';
import type { Deed } from '../rules/deeds';
import { mailboxOf } from '../rules/post';
import { trade } from '../rules/trade';
import { tileOf } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import { type Seed, type TestClient, testRealm } from '../testRealm';

const STONE = 'I0200001';
const EXP_TICKET = 'I2001001';
const TOWN = '1001';

/**
 * A realm of its own for each call, with one more feature that notes every dungeon deed in `won`.
 * `gained` counts the stones since the start, so those he came with do not matter. The level is 45
 * unless the seed has another.
 */
function play(seed: Seed = {}) {
  const won: string[] = [];
  const happened = (_: unknown, deed: Deed) => void (deed.kind === 'dungeon' && won.push(deed.mapId));
  const realm = testRealm({ features: [{ happened }] });
  const hero = realm.play({ lv: 45, ...seed });
  const stones = hero.count(STONE);
  return { realm, hero, won, gained: () => hero.count(STONE) - stones };
}

const mapOf = (hero: TestClient) => hero.player.common.mapId;
/**
 * Type 0 is the plain claim; type 1 pays twice and costs gold.
 */
const claim = (hero: TestClient, mapId: string, type = 0) =>
  hero.ask(copymap.CS1994_MaterialCopyDoubleSchema, { mapId, type });
/**
 * Asks anew each time, so the count is that of the moment, also after midnight. The `!` makes a
 * dungeon missing from the list fail the test.
 */
const leftOf = (hero: TestClient, id: string) =>
  hero
    .ask(copymap.CS1990_MaterialCopyInfoSchema)
    .last(copymap.SC1990_MaterialCopyInfoSchema)!
    .info.find(({ mapId }) => mapId === id)!.leftChallengeCount;
const prizesByMail = (hero: TestClient) =>
  mailboxOf(hero.player).mails.filter(({ title }) => title === '材料副本奖励').length;

describe('a run', () => {
  test('is told on arrival, keeps the player from other dungeons, and is left only by its own name', () => {
    const { realm, hero } = play();
    expect(enterCopy(hero, 'F400').last(copymap.SC180_CopyInsideInfoSchema)).toMatchObject({
      monsterCount: 12,
      killCount: 0,
      endTime: realm.game.now() + 3 * MINUTE,
      overCd: 10_000,
    });
    expect(hero.ask(CS160_InCopyMapSchema, { mapId: 'F403' }).tips).toEqual([TIP_LEAVE_FIRST]);
    // Leaving under another dungeon's name moves him nowhere.
    expect(mapOf(hero.ask(CS161_OutCopyMapSchema, { mapId: 'F403' }))).toBe('F400');

    // He strikes himself dead, for he must come back to town alive although he left the dungeon
    // dead.
    strike(fighterOf(hero.player), [fighterOf(hero.player)], { skillId: '', amount: 1e9 });
    hero.ask(CS161_OutCopyMapSchema, { mapId: 'F400' }).ask(CS3_InitEyeShotSchema);
    expect(hero.last(copymap.SC1070_CopyChallengeResultSchema)).toMatchObject({
      status: true,
      mapId: 'F400',
    });
    expect([mapOf(hero), hero.player.common.death]).toEqual([TOWN, false]);
    expect(hero.ask(copymap.CS1056_YeWaiBossOutMapSchema).order).toEqual([]);
    // Two is the full number for a day: a run that was left unfinished has cost none.
    expect(leftOf(hero, 'F400')).toBe(2);
  });

  test('is lost at its time limit, and puts out who stays; who logs out comes back outside', () => {
    const { realm, hero, won, gained } = play();
    enterCopy(hero, 'F400');
    // Nothing comes to fight him.
    runOf(hero.player)!.goOn({ ...runOf(hero.player)!.rules, waves: [] });
    realm.pass(3 * MINUTE);
    expect(hero.last(copymap.SC1992_MaterialCopySuccessOrFailSchema)?.isSuccess).toBe(false);
    // The claim after a lost run must bring nothing: no deed, no stone. He is still inside, as he
    // is put out only 20 seconds after the end.
    claim(hero, 'F400');
    expect([mapOf(hero), won, gained()]).toEqual(['F400', [], 0]);
    realm.pass(20_000);
    expect(mapOf(hero)).toBe(TOWN);
    enterCopy(hero, 'F400').logOut();
    realm.pass(MINUTE);
    expect(mapOf(hero.logIn())).toBe(TOWN);
  });

  test('that is lost on death ends once, and takes its monsters away', () => {
    const { realm, hero } = play();
    const outcomes: string[] = [];
    // Started directly with rules of its own, so that losing on death and the call of `ended` can
    // be seen without those of a real dungeon.
    const run = startCopy(hero.player, 'F400', {
      lasts: MINUTE,
      losesOnDeath: true,
      ended: (_, outcome) => void outcomes.push(outcome),
    });
    hero.ask(CS3_InitEyeShotSchema);
    realm.pass(1500);
    // A copy of the list, so that the check after his death still knows which monsters were there,
    // whatever the run does with its own.
    const monsters = [...run.monsters];
    strike(monsters[0], [fighterOf(hero.player)], { skillId: '', amount: 1e9 });
    expect(monsters.filter(({ id }) => run.map.sprites.has(id))).toEqual([]);
    // Well past the limit of one minute: a run lost by death must not be lost a second time by the
    // clock.
    realm.pass(2 * MINUTE);
    expect(outcomes).toEqual(['lost']);
  });
});

describe('a material dungeon', () => {
  test('is fought at the level reached, and pays once, on the claim', () => {
    const { hero, won, gained } = play({ lv: 70 });
    fellAll(enterCopy(hero, 'F400'));
    // Wave 0 is told on arrival, the others as they come.
    expect(hero.heard(copymap.SC1996_MaterialCopyInsideInfoSchema).map(({ wave }) => wave)).toEqual([
      0, 1, 2, 3,
    ]);
    // At level 70 the map is F400_2, while the deed below and the count of entries go by the plain
    // name F400.
    expect(hero.last(copymap.SC1992_MaterialCopySuccessOrFailSchema)).toMatchObject({
      isSuccess: true,
      mapId: 'F400_2',
    });
    expect([won, gained(), leftOf(hero, 'F400')]).toEqual([['F400'], 0, 1]);
    // Three claims for one victory, by "all" and by name: together they pay 16 once.
    for (const mapId of ['all', 'F400_2', 'F400_2']) claim(hero, mapId);
    expect(gained()).toBe(16);
  });

  test('refuses who is too young, and who has no challenge left until he buys one, which stays his', () => {
    const { realm, hero } = play({ gold: 100 });
    expect(hero.ask(CS160_InCopyMapSchema, { mapId: 'F401' }).tips).toEqual([13]);
    hero.command('@privilege 1').ask(copymap.CS1993_MaterialCopySweepSchema, { mapId: 'F403' });
    expect(hero.ask(CS160_InCopyMapSchema, { mapId: 'F403' }).tips).toEqual([33]);
    // Without the item in his bag this buys nothing, though he has gold. Quick buy then turns the
    // item into an entry at once, which is why none of it is left in the bag.
    hero.ask(copymap.CS1995_MaterialCopyBuyCountSchema, { mapId: 'F403' });
    expect(leftOf(hero, 'F403')).toBe(0);
    hero.ask(CS326_BuyGoodsSchema, { id: 'FASTBUY_I2001013', count: 1 });
    expect([leftOf(hero, 'F403'), hero.count('I2001013')]).toEqual([1, 0]);
    // The day's entries do not pile up: after three days there are 2 of the day and the 1 he
    // bought, so 3. The sweep uses up all of them, and the next day has only its own 2.
    realm.pass(3 * DAY);
    expect(leftOf(hero, 'F403')).toBe(3);
    hero.ask(copymap.CS1993_MaterialCopySweepSchema, { mapId: 'F403' });
    realm.pass(DAY);
    expect(leftOf(hero, 'F403')).toBe(2);
  });

  test('is open to who has played an earlier version today, and he is sent what he leaves', () => {
    const { realm, hero } = play();
    // The records are written while he is logged out, so that the next login reads them as a
    // character saved in that older form.
    const { kept } = hero.logOut().player.character;
    const since = midnightOf(realm.game.now());
    Object.assign(kept, {
      calendar: { today: realm.game.now() },
      'day:entries F403': { since, value: { used: 1, bought: 1, spare: 0 } },
    });
    // 2 of the day and 1 bought, less 1 used, leave 2. The used one counts against the day's, so
    // tomorrow has 2 + 1 = 3.
    expect(leftOf(hero.logIn(), 'F403')).toBe(2);
    realm.pass(DAY);
    // The one that he had bought is still his.
    expect(leftOf(hero, 'F403')).toBe(3);
    expect(mailboxOf(hero.player).mails).toMatchObject([{ title: '未领的奖励' }]);
  });

  test('is swept only with the privilege, without a result message; a double claim costs gold', () => {
    const { hero, won, gained } = play({ gold: 50 });
    const sweep = (mapId: string) => hero.ask(copymap.CS1993_MaterialCopySweepSchema, { mapId });
    expect(sweep('F400').tips).toEqual([20103]);
    hero.command('@privilege 1');
    expect(sweep('F400').order).not.toContain(1992);
    claim(hero, 'F400', 1);
    // A sweep takes both entries at 8 stones each, and the double claim makes 32 of these 16. It
    // costs 40 of his 50 gold.
    expect([gained(), hero.state.gold]).toEqual([32, 10]);
    sweep('all');
    // F400 has no entries left by then, and F401 is missing because he is too young for it at
    // level 45.
    expect(won).toEqual(['F400', 'F400', 'F403', 'F403', 'F402', 'F402']);
    expect(sweep('all').tips).toEqual([603]);
  });

  test('is swept during a fight, too; who has swept his last challenge wins nothing', () => {
    const { hero, gained } = play();
    hero.command('@privilege 1');
    enterCopy(hero, 'F400');
    // The sweep takes both entries while the fight goes on, so the run has none left to pay with
    // when it is won: 16 stones from the sweep, and nothing more.
    hero.ask(copymap.CS1993_MaterialCopySweepSchema, { mapId: 'F400' });
    claim(hero, 'F400');
    expect(gained()).toBe(16);
    fellAll(hero);
    expect(hero.last(copymap.SC1992_MaterialCopySuccessOrFailSchema)?.isSuccess).toBe(false);
    claim(hero, 'F400');
    expect(gained()).toBe(16);
  });

  test('that ends after midnight has been fought for the day before', () => {
    const { realm, hero, gained } = play();
    const { game } = realm;
    // One second before midnight: he enters on the old day and wins on the new one, which still
    // has both its entries.
    realm.pass(midnightOf(game.now(), 1) - game.now() - 1000);
    enterCopy(hero, 'F400');
    realm.pass(2000);
    fellAll(hero);
    claim(hero, 'F400');
    expect([gained(), leftOf(hero, 'F400')]).toEqual([8, 2]);
  });

  test('sends by mail what is not claimed', () => {
    const { realm, hero, gained } = play();
    hero.command('@privilege 1');
    for (const mapId of ['F403', 'F400']) hero.ask(copymap.CS1993_MaterialCopySweepSchema, { mapId });
    // After the second sweep one unclaimed prize is in the mailbox already; the other follows
    // within the minute, and a claim then finds nothing.
    expect(prizesByMail(hero)).toBe(1);
    realm.pass(MINUTE);
    claim(hero, 'F400');
    expect([prizesByMail(hero), gained()]).toEqual([2, 0]);
  });
});

describe('the experience dungeon', () => {
  const entries = (hero: TestClient) =>
    hero.ask(CS2897_JingyanCopyDataSchema).last(SC2897_JingyanCopyDataSchema);

  test('announces each wave before it counts it, and gives levels', () => {
    const { realm, hero, won } = play({ lv: 30 });
    const { order } = enterCopy(hero, EXP_COPY_MAP);
    // Other messages may come in between; what counts is the order of these three.
    expect(order.filter((id) => [180, 1067, 2895].includes(id))).toEqual([180, 2895, 1067]);
    fellAll(hero);
    // Four waves of 8 monsters make 32.
    expect(hero.last(SC2895_JingyanCopyInfoSchema)).toMatchObject({ killCount: 32, wave: 4 });
    expect(hero.last(SC2896_JingyanCopyFinishSchema)?.stayTime).toBe(20_000);
    expect([won, hero.player.common.lv > 30]).toEqual([[EXP_COPY_MAP], true]);
    // His page may have waited for loot when it lost its connection.
    realm.pass(2000);
    // Sent to the map where he already is, he arrives anew as after a lost connection, and must be
    // told of the end again.
    sceneOf(hero.player).switchMap(hero.player, EXP_COPY_MAP, tileOf(runOf(hero.player)!.map.facts.spawn));
    hero.ask(CS3_InitEyeShotSchema);
    expect(hero.last(SC2896_JingyanCopyFinishSchema)?.stayTime).toBe(20_000);
  });

  test('costs no entry until it is cleared, and gives nothing twice', () => {
    const { realm, hero, won } = play({ lv: 60 });
    enterCopy(hero, EXP_COPY_MAP);
    realm.pass(5000);
    fellWave(hero.player);
    // In this message `refreshTime` carries the experience won so far, not a time.
    const once = hero.last(SC2895_JingyanCopyInfoSchema)!.refreshTime;
    hero.ask(CS161_OutCopyMapSchema, { mapId: EXP_COPY_MAP }).ask(CS3_InitEyeShotSchema);
    // `dayFightCount` is what is left of the day's entries: still 2 after giving up, and 1 once
    // the dungeon is cleared.
    expect([entries(hero)?.dayFightCount, won]).toEqual([2, []]);

    enterCopy(hero, EXP_COPY_MAP);
    realm.pass(5000);
    fellWave(hero.player);
    // The first wave was paid for before he left, so on the second try it brings less than half as
    // much.
    expect(hero.last(SC2895_JingyanCopyInfoSchema)!.refreshTime).toBeLessThan(once / 2);
    fellAll(hero);
    expect(hero.last(SC2897_JingyanCopyDataSchema)?.dayFightCount).toBe(1);
    expect(won).toEqual([EXP_COPY_MAP]);
  });

  test('that is given up after midnight takes nothing from the new day', () => {
    const { realm, hero } = play({ lv: 60 });
    const firstWave = () => {
      enterCopy(hero, EXP_COPY_MAP);
      realm.pass(5000);
      fellWave(hero.player);
      const gained = hero.last(SC2895_JingyanCopyInfoSchema)!.refreshTime;
      hero.ask(CS161_OutCopyMapSchema, { mapId: EXP_COPY_MAP }).ask(CS3_InitEyeShotSchema);
      return gained;
    };
    realm.pass(midnightOf(realm.game.now(), 1) - realm.game.now() - 1000);
    const gained = firstWave();
    // Both tries bring the same, within 0.05 of a ratio of 1: what he won in the run from before
    // midnight is not held against the new day. Within one day the second would bring less than
    // half.
    expect(firstWave() / gained).toBeCloseTo(1, 1);
  });

  test('stands still for a minute when the connection is lost, and then ends without a cost', () => {
    const { realm, hero, won } = play({ lv: 60 });
    enterCopy(hero, EXP_COPY_MAP);
    realm.pass(5000);
    fellWave(hero.player);
    const before = hero.last(SC2895_JingyanCopyInfoSchema);
    const run = runOf(hero.player);
    // Else closing the page would refresh his skills.
    const { cooldowns } = fighterOf(hero.player);
    // What is left of a cooldown, of the shield and of the run's time. All three must stand still
    // together while he is away.
    const waits = () => {
      const now = realm.game.now();
      return [cooldowns.get('slow')! - now, hero.state.buffs[0]?.lastTime, run!.endTime - now];
    };
    cooldowns.set('slow', realm.game.now() + 9000);
    hero.command('@buff shield').logOut();
    // One millisecond before the absence would end the run.
    realm.pass(MINUTE - 1);
    hero.logIn();
    // His client may load the page for long.
    sceneOf(hero.player).travellerOf(hero.player)!.isReady = false;
    realm.pass(MINUTE);
    hero.logIn();
    const [cooldown, shield, limit] = waits();
    // Two minutes have gone by, yet the cooldown of 9 seconds has lost less than one. Had the
    // clock run on, it would be long over.
    expect([cooldown > 8000, shield > 14_000, limit > 4.5 * MINUTE]).toEqual([true, true, true]);
    expect([mapOf(hero), runOf(hero.player) === run]).toEqual([EXP_COPY_MAP, true]);
    expect(hero.last(SC2895_JingyanCopyInfoSchema)).toMatchObject({
      killCount: 8,
      refreshTime: before!.refreshTime,
    });
    // The first absence is over: its minute must not end the run.
    realm.pass(MINUTE);
    expect(runOf(hero.player)).toBe(run);

    // Who leaves dead does not stand up on the spot.
    const start = tileOf(run!.map.facts.spawn);
    // Eight tiles off the start, so that his return to it after death can be told from staying
    // where he fell.
    sceneOf(hero.player).switchMap(hero.player, EXP_COPY_MAP, { x: start.x + 8, y: start.y });
    expect(hero.player.common.point!.x).toBeGreaterThan(start.x);
    strike(fighterOf(hero.player), [fighterOf(hero.player)], { skillId: '', amount: 1e9 });
    expect(hero.logOut().logIn().player.common).toMatchObject({
      mapId: EXP_COPY_MAP,
      point: start,
      death: false,
    });

    // This time the whole minute passes, and the run ends as left: no deed, no entry spent, and a
    // new run can be won at once.
    hero.logOut();
    realm.pass(MINUTE);
    expect([run!.outcome, mapOf(hero.logIn()), entries(hero)?.dayFightCount, won]).toEqual([
      'left',
      TOWN,
      2,
      [],
    ]);
    fellAll(enterCopy(hero, EXP_COPY_MAP));
    expect(won).toEqual([EXP_COPY_MAP]);
  });

  test('gives more with a bonus', () => {
    // Each has a realm of his own, so that the first wave of one does not lessen that of the
    // other.
    const [plain, privileged] = [[], ['@privilege 3']].map((commands) => {
      const { realm, hero } = play({ lv: 60 });
      for (const text of commands) hero.command(text);
      enterCopy(hero, EXP_COPY_MAP);
      realm.pass(5000);
      fellWave(hero.player);
      return hero.last(SC2895_JingyanCopyInfoSchema)!.refreshTime;
    });
    expect(privileged / plain).toBeGreaterThan(1.22);
  });

  test('sells entries for its item, from the bag or in quick buy', () => {
    const { hero } = play({ gold: 30, items: { [EXP_TICKET]: 1 } });
    // The first request uses up the ticket in the bag, 2 + 1 = 3. The second finds none and
    // changes nothing, though he has gold; only quick buy spends that, and makes it 4.
    hero.ask(CS2899_JingyanCopyBuyCountSchema).ask(CS2899_JingyanCopyBuyCountSchema);
    expect(entries(hero)).toMatchObject({ dayFightCount: 3, buyCount: 1 });
    hero.ask(CS326_BuyGoodsSchema, { id: `FASTBUY_${EXP_TICKET}`, count: 1 });
    expect(hero.last(SC2897_JingyanCopyDataSchema)).toMatchObject({ dayFightCount: 4, buyCount: 2 });
  });
});

test('the trial needs activity points, spends them by the second, and keeps the rest for who leaves', () => {
  const { realm, hero } = play({ lv: 99 });
  const panel = () =>
    hero.ask(copymap.CS1320_GetLevelCopyPanelSchema).last(copymap.SC1320_GetLevelCopyPanelSchema)!;
  const points = () => panel().activity;
  // Without points he is not let in.
  expect(mapOf(enterCopy(hero, EXP_TRAIL_MAP))).toBe(TOWN);
  trade(hero.player, [], [{ of: 'activity', count: 12 }]);
  enterCopy(hero, EXP_TRAIL_MAP);
  realm.pass(4000);
  // A point lasts two seconds: 4 seconds take 2 of the 12, and the 10 left are good for 20
  // seconds.
  expect(hero.last(copymap.SC1321_SendLevelCopyInfoSchema)).toMatchObject({
    activity: 10,
    leftTime: 20,
    floor: 99,
  });
  hero.ask(CS161_OutCopyMapSchema).ask(CS3_InitEyeShotSchema);
  // Outside, time costs no points.
  realm.pass(4000);
  expect(points()).toBe(10);

  const { showExp } = panel();
  enterCopy(hero, EXP_TRAIL_MAP);
  realm.pass(20_000);
  expect(hero.last(copymap.SC1322_SendLevelCopyResultSchema)).toMatchObject({
    stayTime: 20_000,
    consumeActivity: 10,
  });
  // Each point is rounded up by itself.
  const { getExp } = hero.last(copymap.SC1322_SendLevelCopyResultSchema)!;
  // Rounding up adds less than 1 for each of the 10 points, so the sum may differ from the
  // forecast by less than 10.
  expect(Math.abs(getExp - showExp)).toBeLessThan(10);
  expect(points()).toBe(0);

  // Over midnight he goes on with the points that he came with, and keeps those of the new day.
  trade(hero.player, [], [{ of: 'activity', count: 10 }]);
  realm.pass(midnightOf(realm.game.now(), 1) - realm.game.now() - 4000);
  trade(hero.player, [], [{ of: 'activity', count: 10 }]);
  enterCopy(hero, EXP_TRAIL_MAP);
  realm.pass(10_000);
  trade(hero.player, [], [{ of: 'activity', count: 15 }]);
  realm.pass(30_000);
  // He came with 10 + 10 points, and 40 seconds use up just these 20. The 15 that he got after
  // midnight stay untouched.
  expect(hero.last(copymap.SC1322_SendLevelCopyResultSchema)?.consumeActivity).toBe(20);
  expect(points()).toBe(15);
  // Who leaves then has what is left of them, and his page says so.
  realm.pass(midnightOf(realm.game.now(), 1) - realm.game.now() - 4000);
  enterCopy(hero, EXP_TRAIL_MAP);
  realm.pass(10_000);
  // The new day has no points of its own yet, so the page shows 0 while he fights with the old
  // ones. 10 seconds took 5 of his 15, and on leaving he gets the other 10 back.
  expect(hero.last(copymap.SC1320_GetLevelCopyPanelSchema)?.activity).toBe(0);
  hero.ask(CS161_OutCopyMapSchema).ask(CS3_InitEyeShotSchema);
  expect(points()).toBe(10);
});
