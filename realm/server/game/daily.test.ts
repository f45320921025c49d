/*
 * Tests the daily points with their chests and offices, the entries sold to nobles, and the world
 * boss from the opening of his section to the rewards. Test clients send the messages, deeds and
 * blows are dealt directly, and `pass` moves a clock that `realmAt` starts at a chosen minute
 * after midnight. The boss tests lean on that minute: he can be reached from 30, a fight still
 * going is settled by 45, and whoever is inside is out by 46. Replies, mails, goods and the
 * player's map show the result.
 */
import { expect, test } from 'vitest';
import {
  CS1096_BossZhuWeiBuffSchema,
  SC1003_HuodongIconOpenOrCloseSchema,
  SC1095_WorldbossDamageRankSchema,
  SC1096_BossZhuWeiBuffSchema,
} from '#proto/activity';
import { CS160_InCopyMapSchema, CS161_OutCopyMapSchema, CS3_InitEyeShotSchema } from '#proto/common';
import { CS723_HuoYueDuInfoSchema, CS724_HuoYueDuOptSchema, SC723_HuoYueDuInfoSchema } from '#proto/huoyuedu';
import { CS326_BuyGoodsSchema } from '#proto/item';
import { TaskStatusEnum } from '#proto/task';
import { ActivityIds } from '../../../src/core/ActivityIds';
import { contributions } from '../../../src/core/contributions';
import { midnightOf } from '../../../src/core/helpers/days';
import { giveModels } from '../../../src/core/testModels';
import { DAY, HOUR, MINUTE } from '../../../src/core/timeUnits';
import { HuoyueduTaskViewVo } from '../../../src/modules/daily/HuoyueduTaskViewVo';
import { HuoyueduOpt, HuoyueduTaskVo, useServerBuyCountType } from '../../../src/modules/daily/tables';
import { copyWithNoble } from '../../../src/modules/materialCopy/terms';
import { NobleModel } from '../../../src/modules/noble/NobleModel';
import { nobleTables } from '../../../src/modules/noble/tables';
import { shopTables } from '../../../src/modules/shop/tables';
import { Inspiration } from '../../../src/modules/worldBossAct/terms';
import { WORLD_BOSS_MAP } from '../../content/maps/places/worldBossAct';
import { strengthOf } from '../../content/tables/skills/strength';
import { bossesOf, hurtBoss } from '../combat/testBoss';
import { did } from '../rules/deeds';
import { mayEnter } from '../rules/entering';
import { mailboxOf } from '../rules/post';
import { residentsOf } from '../rules/residents';
import { rowsOf } from '../tables';
import { newFile } from '../testFile';
import { type TestClient, testRealm } from '../testRealm';

const { ACCEPTED, COMPLETED } = TaskStatusEnum;
const { RISE, CHEST, TASK } = HuoyueduOpt;
/**
 * Ids of tasks in the daily list, not positions: `BOUNTY` is 2 and stands at index 1.
 */
const [LOGIN, BOUNTY, MALL, WORLD_BOSS, GUILD_SHOP] = [1, 2, 3, 4, 30];

/**
 * Always asks first. Where a test calls `last` directly, it checks what the realm has sent
 * unasked.
 */
const info = (hero: TestClient) => hero.ask(CS723_HuoYueDuInfoSchema).last(SC723_HuoYueDuInfoSchema)!;
const taskOf = (hero: TestClient, id: number) => info(hero).taskList.find((task) => task.id === id);
const opt = (hero: TestClient, type: number, param = 0) => hero.ask(CS724_HuoYueDuOptSchema, { type, param });

test('deeds bring points; these open a chest once and raise the office, and midnight keeps only the sum', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 30 });
  // With nothing earned yet, the task, the chest and the rise are all refused, so the office stays
  // at 1.
  opt(opt(opt(hero, TASK, BOUNTY), CHEST, 20), RISE);
  expect(info(hero)).toMatchObject({ id: 1, dayHuoYueDu: 0, dayRewardMark: [] });

  const bounty = () =>
    hero.player.game.turn.run(() => did(hero.player, { kind: 'task', of: 'bounty', id: '' }));
  bounty();
  expect(hero.last(SC723_HuoYueDuInfoSchema)?.dayHuoYueDu).toBe(5);
  // With the one before, twelve bounties are reported, but the count stops at 10.
  for (let i = 0; i < 11; i++) bounty();
  expect(hero.last(SC723_HuoYueDuInfoSchema)?.taskList[1]).toMatchObject({
    status: COMPLETED,
    completedCount: 10,
  });
  // The bounty and the chest are each claimed twice; the count of 3 below is what all claims
  // together may bring.
  for (const id of [LOGIN, BOUNTY, BOUNTY]) opt(hero, TASK, id);
  opt(opt(hero, CHEST, 20), CHEST, 20);
  expect(hero.count('I0200002')).toBe(3);
  // Only the first of the two goes through: the office rises from 1 to 2, not to 3.
  opt(opt(hero, RISE), RISE);
  expect(info(hero)).toMatchObject({ id: 2, dayHuoYueDu: 60, dayRewardMark: [20] });

  realm.pass(DAY);
  // The sum still holds the 60 points of the day before, although the office has risen meanwhile.
  expect(hero.last(SC723_HuoYueDuInfoSchema)).toMatchObject({
    allHuoYueDu: 60,
    dayHuoYueDu: 0,
    dayRewardMark: [],
  });
  // The player is still online at midnight, so the login task of the new day is complete at once,
  // while the bounties start over.
  expect([taskOf(hero, LOGIN)?.status, taskOf(hero, BOUNTY)?.status]).toEqual([COMPLETED, ACCEPTED]);
});

test('a purchase counts for the task of its own shop', () => {
  const hero = testRealm().play({ lv: 80, familyMoney: 100_000 });
  // Any article of the guild shop will do; `familyMoney` above is there to pay for it.
  const [id] = Object.keys(rowsOf(shopTables.familyVos));
  hero.ask(CS326_BuyGoodsSchema, { id, count: 1 });
  expect([MALL, GUILD_SHOP].map((task) => taskOf(hero, task)?.status)).toEqual([ACCEPTED, COMPLETED]);
});

const enter = (hero: TestClient) => hero.ask(CS160_InCopyMapSchema, { mapId: WORLD_BOSS_MAP });
const isInside = ({ player }: TestClient) => player.common.mapId === WORLD_BOSS_MAP;
/** So many minutes after a midnight. */
const realmAt = (minutes: number) =>
  testRealm({ stoppedAt: midnightOf(new Date(2027, 0, 6).getTime()) + minutes * MINUTE });

test('the further entries that the list promises for a higher nobility are sold then', () => {
  const { player, realm } = testRealm().play({ lv: 45 });
  // An own property on the instance makes the client's model read the server's rows, so that
  // promise and sale are measured by one table.
  const noble = Object.defineProperty(new NobleModel(), 'NobleConfigObj', {
    value: rowsOf(nobleTables.NobleConfigObj),
  });
  giveModels({ noble, daily: { huodongVos: {} }, user: { data: player.data } });
  // The client's list asks these entries whether a dungeon is open; here the server's own entry
  // rule answers.
  contributions.dungeonsWithAllowance = Object.fromEntries(
    Object.entries(copyWithNoble).map(([id, of]) => [
      of,
      { name: String, isOpen: () => mayEnter(player, id) },
    ]),
  );
  const buyable = (mainType: number) => realm.game.named('dailyEntries', String(mainType))!(player).buyable;
  // Gathers the types for which the client's promise and the server's offer differ, so a failure
  // names them.
  const wrong = useServerBuyCountType.filter((mainType) => {
    // The round before has left a higher nobility behind.
    player.data.nobleLv = 0;
    const now = buyable(mainType);
    const task = new HuoyueduTaskViewVo(Object.assign(new HuoyueduTaskVo(), { taskMainType: mainType }));
    task.setCounts(0, 0);
    const [more, nobleLv] = task.countInfo;
    player.data.nobleLv = nobleLv;
    // If 2 can be bought now and the list promises 1 more, the server must sell exactly 3 at the
    // named nobility. A promise of nothing counts as wrong, too.
    return !more || buyable(mainType) !== now + more;
  });
  expect(wrong).toEqual([]);
});

test('the world boss can be reached only while his section runs', () => {
  // One minute before the section opens, so the first attempt comes too early and the same player
  // gets in a minute later.
  const realm = realmAt(29);
  const hero = realm.play({ lv: 200 });
  expect(enter(hero).tips).toEqual([430]);
  realm.pass(MINUTE);
  // The section is open by now; this one fails by his level.
  expect(enter(realm.play({ lv: 29 })).tips).toEqual([18]);
  expect(isInside(enter(hero))).toBe(true);
  // From minute 30 to 46: he is taken out without asking to leave.
  realm.pass(16 * MINUTE);
  expect(isInside(hero)).toBe(false);
});

test('who has struck a world boss is paid once, also when the realm stops meanwhile', () => {
  const file = newFile();
  // The first realm only lends its time. The shared file lets each later realm take up what the
  // one before has saved.
  const options = { file, stoppedAt: realmAt(31).game.now() };
  const hero = testRealm(options).play({ lv: 40 });
  enter(hero).ask(CS3_InitEyeShotSchema);
  hurtBoss(hero.player, 1000);
  // The boss still lives here, so the reward is still owed when the realm stops.
  hero.realm.game.stop();
  // The first restart has to pay the debt, the second must find it paid. Both begin at minute 31
  // again and then pass the end of the section.
  for (let i = 0; i < 2; i++) {
    const { game } = testRealm(options);
    game.clock.advance(HOUR);
    // Nobody logs in: the reward must reach the mailbox of an absent player.
    const { mails } = mailboxOf(game.character(hero.player.id)!);
    expect(mails.filter(({ title }) => title === '全民屠魔')).toHaveLength(1);
    game.stop();
  }
});

test('a world boss who outlasts his time pays whoever has struck him, and counts for that day', () => {
  const realm = realmAt(31);
  const [early, hero, onlooker] = Array.from({ length: 3 }, () => realm.play({ lv: 40 }));
  // All may leave, and the fight begins anew: what somebody has done in it is not forgotten.
  enter(early).ask(CS3_InitEyeShotSchema);
  hurtBoss(early.player, 1000);
  early.ask(CS161_OutCopyMapSchema);
  for (const one of [hero, onlooker]) enter(one).ask(CS3_InitEyeShotSchema);
  hurtBoss(hero.player, 1000);
  // He is offline when the section ends, so his share can only come by mail.
  early.logOut();
  // Minute 45: the fight is settled, but the players are still inside until the next minute.
  realm.pass(14 * MINUTE);
  expect(mailboxOf(early.logIn().player).mails.map(({ title }) => title)).toEqual(['全民屠魔']);
  expect(taskOf(early, WORLD_BOSS)?.status).toBe(COMPLETED);
  // A negative `buffAdd` marks the end of the fight, here by time as elsewhere by the boss's
  // death.
  expect(hero.last(SC1096_BossZhuWeiBuffSchema)?.buffAdd).toBeLessThan(0);
  const { rank } = hero.last(SC1095_WorldbossDamageRankSchema)!.myInfo!;
  // The realm's own people strike as well, so the rank isn't fixed. Rank 2, for example, reads
  // index 1 and expects 3 pieces; beyond rank 3 it is 1.
  expect([hero.count('I0200003'), onlooker.count('I0200003')]).toEqual([
    rank > 3 ? 1 : [5, 3, 2][rank - 1],
    0,
  ]);
  // Being there isn't enough: the onlooker has struck no blow and gets neither goods nor credit.
  expect([hero, onlooker].map((one) => taskOf(one, WORLD_BOSS)?.status)).toEqual([COMPLETED, ACCEPTED]);
  expect(isInside(hero)).toBe(true);
  realm.pass(MINUTE);
  expect(isInside(hero)).toBe(false);
});

test('inspiration is limited and adds to the damage; all who struck are ranked and rewarded, once', () => {
  const realm = realmAt(31);
  const [rich, poor] = [realm.play({ lv: 40, gold: 100 }), realm.play({ lv: 40 })];
  for (const hero of [rich, poor]) enter(hero).ask(CS3_InitEyeShotSchema);
  // Six requests, five of which count: 100 gold falls to 50, so each costs 10 and adds 0.1 to the
  // damage.
  for (let i = 0; i < 6; i++) rich.ask(CS1096_BossZhuWeiBuffSchema, { type: Inspiration.BY_GOLD });
  expect([rich.state.gold, rich.last(SC1096_BossZhuWeiBuffSchema)]).toMatchObject([
    50,
    { buffAdd: 0.5, state: '5,0' },
  ]);

  hurtBoss(poor.player, 10_000);
  // The same blow as the other's, but with the bonus of 0.5 it counts as 10,000 × 1.5 = 15,000.
  hurtBoss(rich.player, 10_000);
  realm.pass(1000);
  // Behind them stands who has come to help.
  const { list, myInfo } = poor.last(SC1095_WorldbossDamageRankSchema)!;
  expect(list.slice(0, 2)).toMatchObject([{ damage: 15_000 }, { damage: 10_000 }]);
  expect(myInfo?.rank).toBe(2);

  // This blow fells the boss and lifts the poorer player from second place to first, hence 5
  // pieces for him and 3 for the other.
  hurtBoss(poor.player, 1e6);
  expect([poor.count('I0200003'), rich.count('I0200003')]).toEqual([5, 3]);
  expect(rich.last(SC1096_BossZhuWeiBuffSchema)?.buffAdd).toBeLessThan(0);
  expect(taskOf(rich, WORLD_BOSS)?.status).toBe(COMPLETED);
  for (const hero of [rich, poor]) hero.ask(CS161_OutCopyMapSchema);
  // The section still runs, but with the boss fallen nobody gets in again.
  expect(isInside(enter(rich))).toBe(false);
});

test('each fights the world boss as one of his own level, whoever came first', () => {
  const realm = realmAt(31);
  // The weaker one enters first, so a boss fixed to the first comer's level would show in the
  // second one's figures.
  const heroes = [60, 181].map((lv) => enter(realm.play({ lv })).ask(CS3_InitEyeShotSchema));
  const [boss] = bossesOf(heroes[0].player);
  const own = heroes.map(({ player: { common } }) => strengthOf(common.lv, '', true));
  expect(heroes.map((hero) => boss.metBy(hero).atk)).toEqual(own.map(({ atk }) => atk));
  // Each deals as much as the boss of his own level has in life. The list converts both to one
  // scale, so they rank equal although the raw numbers differ.
  heroes.forEach((hero, i) => hurtBoss(hero.player, Number(own[i].hp)));
  realm.pass(1000);
  const { list } = heroes[0].last(SC1095_WorldbossDamageRankSchema)!;
  expect(list.slice(0, 2).map(({ damage }) => damage)).toEqual([own[0].hp, own[0].hp].map(Number));
});

test('the realm’s own people fight the world boss, too, and leave his end to the players', () => {
  const realm = realmAt(31);
  const hero = realm.play({ lv: 40 });
  enter(hero).ask(CS3_InitEyeShotSchema);
  // Enough to stay ahead of the residents, who get a minute to strike.
  hurtBoss(hero.player, 60_000);
  realm.pass(MINUTE);
  const names = residentsOf(realm.game).map(({ common }) => common.name);
  const [first, ...others] = hero.last(SC1095_WorldbossDamageRankSchema)!.list;
  expect([first.name, others.length, others.every(({ name }) => names.includes(name))]).toEqual([
    hero.player.common.name,
    5,
    true,
  ]);
  const [boss] = bossesOf(hero.player);
  // So little life would be gone within the minute if the residents could kill. They still wound
  // him, but he lives and `buffAdd` stays at 0, as the fight goes on.
  boss.hp = 2000;
  realm.pass(MINUTE);
  expect([hero.last(SC1096_BossZhuWeiBuffSchema)?.buffAdd, boss.hp < 2000, boss.isDead]).toEqual([
    0,
    true,
    false,
  ]);
});

test('the button of a fallen boss stays away until his section ends, also for who comes later', () => {
  const realm = realmAt(31);
  const [hunter, sleeper] = [realm.play({ lv: 40 }), realm.play({ lv: 40 })];
  // The latest word on this button counts; it is `undefined` as long as none has come.
  const hasButton = (hero: TestClient) =>
    hero
      .heard(SC1003_HuodongIconOpenOrCloseSchema)
      .findLast(({ huodongId }) => huodongId === ActivityIds.WORLD_BOSS)?.isOpen;
  enter(hunter).ask(CS3_InitEyeShotSchema);
  hurtBoss(hunter.player, 1e6);
  // The sleeper has never entered, yet he is told as well.
  expect(hasButton(sleeper)).toBe(false);
  sleeper.logOut().logIn();
  expect(hasButton(sleeper)).toBe(false);
  // Minute 46, past the end of the section: the button comes back for both.
  realm.pass(15 * MINUTE);
  expect([hunter, sleeper].map(hasButton)).toEqual([true, true]);
});
