/*
 * Plays guild scenarios through a whole test realm: the guild boss, the fengmo layers, and calls
 * for help against field bosses. Heroes act mostly by sending client messages, and the tests then
 * read the messages, tips and state that come back. Each test builds a realm of its own and moves
 * its clock by hand, so waiting times can be checked exactly. The tests about help start from
 * callForHelp, which leaves Ann at a boss with an open request and Bob, of the same guild, still
 * elsewhere. Within a test the steps build on each other: damage, money and requests carry over
 * from one check to the next.
 */
import { expect, test } from 'vitest';
import { PkModeEnum, ResultTypeEnum } from '#proto/base';
import { CS161_OutCopyMapSchema, CS3_InitEyeShotSchema } from '#proto/common';
import {
  CS1055_YeWaiBossShowInfoSchema,
  SC1050_YeWaiBossSettlePanelSchema,
  SC1055_YeWaiBossShowInfoSchema,
  SC180_CopyInsideInfoSchema,
} from '#proto/copymap';
import * as family from '#proto/family';
import * as station from '#proto/poststation';
import { TIP_LEAVE_FIRST } from '../../../src/core/commonWords';
import { DAY, HOUR, MINUTE, SECOND } from '../../../src/core/timeUnits';
import { FamilyTip } from '../../../src/modules/family/terms';
import { FamilyActiveTip } from '../../../src/modules/familyActive/terms';
import { HelpJoin, HelpTip, PATIENCE, readLetter, readThanks } from '../../../src/modules/familyHelp/terms';
import { FRIEND_GROUP } from '../../../src/world/entity/spares';
import { MERIT } from '../../content/items';
import { FENGMO_MAP, GUILD_BOSS_MAP } from '../../content/maps/places/familyActive';
import { BossFight, fightsOf } from '../bosses/BossFight';
import { fieldRows, mapOf, useFirstChallenge } from '../bosses/bossStates';
import { Challenges } from '../bosses/Challenges';
import { fighterOf } from '../combat/PlayerFighter';
import { mayAttack } from '../combat/relations';
import { strike } from '../combat/strike';
import { hurtBoss } from '../combat/testBoss';
import { enterCopy, fellAll } from '../copies/testRuns';
import { guildOf } from '../rules/guilds';
import { mailboxOf } from '../rules/post';
import { residentsOf } from '../rules/residents';
import { groundDistance, tileOf } from '../scene/places';
import { STAY } from '../scene/SceneMap';
import { newFile } from '../testFile';
import { type TestClient, type TestRealm, testRealm } from '../testRealm';
import { earnedToday } from './familyHelp';
import { Comrade } from './familyHelp/Comrade';

const { SUCCESS, FAILURE } = ResultTypeEnum;
const { FAMILYHELPBOSSREWARD: LETTER, FAMILYHELPBOSSTHANKS: THANKS } = station.PostStationEnum;
/**
 * More than the bosses here have left, so one such blow ends the fight.
 */
const DEADLY = 1e9;
const [STONE, TOKEN, STAR_STONE] = ['I0200001', 'I1910001', 'I0200004'];

/**
 * Members made without a guild name share one guild, so two plain calls give two guild mates. The
 * gold of 1000 is the sum from which the inspire test counts down.
 */
const member = (realm: TestRealm, guild = '问剑山庄', lv = 75) =>
  realm.play({ lv, gold: 1000, bindMoney: 1e6 }).command(`@guild ${guild}`);
const leave = (hero: TestClient) => hero.ask(CS161_OutCopyMapSchema).ask(CS3_InitEyeShotSchema);

test('the guild boss keeps wounds and inspires for its section, and pays by both rankings', () => {
  const realm = testRealm();
  // Ann and the onlooker are in one guild, Bob is in a second, and the loner is in none.
  const [ann, bob, loner] = [member(realm), member(realm, '藏剑山庄'), realm.play({ lv: 75 })];
  const onlooker = member(realm);
  const rankings = (hero: TestClient) =>
    hero.ask(family.CS889_FamilyBossInfoSchema).last(family.SC889_FamilyBossInfoSchema)!;
  const inspire = (type: number) => ann.ask(family.CS891_FamilyBossInspireSchema, { type });
  // A refused entry leaves the hero where he was, so the map he is on afterwards tells whether he
  // was let in.
  const isIn = (hero: TestClient) => enterCopy(hero, GUILD_BOSS_MAP).player.common.mapId === GUILD_BOSS_MAP;
  expect(isIn(ann)).toBe(false);
  // Before the boss opens, inspiring is refused as well and costs nothing.
  expect(inspire(1).state.gold).toBe(1000);
  realm.pass(9 * HOUR);
  expect([isIn(loner), isIn(ann)]).toEqual([false, true]);

  for (const type of [0, 0, 0, 0, 0]) inspire(type);
  // Five times fill type 0. After that a sixth is refused, and types 2 and -1 get the same answer.
  for (const type of [0, 2, -1]) expect(inspire(type).tips).toEqual([FamilyActiveTip.FULLY_INSPIRED]);
  for (const type of [1, 1, 1, 1, 1]) inspire(type);
  expect(inspire(1).tips).toEqual([FamilyActiveTip.FULLY_INSPIRED]);
  // All the inspiring together has cost 75 gold.
  expect(ann.state.gold).toBe(925);
  // These 400,000 stand in the ranking below as 800,000, doubled after her ten inspirations.
  hurtBoss(ann.player, 400_000);
  leave(ann).logOut();

  isIn(bob);
  // Ann's inspirations do not reach Bob, who belongs to the other guild: his own counts are 0 and
  // his guild's list is empty.
  expect(bob.last(family.SC890_FamilyBossInspireCountSchema)).toMatchObject({
    myBuffCount: [{ value: 0 }, { value: 0 }],
    buffCount: [],
  });
  const stones = bob.count(STONE);
  expect(rankings(onlooker).isBossDeath).toBe(false);
  hurtBoss(bob.player, DEADLY);
  // The onlooker's own question was answered with false just before, so this true has come
  // unasked, with the boss's death.
  expect(onlooker.logOut().last(family.SC889_FamilyBossInfoSchema)?.isBossDeath).toBe(true);
  // Bob stays second although his blow is nominally far larger than 800,000: only what the boss
  // had left counts for him.
  expect(rankings(bob)).toMatchObject({
    isBossDeath: true,
    myPlayerRank: { rank: 2 },
    allFamilyRank: [{ name: '问剑山庄', damage: 800_000 }, { name: '藏剑山庄' }],
  });
  expect([bob.count(STONE) - stones, bob.count(TOKEN), guildOf(ann.player)?.funds]).toEqual([3, 3, 1000]);
  // Once the boss is dead, who has left cannot enter again.
  expect(isIn(leave(bob))).toBe(false);

  bob.logOut();
  loner.logOut();
  realm.pass(DAY);
  // A day later the boss lives again, and the rankings as well as the inspirations start empty.
  expect(rankings(ann.logIn())).toMatchObject({ isBossDeath: false, allPlayerRank: [] });
  isIn(ann);
  expect(ann.last(family.SC890_FamilyBossInspireCountSchema)?.buffCount).toEqual([]);
});

test('who has hurt a guild boss that gets away has his share, also when the realm stops meanwhile', () => {
  const file = newFile();
  // The realms of this test share one file, so each later one starts from what the one before has
  // saved.
  const realm = testRealm({ file });
  const ann = member(realm);
  realm.pass(9 * HOUR);
  enterCopy(ann, GUILD_BOSS_MAP);
  hurtBoss(ann.player, 1000);
  // The realm stops while the fight is still on, so the share has to be paid by a realm started
  // afterwards.
  realm.game.stop();

  // The second time nothing is owed any more.
  for (let i = 0; i < 2; i++) {
    const { game } = testRealm({ file });
    game.clock.advance(HOUR);
    // One mail after the first round, and still one after the second: the share is not paid twice.
    expect(mailboxOf(game.character(ann.player.id)!).mails).toHaveLength(1);
    game.stop();
  }
});

test('fengmo goes layer by layer, as far as the guild and the level allow', () => {
  const realm = testRealm();
  const hero = member(realm, '问剑山庄', 35);
  // Gives undefined when he is not let in, which is how the limits are checked below.
  const layer = () => enterCopy(hero, FENGMO_MAP).last(SC180_CopyInsideInfoSchema)?.extraParam;
  const result = () => hero.last(family.SC899_FamilyFengMoChallengeResultSchema)?.result;
  expect(layer()).toBe('1');
  // He fells nothing until the time is over, which counts as a failure and pays nothing. The loop
  // below therefore begins with layer 1 again.
  realm.pass(94_000);
  expect([result(), hero.state.familyMoney]).toEqual([FAILURE, 0]);
  for (const expected of ['1', '2']) {
    expect(layer()).toBe(expected);
    fellAll(hero);
    expect(result()).toBe(SUCCESS);
  }
  // Layers 1 and 2 have paid 55 together. The third is closed to him at level 35 and opens once he
  // is 90.
  expect([hero.state.familyMoney, layer()]).toEqual([55, undefined]);

  hero.command('@level 90');
  for (const expected of ['3', '4', '5']) {
    expect(layer()).toBe(expected);
    fellAll(hero);
  }
  // After the fifth layer even level 90 does not help, so here the other limit holds.
  expect(layer()).toBeUndefined();
  // Without a name the command takes him out of his guild. A call for help then fails on the guild
  // before anything else is looked at.
  expect(leave(hero).command('@guild').ask(family.CS945_FamilyHelpRequestHelpSchema).tips).toEqual([
    FamilyTip.NO_FAMILY,
  ]);
  expect(layer()).toBeUndefined();
});

/**
 * Ann first asks where she fights no boss and is refused, then travels and asks again. Bob learns
 * of it without asking, wherever he is. The tests in which a comrade has to come name a guild that
 * has residents.
 */
function callForHelp(guild?: string) {
  const realm = testRealm();
  const [row] = fieldRows();
  const [ann, bob] = [member(realm, guild), member(realm, guild)];
  // Enters the fight directly instead of by a client message, but within a turn of the realm.
  const travel = (hero: TestClient) => {
    realm.game.turn.run(() => BossFight.join(hero.player, row));
    return hero.ask(CS3_InitEyeShotSchema);
  };
  // Whoever joins, the request named is Ann's. Joining does not move him; travel has to follow.
  const join = (hero: TestClient) =>
    hero.ask(family.CS946_FamilyHelpJoinOrOutHelpSchema, {
      join: HelpJoin.JOIN,
      requestPlayerId: ann.player.id,
    });
  expect(ann.ask(family.CS945_FamilyHelpRequestHelpSchema).tips).toEqual([HelpTip.NO_BOSS]);
  travel(ann).ask(family.CS945_FamilyHelpRequestHelpSchema);
  expect(bob.last(family.SC947_UpdateFamilyHelpInfoSchema)?.addInfo).toMatchObject({
    playerId: ann.player.id,
    bossId: row.id,
  });
  return { realm, row, ann, bob, travel, join };
}

const helpInfo = (hero: TestClient) =>
  hero.ask(family.CS941_GetFamilyHelpInfoSchema).last(family.SC941_GetFamilyHelpInfoSchema)!;

test('a help earns up to the daily maximum, and is thanked and claimed once', () => {
  const { realm, row, ann, bob, travel, join } = callForHelp();
  expect(join(ann).tips).toEqual([HelpTip.OWN_REQUEST]);
  expect(join(member(realm, '藏剑山庄')).tips).toEqual([HelpTip.REQUEST_GONE]);
  // Level 30 is too low for the boss's map, so demandEntry turns him away.
  expect(join(member(realm, '问剑山庄', 30)).last(family.SC946_FamilyHelpJoinOrOutHelpSchema)?.result).toBe(
    FAILURE,
  );
  // Not from another boss: the reward of his own fight would be gone.
  const busy = member(realm);
  realm.game.turn.run(() => BossFight.join(busy.player, fieldRows()[1]));
  expect(join(busy).tips).toEqual([TIP_LEAVE_FIRST]);
  // This member accepts and comes but does not strike, so he is missing from the thanks below.
  travel(join(member(realm)));
  // With 280 earned before, the kill can bring Bob only the 20 that are left up to 300.
  earnedToday(bob.player).value = 280;
  hurtBoss(travel(join(bob)).player, DEADLY);
  expect(bob.last(SC1050_YeWaiBossSettlePanelSchema)?.name).toBe(ann.player.common.name);
  // The client chooses its result window by whom it helps at that moment.
  expect(bob.order.filter((id) => id === 947 || id === 1050)).toEqual([1050, 947]);
  expect([bob.state.familyMoney, helpInfo(bob)]).toMatchObject([
    20,
    { helpList: [], helpValue: 300, helperHelpPlayerId: '' },
  ]);

  const [owed] = ann.last(station.SC944_UpdatePostStationSchema)!.datas[0].datas;
  // Who has only stood by is not among the helpers.
  expect(readThanks(owed.store)).toMatchObject({ bossId: row.id, helpers: [{ id: bob.player.id, lv: 75 }] });
  // param is the text chosen for a thanks. A letter is claimed without one, so 0 will do.
  const act = (hero: TestClient, id: string, postStationType: number, param = 0) =>
    hero
      .ask(family.CS943_FamilyHelpGetRewardSchema, { id, postStationType, param })
      .last(family.SC943_FamilyHelpGetRewardSchema)?.result;
  // Bob is away while Ann thanks him, so his letter has to wait until he logs in.
  bob.logOut();
  // In order: the right id with the wrong kind, a text that is not offered, a valid thanks, and
  // the same once more, when the record is already gone.
  const tries = [
    [LETTER, 0],
    [THANKS, 38],
    [THANKS, 19_141],
    [THANKS, 19_141],
  ];
  expect(tries.map(([kind, textId]) => act(ann, owed.id, kind, textId))).toEqual([
    FAILURE,
    FAILURE,
    SUCCESS,
    FAILURE,
  ]);

  bob.logIn().ask(station.CS942_GetPostStationInfoSchema, { requestEnums: [LETTER, THANKS] });
  const held = bob.count(STAR_STONE);
  // Letters are listed before thanks, so data[0] holds them.
  const [letter] = bob.last(station.SC942_GetPostStationInfoSchema)!.data[0].datas;
  expect(readLetter(letter.store)).toMatchObject({
    sender: { name: ann.player.common.name },
    textId: 19_141,
  });
  // The items are worked out from left to right, so the count comes after both claims: the second
  // has added nothing.
  expect([act(bob, letter.id, LETTER), act(bob, letter.id, LETTER), bob.count(STAR_STONE) - held]).toEqual([
    SUCCESS,
    FAILURE,
    1,
  ]);
});

test("a call that no player answers brings one of the realm's own guild members", () => {
  const { realm, ann } = callForHelp('青云门');
  const [{ boss, map }] = fightsOf(realm.game);
  // A comrade's blows are entered for Ann, so her entry grows also when she stands still.
  const taken = () => boss!.ledger.get(ann.player) ?? 0;
  // Just long enough for the first look whether nobody helps.
  realm.pass(15 * SECOND);
  expect(ann.tips).toEqual([HelpTip.HELPER_COMES]);
  // He helps who fights.
  realm.pass(MINUTE / 2);
  expect(taken()).toBe(0);
  // A single point puts Ann into the boss's ledger, which helpsAgainst demands. What goes beyond
  // that 1 is the comrade's work.
  hurtBoss(ann.player, 1);
  realm.pass(MINUTE / 2);
  expect(taken()).toBeGreaterThan(1);
  // Who falls is followed by another.
  const comrades = () => [...map.sprites.values()].filter((one) => one instanceof Comrade);
  const [first] = comrades();
  const levels = residentsOf(realm.game)
    .filter(({ common }) => common.familyId === ann.player.common.familyId)
    .map(({ common }) => common.lv);
  // With nobody in comrades yet, the level alone decides, so the strongest resident comes first.
  // The guild needs several, or nobody else could follow him.
  expect([first.resident.common.lv, levels.length > 2]).toEqual([Math.max(...levels), true]);
  expect([mayAttack(fighterOf(ann.player), first), first.describe().playerData?.commonData?.group]).toEqual([
    false,
    FRIEND_GROUP,
  ]);
  strike(boss!, [first], { skillId: '', amount: DEADLY });
  // Looks come every 15 seconds, so 16 contain at least one. The fallen comrade has struck and is
  // sorted last, so another resident takes his place, and his body is removed.
  realm.pass(16 * SECOND);
  expect(comrades().map(({ isDead, resident }) => [isDead, resident === first.resident])).toEqual([
    [false, false],
  ]);
  leave(ann).logOut();
  // By now Ann's request has ended, and its comrade has been taken off the map with it.
  realm.pass(STAY + MINUTE);
  expect(comrades()).toEqual([]);
});

test('who has accepted a call and goes elsewhere is followed by another', () => {
  const { realm, ann, bob, join } = callForHelp('青云门');
  // Bob accepts but does not travel. His acceptance alone holds comrades back.
  join(bob);
  // Two looks pass, at 15 and 30 seconds, without a comrade. Bob then leaves, and the look at 45
  // seconds brings one.
  realm.pass(30 * SECOND);
  // Bob's joining gave Ann the same tip as a comrade's coming, so it has to be cleared first.
  ann.forget();
  bob.ask(family.CS946_FamilyHelpJoinOrOutHelpSchema, { join: HelpJoin.LEAVE });
  realm.pass(15 * SECOND);
  expect(ann.tips).toEqual([HelpTip.HELPER_COMES]);
});

test('whoever takes part in a help hurts none of the others, and what a helper has done outlasts his help', () => {
  const { realm, row, ann, bob, travel, join } = callForHelp();
  travel(join(bob));
  const [{ boss, map }] = fightsOf(realm.game);
  const eve = travel(member(realm, '藏剑山庄'));
  // In this mode they could hurt each other, so only the truce can explain who is spared.
  for (const { player } of [ann, bob, eve]) player.data.attackMode = PkModeEnum.NOLIMIT;
  boss!.busyUntil = Infinity;
  const hurts = (one: TestClient, other: TestClient) =>
    mayAttack(fighterOf(one.player), fighterOf(other.player));
  // The truce binds those who take part in the help; between them and Eve, of another guild, it
  // changes nothing.
  expect([hurts(ann, bob), hurts(bob, ann), hurts(bob, eve), hurts(eve, ann)]).toEqual([
    false,
    false,
    true,
    true,
  ]);

  hurtBoss(ann.player, 100);
  hurtBoss(bob.player, 300);
  const ofAnn = () =>
    ann
      .ask(CS1055_YeWaiBossShowInfoSchema)
      .last(SC1055_YeWaiBossShowInfoSchema)!
      .totalDamageRank.map(({ damage }) => damage);
  // One entry, not two: Bob's 300 are added to Ann's 100.
  expect(ofAnn()).toEqual([400]);
  bob.forget();
  bob.ask(family.CS946_FamilyHelpJoinOrOutHelpSchema, { join: HelpJoin.LEAVE });
  // He has a challenge of his own, and stays.
  expect([bob.tips, map.players.includes(bob.player), ofAnn()]).toEqual([[HelpTip.ON_HIS_OWN], true, [400]]);
  // Leaving the map and accepting anew changes nothing in the sum: 400 and 50 make 450, also after
  // he has gone.
  travel(join(leave(bob)));
  hurtBoss(bob.player, 50);
  leave(bob);
  expect([ofAnn(), mapOf(row)]).toEqual([[450], ann.player.common.mapId]);
  // Leaving the map has ended his help, so he must join again before the 30 count for Ann, which
  // makes 480.
  travel(join(bob));
  hurtBoss(bob.player, 30);
  bob.logOut();
  realm.pass(STAY);
  expect(ofAnn()).toEqual([480]);
});

test('a helper is set down out of the reach of the boss, wherever it fights', () => {
  const { realm, bob, travel, join } = callForHelp();
  const [{ boss, map }] = fightsOf(realm.game);
  boss!.busyUntil = Infinity;
  const { x, y } = tileOf(map.facts.spawn);
  // Three places for the boss: where it stands, ten tiles from the spawn point, and on that point
  // itself. Leaving ends Bob's help, so he joins anew for each.
  const distances = [boss!.tile, { x, y: y - 10 }, { x, y }].map((tile) => {
    boss!.stand(tile);
    const distance = groundDistance(fighterOf(travel(join(bob)).player).sprite, boss!);
    leave(bob);
    return distance;
  });
  expect(Math.min(...distances)).toBeGreaterThan(340);
});

test("a boss that dies of a helper's poison without the asker is nobody's, and earns him his merit", () => {
  const { ann, bob, travel, join } = callForHelp();
  travel(join(bob));
  leave(ann);
  // hurtBoss does not ask mayAttack, which forbids Bob to attack while Ann is away. So it can play
  // the part of poison that goes on working.
  hurtBoss(bob.player, DEADLY);
  expect([bob.last(SC1050_YeWaiBossSettlePanelSchema)?.name, bob.count(MERIT)]).toEqual(['', 2]);
});

test('helpers wait for an asker who has left, for a while', () => {
  const { realm, ann, bob, travel, join } = callForHelp();
  travel(join(bob));
  const [{ boss }] = fightsOf(realm.game);
  // What Bob was last told about Ann's presence, and whether he may attack the boss.
  const state = () => [
    bob.last(family.SC948_UpdateRequestHelpPlayerMapInfoSchema)?.inRequestHelpMap,
    mayAttack(fighterOf(bob.player), boss!),
  ];
  const eve = travel(member(realm, '藏剑山庄'));
  boss!.busyUntil = Infinity;
  leave(ann);
  // In whichever mode he is.
  expect([state(), bob.tips]).toEqual([[0, false], [HelpTip.ASKER_AWAY]]);
  bob.player.data.attackMode = PkModeEnum.NOLIMIT;
  expect(state()).toEqual([0, false]);
  // Against strangers he defends himself.
  expect(mayAttack(fighterOf(bob.player), fighterOf(eve.player))).toBe(true);
  leave(eve);
  travel(ann);
  // Ann came back before her time was up. That more than PATIENCE passes now without harm shows
  // that the timer was cancelled.
  realm.pass(PATIENCE + MINUTE);
  expect(state()).toEqual([1, true]);
  // Bob's going ends only his own help; Ann's request stays open for others.
  expect(helpInfo(leave(bob))).toMatchObject({ helpList: [{}], helperHelpPlayerId: '' });
  leave(ann);
  // Her second absence gets the full time again: the request still stands one millisecond before
  // the end of it.
  realm.pass(PATIENCE - 1);
  expect(helpInfo(bob).helpList).toHaveLength(1);
  realm.pass(1);
  expect(helpInfo(bob).helpList).toEqual([]);
});

test.each<[string, (helper: TestClient, asker: TestClient) => void]>([
  [
    'is called off',
    (helper) => helper.ask(family.CS946_FamilyHelpJoinOrOutHelpSchema, { join: HelpJoin.LEAVE }),
  ],
  ['ends with its asker', (_, asker) => asker.logOut().realm.pass(STAY)],
])('whose help %s fights on only with a challenge of his own', (_, end) => {
  const { row, ann, bob, travel, join, realm } = callForHelp();
  const eve = member(realm);
  useFirstChallenge(bob.player, row.id);
  // Uses up Bob's challenges until none can be taken. Eve keeps hers, and that is the one
  // difference between the two.
  while (new Challenges(bob.player, row.type).take());
  travel(join(bob));
  travel(join(eve));
  end(bob, ann);
  end(eve, ann);
  // Bob is taken off the boss's map when his help ends, while Eve may stay and fight on.
  expect([bob, eve].map(({ player }) => player.common.mapId === mapOf(row))).toEqual([false, true]);
});

test.each<[string, (asker: TestClient) => void]>([
  ['stays away', (asker) => asker.logOut().realm.pass(STAY)],
  ['leaves the guild', (asker) => asker.command('@guild')],
])('a request ends when its asker %s', (_, go) => {
  const { ann, bob, join } = callForHelp();
  // Bob accepts without travelling: the end of a request must reach a helper wherever he is.
  join(bob);
  go(ann);
  // One message tells both: the request is gone, and Bob helps nobody any more.
  expect(bob.last(family.SC947_UpdateFamilyHelpInfoSchema)).toMatchObject({
    delInfo: { playerId: ann.player.id },
    helperHelpPlayerId: '',
  });
});
