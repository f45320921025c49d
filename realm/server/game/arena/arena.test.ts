/*
 * Plays the arena through test clients on a realm whose clock the tests move themselves: they send
 * the client's messages, then read the answers, the player's standing or the running copy. A real
 * fight takes a match and then an entrance, which the two helpers below chain, while quick
 * challenges need a noble rank and no copy at all. Several tests write the stage, properties or
 * noble rank directly, so that the outcome hangs on the one thing being tested. The last table
 * checks the closing hours alone, without a realm.
 */
import { expect, test } from 'vitest';
import * as arena from '#proto/arena';
import { RankingTypeEnum } from '#proto/base';
import { CS161_OutCopyMapSchema } from '#proto/common';
import { SC1066_CopyFightResultSchema } from '#proto/copymap';
import { PropertyType } from '#proto/property';
import { CS750_ShowRankingSchema, SC750_ShowRankingSchema } from '#proto/rank';
import { CS359_PlayerRebirthSchema } from '#proto/skill';
import { BuffType } from '../../../../src/core/BuffType';
import { DAY, HOUR } from '../../../../src/core/timeUnits';
import { ArenaTip, isClosedAt } from '../../../../src/modules/arena/terms';
import { ARENA_HOLD, ARENA_MAP } from '../../../content/tables/arenaTiers';
import { propertyOf, setProperties } from '../../amounts';
import { giveBuff, hasBuff } from '../../combat/buffs';
import { meanDamage } from '../../combat/damage';
import { fighterOf } from '../../combat/PlayerFighter';
import { runOf } from '../../copies/CopyRun';
import { enterCopy, fellWave } from '../../copies/testRuns';
import { mailboxOf } from '../../rules/post';
import { type TestClient, testRealm } from '../../testRealm';
import { seasonOf, standingOf } from './standing';

/**
 * Asks anew each time, so the answer shows the standing of this moment and not one sent earlier.
 */
const info = (hero: TestClient) => hero.ask(arena.CS2610_ArenaInfoSchema).last(arena.SC2610_ArenaInfoSchema);
/**
 * The match has to come first: the entrance turns away whoever has no opponent waiting.
 */
const begin = (hero: TestClient) => enterCopy(hero.ask(arena.CS2611_ArenaMatchSchema), ARENA_MAP);

test('a challenge is spent on entering, after a match, and comes back with time', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 80 });
  enterCopy(hero, ARENA_MAP);
  expect(runOf(hero.player)).toBeUndefined();
  // Neither the refused entrance nor the match has cost anything, and with all five left no
  // recovery is running, hence the time of 0.
  expect(info(hero.ask(arena.CS2611_ArenaMatchSchema))).toMatchObject({ leftCount: 5, time: 0 });
  // The match outlives a lost connection, so he can enter with it after logging in again.
  enterCopy(hero.logOut().logIn(), ARENA_MAP);
  fellWave(hero.player);
  expect(hero.last(SC1066_CopyFightResultSchema)).toMatchObject({ success: true });
  expect(info(hero)).toMatchObject({ leftCount: 4, star: 1, winCount: 1, seasonAllCount: 1 });
  hero.ask(CS161_OutCopyMapSchema).logOut();
  // The hour passes while he is logged out: recovery doesn't need him online.
  realm.pass(HOUR);
  expect(info(hero.logIn())).toMatchObject({ leftCount: 5, time: 0 });
});

test('the next fight does not put off the challenge that is about to come back', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 80 });
  hero.player.data.nobleLv = 2;
  // Fights at 0 and 30 minutes leave 4 and 3. At 60 minutes the first challenge is back, which
  // makes 4; had the second fight restarted the clock, it would still be 3.
  const left = [1, 1].map(() => {
    hero.ask(arena.CS2606_ArenaFastChallengeSchema, { count: 1 });
    hero.ask(arena.CS2607_ArenaChallengeReceiveSchema, { count: 1 });
    const { leftCount } = info(hero)!;
    realm.pass(HOUR / 2);
    return leftCount;
  });
  expect([...left, info(hero)?.leftCount]).toEqual([4, 3, 4]);
});

test('the red dot tells how many rewards wait, and once of the challenges; it comes back with the first of them', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 80 });
  hero.player.data.nobleLv = 2;
  hero.ask(arena.CS2606_ArenaFastChallengeSchema, { count: 4 });
  // Four fights reach the rewards for 1 and 3, and the one challenge left adds a single point: 2 +
  // 1. The fifth fight brings the third reward but uses up the last challenge: 3 + 0.
  expect(hero.redDots.Daily_2).toBe(3);
  hero.ask(arena.CS2606_ArenaFastChallengeSchema, { count: 1 });
  expect(hero.redDots.Daily_2).toBe(3);
  for (const count of [1, 3, 5]) hero.ask(arena.CS2607_ArenaChallengeReceiveSchema, { count });
  expect([info(hero)?.leftCount, hero.redDots.Daily_2]).toEqual([0, 0]);
  realm.pass(HOUR);
  expect(hero.redDots.Daily_2).toBe(1);
});

test('a robot stands as long as a match for whoever has challenged it, however strong he is', () => {
  const realm = testRealm();
  // Counts the average blows that the robot's health is worth to a weak and to a strong
  // challenger. Its health is fitted to the challenger, so a high level must not shorten the
  // fight.
  const blows = [45, 120].map((lv) => {
    const hero = begin(realm.play({ lv }));
    const fighter = fighterOf(hero.player);
    const [robot] = runOf(hero.player)!.monsters;
    return robot.maxHp / meanDamage(fighter.statsAgainst(robot), robot.statsAgainst(fighter), 100);
  });
  for (const count of blows) expect(count).toBeGreaterThan(13);
});

test('the weaker loses a skipped fight, and who falls stands again', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 45 });
  // Stage 17 is far above what level 45 can beat. With no star to lose, a defeat drops him to
  // stage 16 with 4 stars.
  Object.assign(standingOf(hero.player), { id: 17, star: 0 });
  // The skip is sent twice on purpose: the fight must still count once in the season.
  begin(hero).ask(arena.CS2609_ArenaSkipFightSchema).ask(arena.CS2609_ArenaSkipFightSchema);
  expect(info(hero)).toMatchObject({ id: 16, star: 4, seasonAllCount: 1 });

  begin(hero.ask(CS161_OutCopyMapSchema));
  const run = runOf(hero.player)!;
  // Stops within 200 ms of the end, while he still lies dead; the 2000 ms after that outlast the
  // 1500 ms that he lies there.
  while (!run.outcome) realm.pass(200);
  expect(hero.player.common.death).toBe(true);
  realm.pass(2000);
  expect(hero.player.common.death).toBe(false);
  // Who closes the result sooner doesn't wait for that.
  begin(hero.ask(CS161_OutCopyMapSchema));
  const next = runOf(hero.player)!;
  while (!next.outcome) realm.pass(200);
  hero.ask(CS359_PlayerRebirthSchema);
  expect([hero.player.common.death, runOf(hero.player)]).toEqual([false, undefined]);
});

test('who skips a fight that he has nearly won has won it', () => {
  const hero = testRealm().play({ lv: 45 });
  Object.assign(standingOf(hero.player), { id: 17, star: 0 });
  const [rival] = runOf(begin(hero).player)!.monsters;
  // The same stage is lost at full health in the test above, so only the rival's wounds can turn
  // this result.
  rival.hp = 1;
  hero.ask(arena.CS2609_ArenaSkipFightSchema);
  expect(hero.last(SC1066_CopyFightResultSchema)).toMatchObject({ success: true });
});

test('a fight that nobody sees is judged by health, attack, its speed and defence, and not by his power', () => {
  const hero = testRealm().play({ lv: 85 });
  hero.player.data.nobleLv = 2;
  const wins = (strength: number, attackSpeed = 1) => {
    // Each call starts again from stage 17, since the result before it has moved him. The four
    // calls fit into the five challenges of a day.
    Object.assign(standingOf(hero.player), { id: 17, star: 0 });
    setProperties(hero.player, {
      [PropertyType.attackSpeed]: attackSpeed,
      [PropertyType.maxHp]: 20 * strength,
      [PropertyType.minAttack]: strength,
      [PropertyType.maxAttack]: strength,
    });
    hero.ask(arena.CS2606_ArenaFastChallengeSchema, { count: 1 });
    return hero.last(arena.SC2606_ArenaFastChallengeSchema)!.resultList[0].isSuccess;
  };
  // At 5500 he loses with speed 1 and wins with speed 3, so speed alone decides there; 15,000 wins
  // at speed 1 again.
  expect([wins(1500), wins(5500), wins(5500, 3), wins(15_000)]).toEqual([false, false, true, true]);
});

test('a fight waits for who has lost his connection, and holds both once more when he is back', () => {
  const realm = testRealm();
  const hero = begin(realm.play({ lv: 80 }));
  const fighters = () => [fighterOf(hero.player), ...runOf(hero.player)!.monsters];
  const held = () => fighters().map((one) => hasBuff(one, ARENA_HOLD));
  // Long enough for the first hold to run out, so that the one seen after the return must be new.
  realm.pass(4000);
  expect(held()).toEqual([false, false]);
  hero.logOut().logIn();
  // Two entries also show that his return has not put a second rival on the map.
  expect(held()).toEqual([true, true]);
  hero.ask(arena.CS2609_ArenaSkipFightSchema);
  expect(hero.last(SC1066_CopyFightResultSchema)).toMatchObject({ success: true });
});

test('purchases grow dearer and end; a quick challenge needs nobility, and pays each daily reward once', () => {
  const hero = testRealm().play({ lv: 100, gold: 68 });
  // The third purchase is priced as the third although it comes in a message of its own: together
  // they cost 60 of the 68 gold.
  for (const buyCount of [2, 1]) hero.ask(arena.CS2613_ArenaBuyCountSchema, { buyCount });
  expect(hero.state.gold).toBe(8);
  expect(hero.ask(arena.CS2613_ArenaBuyCountSchema, { buyCount: 1 }).tips).toEqual([ArenaTip.BOUGHT_ALL]);
  expect(hero.ask(arena.CS2606_ArenaFastChallengeSchema, { count: 4 }).tips).toEqual([ArenaTip.NOT_NOBLE]);

  hero.player.data.nobleLv = 2;
  hero.ask(arena.CS2606_ArenaFastChallengeSchema, { count: 4 });
  expect(hero.order.filter((id) => id > 2600 && id < 2614)).toEqual([2606, 2610, 2608]);
  expect(hero.last(arena.SC2606_ArenaFastChallengeSchema)?.resultList.at(-1)).toMatchObject({
    id: 2,
    star: 1,
  });
  // The second claim for 1 finds it already taken, and 5 is out of reach after four fights, so
  // just one claim is noted.
  for (const count of [1, 1, 5]) hero.ask(arena.CS2607_ArenaChallengeReceiveSchema, { count });
  expect(hero.last(arena.SC2608_ArenaChallengeInfoSchema)).toMatchObject({ count: 4, receiveCounts: [1] });
});

test('what was bought with none left waits over midnight, and for who stays away for days', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 80, gold: 60 });
  hero.player.data.nobleLv = 2;
  hero.ask(arena.CS2606_ArenaFastChallengeSchema, { count: 5 });
  expect(
    hero
      .ask(arena.CS2607_ArenaChallengeReceiveSchema, { count: 5 })
      .last(arena.SC2608_ArenaChallengeInfoSchema),
  ).toMatchObject({ count: 5, receiveCounts: [5] });
  hero.ask(arena.CS2613_ArenaBuyCountSchema, { buyCount: 3 });
  expect(info(hero)).toMatchObject({ leftCount: 3, buyCount: 3 });
  // The five of the day are restored on top of the three bought ones, 5 + 3 = 8. Three more days
  // away add nothing, while the count of purchases starts again at 0.
  for (const days of [1, 3]) {
    hero.logOut();
    realm.pass(days * DAY);
    expect(info(hero.logIn())).toMatchObject({ leftCount: 8, buyCount: 0 });
  }
});

test('who fights another player finds no way out of it here', () => {
  const hero = testRealm().play({ lv: 80 });
  hero.ask(arena.CS2611_ArenaMatchSchema);
  giveBuff(fighterOf(hero.player), BuffType.PLAYER_BUFF.IN_PK);
  // The match was made before the duel began, so the entrance has to check again by itself.
  expect(runOf(enterCopy(hero, ARENA_MAP).player)).toBeUndefined();
  expect(hero.ask(arena.CS2611_ArenaMatchSchema).tips).toEqual([ArenaTip.IN_PK]);
});

test('a season ranks those who fought, and ends with their mails', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 80 });
  fellWave(begin(hero).player);
  const ranking = () =>
    hero.ask(CS750_ShowRankingSchema, { type: RankingTypeEnum.ARENARANK }).last(SC750_ShowRankingSchema)!;
  // Behind the realm's own people.
  const { index, rankInfo } = ranking();
  expect(index).toBeGreaterThan(5);
  expect(rankInfo[index - 1]).toMatchObject({ id: hero.player.id, counter: 1, value: 1 });
  // The stage ranks before the wins: stage 12 puts him first, though he still has a single win.
  standingOf(hero.player).id = 12;
  expect(ranking().index).toBe(1);
  const letters = () => {
    hero.logOut();
    // An hour past the end of the season, with him logged out, so the mails have to reach an
    // absent player.
    realm.pass(seasonOf(realm.game).end - realm.game.now() + HOUR);
    return mailboxOf(hero.player).mails.filter(({ title }) => title.startsWith('竞技场'));
  };
  expect(letters()).toHaveLength(2);
  expect(info(hero.logIn())).toMatchObject({ id: 1, star: 0, seasonAllCount: 0 });

  // One win is no place among the paid ones, neither before the end nor in the letters.
  fellWave(begin(hero).player);
  // The mailbox keeps the two earlier letters; this season adds one, without a second for a place
  // in the ranking.
  expect(letters()).toHaveLength(3);
});

test('who has fought this season may be met as a double, with his own health and looks', () => {
  const realm = testRealm();
  const [other, hero] = [realm.play({ lv: 90 }), realm.play({ lv: 80 })];
  setProperties(other.player, { [PropertyType.avatorWeaponId]: 13 });
  // One fight this season is what makes him eligible as a double; being logged out doesn't rule
  // him out.
  standingOf(other.logOut().player).seasonAllCount = 1;
  const matches = Array.from({ length: 40 });
  // Stops at the first double, and each match replaces the one before, so the entrance below meets
  // that very double. Matching is free, so forty tries don't run into the daily limit.
  expect(
    matches.some(() => !hero.ask(arena.CS2611_ArenaMatchSchema).last(arena.SC2611_ArenaMatchSchema)?.robot),
  ).toBe(true);
  const [rival] = runOf(enterCopy(hero, ARENA_MAP).player)!.monsters;
  const { commonData } = rival.describe().monsterData!;
  expect(commonData).toMatchObject({ name: other.player.common.name, lv: 90 });
  expect(commonData!.propertyInfo).toContainEqual(
    expect.objectContaining({ type: PropertyType.avatorWeaponId, value: 13 }),
  );
  expect(rival.hp).toBe(propertyOf(other.player, PropertyType.maxHp));
});

// Days run from 1 for Monday to 7 for Sunday, followed by hour, minute and second. Both ends
// belong to the closed span: 7,23,0,0 closes at exactly eleven as a start and as an end, while a
// start one second later doesn't yet.
test.each([
  ['7,23,0,0;7,23,30,0', true],
  ['1,0,0,0;7,23,0,0', true],
  ['7,23,0,1;7,23,30,0', false],
  ['7,22,0,0;1,1,0,0', false],
  ['', false],
])('on a Sunday at eleven at night, "%s" is closed: %s', (limitTime, isClosed) => {
  // Months count from 0, so this is 4 January 2026, a Sunday, in local time.
  expect(isClosedAt(limitTime, new Date(2026, 0, 4, 23).getTime())).toBe(isClosed);
});
