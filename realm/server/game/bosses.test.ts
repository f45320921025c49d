/*
 * Plays boss fights from the request to enter to the reward, first in personal and welfare lairs,
 * then in those that players share. Small helpers enter, report the arrival, deal damage and
 * leave, so that a test reads as a sequence of deeds. The realm's clock moves only when a test
 * passes time, which makes revivals, shields and returning counts exact. Results are read from the
 * messages last sent to each player and from his gold, bag and map.
 */
import { describe, expect, test } from 'vitest';
import {
  CS3_InitEyeShotSchema,
  CS157_SwitchMapFreeSchema,
  CS160_InCopyMapSchema,
  CS161_OutCopyMapSchema,
} from '#proto/common';
import * as copymap from '#proto/copymap';
import { CS723_HuoYueDuInfoSchema, SC723_HuoYueDuInfoSchema } from '#proto/huoyuedu';
import { CS326_BuyGoodsSchema } from '#proto/item';
import * as monster from '#proto/monster';
import { CS359_PlayerRebirthSchema } from '#proto/skill';
import { TIP_LEAVE_FIRST } from '../../../src/core/commonWords';
import { DAY, HOUR, MINUTE, SECOND } from '../../../src/core/timeUnits';
import { abyssKind, rareKind } from '../../../src/modules/battleBoss/terms';
import { HuoYueDuTaskMainEnum } from '../../../src/modules/daily/tables';
import {
  abyssBosses,
  type Boss,
  bossItems,
  personalBosses,
  rareBosses,
  TICKETLESS,
  welfareBosses,
  worldTypes,
} from '../../content/bosses';
import { fightsOf } from '../bosses/BossFight';
import { personalRows } from '../bosses/bossStates';
import { Monster } from '../combat/Monster';
import { fighterOf } from '../combat/PlayerFighter';
import { mayAttack } from '../combat/relations';
import { strike } from '../combat/strike';
import { hurtBoss } from '../combat/testBoss';
import { sceneOf } from '../scene/Scene';
import { type TestClient, testRealm } from '../testRealm';

const DEADLY = 1e9;
const [TUSK, MERIT] = ['I2110015', 'I1510001'];

/**
 * Follows each change of map in these tests, before any blow is dealt there.
 */
const arrive = (hero: TestClient) => hero.ask(CS3_InitEyeShotSchema);
const leave = (hero: TestClient) => arrive(hero.ask(CS161_OutCopyMapSchema));
/**
 * The player strikes himself, so he dies without the boss having to act.
 */
const kill = ({ player }: TestClient) =>
  strike(fighterOf(player), [fighterOf(player)], { skillId: '', amount: DEADLY });

describe('alone', () => {
  function enter(hero: TestClient, { mapId }: Boss) {
    arrive(hero.ask(CS160_InCopyMapSchema, { mapId }));
    hero.realm.pass(1600);
  }
  // Enters, kills the boss with one blow and checks the reward against the table's row, in order
  // and amount. The boss's entry is read before leaving, because the requests to leave bring newer
  // messages.
  function win(hero: TestClient, boss: Boss) {
    enter(hero, boss);
    hurtBoss(hero.player, DEADLY);
    const { success, items } = hero.last(copymap.SC1040_GetPersonBossRewardSchema)!;
    expect(success).toBe(true);
    const { rewardStr } = personalRows().find(({ id }) => id === boss.mapId)!;
    expect(items.map(({ key, value }) => `${key},${value}`).join(';')).toBe(rewardStr);
    const entry = hero.last(copymap.SC1044_PersonBossInfoSchema)?.data.find(({ id }) => id === boss.mapId);
    leave(hero);
    // Gear is told by its key, which begins with E, or with an underscore and E.
    return { ...entry, hasGear: items.some(({ key }) => /^_?E/.test(key)) };
  }

  test('the first victory takes neither count nor ticket; the boss returns later, until the counts are spent', () => {
    const realm = testRealm();
    const boss = personalBosses[TICKETLESS];
    const hero = realm.play({ lv: boss.level, items: { [bossItems.ticket]: 3 } });
    const refusal = () => hero.ask(CS160_InCopyMapSchema, { mapId: boss.mapId }).tips;
    // The free first victory leaves 2 counts and all 3 tickets. The next two take one of each, so
    // at the end no count and one ticket remain.
    expect(win(hero, boss)).toMatchObject({ leftCount: 2, firstChallenge: 1, hasGear: true });
    // Right after the victory the refusal is for the dead boss. Later, with the boss back but no
    // counts left, another tip comes, although a ticket is still there.
    expect(refusal()).toEqual([21101]);
    for (const leftCount of [1, 0]) {
      realm.pass(10 * MINUTE);
      expect(win(hero, boss)).toMatchObject({ leftCount, hasGear: true });
    }
    realm.pass(10 * MINUTE);
    expect([refusal(), hero.count(bossItems.ticket)]).toEqual([[603], 1]);
    const records = hero
      .ask(monster.CS179_JiZhanBossDropRecordSchema)
      .last(monster.SC179_JiZhanBossDropRecordSchema);
    expect(records?.list[0]).toMatchObject({
      monsterTemplateId: boss.id,
      playerName: hero.player.common.name,
    });
  });

  test('the daily list counts only those that his level opens', () => {
    // Levels are taken from the first two bosses themselves: at the first one's level only its
    // count is offered, at the second one's twice as much.
    const [{ bossNum }] = personalRows();
    const leftAt = (lv: number) => {
      const { player, realm } = testRealm().play({ lv });
      return realm.game.named('dailyEntries', String(HuoYueDuTaskMainEnum.PERSIONBOSS))!(player).left;
    };
    expect(personalBosses.slice(0, 2).map(({ level }) => leftAt(level))).toEqual([bossNum, 2 * bossNum]);
  });

  test('a lost welfare boss costs neither gold nor count, nor does one who is not paid; the revival leads out', () => {
    const [boss] = welfareBosses;
    const hero = testRealm().play({ lv: boss.level, gold: 50 });
    // Adds up the completed counts of all the day's tasks, so a change in any of them shows.
    const deeds = () => {
      const list = hero.ask(CS723_HuoYueDuInfoSchema).last(SC723_HuoYueDuInfoSchema)!.taskList;
      return list.reduce((sum, { completedCount }) => sum + completedCount, 0);
    };
    const before = deeds();
    enter(hero, boss);
    kill(hero);
    expect(hero.last(copymap.SC1040_GetPersonBossRewardSchema)?.success).toBe(false);
    arrive(hero.ask(CS359_PlayerRebirthSchema));
    expect([hero.player.common.mapId === boss.mapId, hero.state.gold]).toEqual([false, 50]);
    enter(hero, boss);
    // The gold is lowered during the fight because the price is taken at the victory. It is 20, so
    // with 10 even a killed boss counts as a failure, and the 10 stay.
    hero.state.gold = 10;
    hurtBoss(hero.player, DEADLY);
    expect([hero.last(copymap.SC1040_GetPersonBossRewardSchema)?.success, hero.state.gold]).toEqual([
      false,
      10,
    ]);
    // Nor does the day's task count it.
    expect(deeds()).toBe(before);
    // He still stands in the lair of the unpaid fight and has to leave before he can enter again.
    // This victory takes 50 down to 30 and adds one deed.
    hero.state.gold = 50;
    expect(win(leave(hero), boss)).toMatchObject({ leftCount: 0 });
    expect([hero.state.gold, deeds()]).toEqual([30, before + 1]);
  });

  test('a lost connection leads back to the boss, but not to one that is dead', () => {
    const [boss] = welfareBosses;
    const hero = testRealm().play({ lv: boss.level, gold: 50 });
    enter(hero, boss);
    const map = sceneOf(hero.player).instanceOf(hero.player);
    hurtBoss(hero.player, 100);
    arrive(hero.logOut().logIn());
    // Compared by identity: he must return to the very same instance, with the fight he left, and
    // not to a fresh one.
    expect(sceneOf(hero.player).instanceOf(hero.player)).toBe(map);
    hurtBoss(hero.player, DEADLY);
    expect([hero.last(copymap.SC1040_GetPersonBossRewardSchema)?.success, hero.state.gold]).toEqual([
      true,
      30,
    ]);
    expect(hero.logOut().logIn().player.common.mapId).not.toBe(boss.mapId);
  });

  test('one request makes all the whole trades', () => {
    const hero = testRealm().play({ gold: 0, items: { [TUSK]: 7 } });
    const trade = () => hero.ask(copymap.CS1041_PersonBossRecycleSchema, { id: 5 });
    // The first request takes six of the seven tusks for 10 gold. The one left is too few for a
    // trade, so the second request changes nothing.
    expect([trade().count(TUSK), trade().count(TUSK), hero.state.gold]).toEqual([1, 1, 10]);
  });
});

describe('together', () => {
  const [rare] = rareBosses;
  const [abyss] = abyssBosses;
  const go = (hero: TestClient, { id }: Boss) => hero.ask(CS157_SwitchMapFreeSchema, { id });
  const info = (hero: TestClient, type: number = rareKind.type) =>
    hero.ask(copymap.CS1048_YeWaiBossInfoSchema, { type }).last(copymap.SC1048_YeWaiBossInfoSchema)!;
  const ranking = (hero: TestClient) =>
    hero.ask(copymap.CS1055_YeWaiBossShowInfoSchema).last(copymap.SC1055_YeWaiBossShowInfoSchema)!;
  const result = (hero: TestClient) => hero.last(copymap.SC1050_YeWaiBossSettlePanelSchema);

  test('a helper fights for the other, who owns the boss; followers hear of its death, and all are put out', () => {
    // The callback names `owner` and `helper` before they are declared, so it may only be called
    // once both have joined.
    const realm = testRealm({
      features: [{ helps: (player) => (player === helper.player ? owner.player : undefined) }],
    });
    const [owner, rival, quitter, fan] = [1, 2, 3, 4].map(() => realm.play({ lv: 60 }));
    const helper: TestClient = realm.play({ lv: 60 });
    fan.ask(copymap.CS3105_OptBossFollowListSchema, {
      optType: 1,
      bossFollowType: rareKind.follow,
      bossId: rare.id,
    });
    // The blows fall in this order: owner 100, rival 150, helper 80, quitter 900. The helper's
    // share goes to the owner, whose 180 then beats the rival's 150.
    [owner, rival, helper, quitter].forEach((hero, i) =>
      hurtBoss(arrive(go(hero, rare)).player, [100, 150, 80, 900][i]),
    );
    expect(info(fan).list[0]).toMatchObject({ playerCount: 4, firstChallenge: 0 });
    const [{ mapId }] = personalBosses;
    // From a shared lair no personal one can be entered directly; the refusal must also leave him
    // on his map.
    expect(quitter.ask(CS160_InCopyMapSchema, { mapId }).tips).toEqual([TIP_LEAVE_FIRST]);
    expect(quitter.player.common.mapId).toBe(rare.mapId);
    // Leaving takes his 900 out of the ranking. Otherwise he would own the boss, and the help
    // would decide nothing.
    leave(quitter);
    // The list of bosses stays away.
    expect(quitter.last(copymap.SC1070_CopyChallengeResultSchema)).toBeUndefined();
    expect(rival.last(copymap.SC1054_YeWaiBossBroadCastBelongerSchema)?.playerId).toBe(owner.player.id);
    expect(go(quitter, rare).tips).toEqual([597]);
    expect(ranking(owner)).toMatchObject({
      totalDamageRank: [
        { id: owner.player.id, damage: 180, rank: 0 },
        { id: rival.player.id, rank: 1 },
      ],
      helperDamageRank: [{ id: helper.player.id, damage: 80 }],
    });
    // Each player sees only his own helpers, and the rival has none.
    expect(ranking(rival).helperDamageRank).toEqual([]);

    hurtBoss(helper.player, DEADLY);
    // The helper deals the last blow, yet all three results name the owner. Owner and helper get
    // two merits, the rival one.
    expect([owner, rival, helper].map((hero) => [result(hero)?.name, hero.count(MERIT)])).toEqual(
      [2, 1, 2].map((merit) => [owner.player.common.name, merit]),
    );
    expect(
      fan.last(copymap.SC3107_UpdateBossFollowTipsSingleInfoSchema)?.worldBoss?.yeWaiBossData,
    ).toMatchObject([{ id: rare.id, time: realm.game.now() + 5 * MINUTE }]);
    // Both keep their 3 counts, but only the owner has his first victory recorded; helping does
    // not use it up.
    expect([owner, helper].map((hero) => [info(hero).leftCount, info(hero).list[0].firstChallenge])).toEqual([
      [3, 1],
      [3, 0],
    ]);
    realm.pass(20_000);
    // Once time has passed after the death, the fight is gone from the realm's list, so finished
    // fights do not pile up.
    expect(fightsOf(realm.game).size).toBe(0);
  });

  test('counts are spent, come back twice a day, and are credited when bought', () => {
    const realm = testRealm();
    const hero = realm.play({ lv: 100, gold: 500 });
    // The first victory is free and the other two are counted, which leaves none. The fights fall
    // at 0, 5 and 10 minutes, and the loop ends at 15.
    for (let i = 0; i < 3; i++) {
      hurtBoss(arrive(go(hero, abyss)).player, DEADLY);
      leave(hero);
      realm.pass(5 * MINUTE);
    }
    expect([go(hero, abyss).tips, info(hero, abyssKind.type).leftCount]).toEqual([[603], 0]);
    // Since the first of them that counted.
    realm.pass(2 * HOUR - 9 * MINUTE);
    // The clock now stands at 2 hours and 6 minutes: two hours past the second fight, but not yet
    // past the third, so just one count is back. The message came without a request.
    expect(hero.last(copymap.SC1048_YeWaiBossInfoSchema)).toMatchObject({
      leftCount: 1,
      isResetCountMax: false,
    });
    realm.pass(4 * HOUR);
    // It counts at once, whatever room the bag has.
    hero.state.packIndex = 0;
    hero.ask(CS326_BuyGoodsSchema, { id: `FASTBUY_${bossItems.abyss}`, count: 1 });
    // Both counts are back by now, and the bought one goes on top: 2 + 1 = 3. The item itself
    // never stays in the bag.
    expect(hero.last(copymap.SC1048_YeWaiBossInfoSchema)).toMatchObject({
      leftCount: 3,
      isResetCountMax: true,
    });
    expect(hero.count(bossItems.abyss)).toBe(0);
    // What he has paid for stays, however long he is away.
    realm.pass(3 * DAY);
    expect(info(hero, abyssKind.type).leftCount).toBe(3);
  });

  test('a reminder is set and taken back', () => {
    const hero = testRealm().play({ lv: 60 });
    const remind = (isClick: boolean) =>
      hero
        .ask(copymap.CS1049_YeWaiBossClickRemindSchema, { id: rare.id, isClick })
        .last(copymap.SC1049_YeWaiBossClickRemindSchema)?.remindList;
    // Setting the same reminder twice keeps a single entry, and taking it back empties the list.
    expect([true, true, false].map(remind)).toEqual([[rare.id], [rare.id], []]);
  });

  test('a boss that revives among players is shielded at first; standing up on the spot always costs gold', () => {
    const realm = testRealm();
    const [first, second] = [1, 2].map(() => realm.play({ lv: 60, gold: 25 }));
    hurtBoss(arrive(go(first, rare)).player, DEADLY);
    // His page has heard of it, and nobody waits for minutes in an empty lair.
    expect(second.last(copymap.SC1048_YeWaiBossInfoSchema)?.list[0].time).toBe(realm.game.now() + 5 * MINUTE);
    expect([go(second, rare).tips, second.player.common.mapId]).toEqual([[21_101], '1001']);
    // Entry opens before the boss is back, here one second ahead. He is therefore already inside
    // when it revives, which is what brings the shield.
    realm.pass(5 * MINUTE - 1000);
    arrive(go(second, rare));
    realm.pass(1000);
    // Evaluated anew at each call, so the same check gives false under the shield and true three
    // seconds later.
    const canHurt = () => mayAttack(fighterOf(second.player), [...fightsOf(realm.game)][0].boss!);
    expect([second.last(copymap.SC1053_YeWaiBossBroadCastBossWuDiSchema)?.isWuDi, canHurt()]).toEqual([
      true,
      false,
    ]);
    realm.pass(3 * SECOND);
    expect(canHurt()).toBe(true);
    kill(second);
    // Standing up on the spot takes 10 of his 25 gold.
    expect(second.ask(CS359_PlayerRebirthSchema, { type: 1 }).state.gold).toBe(15);
  });
});

test('the world page counts the living bosses of each map', () => {
  const realm = testRealm();
  const { bossType, bosses } = worldTypes[1];
  const hero = realm.play({ lv: 60 });
  const counts = () =>
    hero
      .ask(monster.CS178_JiZhanBossInfoSchema, { bossSubType: bossType })
      .last(monster.SC178_JiZhanBossInfoSchema)
      ?.info.map(({ count }) => count);
  expect(
    hero.ask(monster.CS187_GetYeWaiMapSubTypeSchema).last(monster.SC187_GetYeWaiMapSubTypeSchema)?.subType,
  ).toBe(bossType);
  // The map's sprites are of several kinds, so the first monster among them is picked out.
  const boss = [...sceneOf(realm.game).map(bosses[0].mapId)!.sprites.values()].find(
    (one) => one instanceof Monster,
  )!;
  // The boss strikes itself, so no player has to travel there. Its map drops from 2 living bosses
  // to 1 while the others keep theirs, and five minutes later it is back.
  strike(boss, [boss], { skillId: '', amount: DEADLY });
  expect(counts()).toEqual([1, 2, 2]);
  realm.pass(5 * MINUTE);
  expect(counts()).toEqual([2, 2, 2]);
});
