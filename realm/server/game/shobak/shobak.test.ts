/*
 * Plays whole sieges on a test realm whose clock moves only by pass, with clients that send the
 * same messages as real ones. Guilds, blows and direct changes of map are run inside
 * game.turn.run, and a client then asks for CS3_InitEyeShot to arrive on the new map. The results
 * are read from castleOf, from the tips and last messages of a client, and from the fighters on
 * the two siege maps. Many expected numbers depend on how many one-second ticks have passed, so a
 * changed pass can upset checks further down.
 */
import { expect, test } from 'vitest';
import { PkModeEnum } from '#proto/base';
import { CS157_SwitchMapFreeSchema, CS3_InitEyeShotSchema } from '#proto/common';
import * as sandcity from '#proto/sandcity';
import { CS552_CreateTeamSchema, CS557_InviteTeamSchema } from '#proto/team';
import { ActivityIds } from '../../../../src/core/ActivityIds';
import { GameEnum } from '../../../../src/core/GameEnum';
import { MINUTE } from '../../../../src/core/timeUnits';
import { FamilyPosition } from '../../../../src/modules/family/terms';
import {
  ShobakTip,
  SiegeReward,
  TRANSFER_ID_SHOBAK,
  TRANSFER_ID_SHOBAK_TREASURE,
} from '../../../../src/modules/shobak/terms';
import { TREASURY } from '../../../content/maps/places/shobak';
import { fighterOf } from '../../combat/PlayerFighter';
import { mayAttack } from '../../combat/relations';
import { strike } from '../../combat/strike';
import { minutesUntil } from '../../copies/testRuns';
import type { Player } from '../../Player';
import { countOf } from '../../rules/conditions';
import { foundGuild, guildsOf, joinGuild, membersOf } from '../../rules/guilds';
import { mailboxOf } from '../../rules/post';
import { sceneOf } from '../../scene/Scene';
import { STAY } from '../../scene/SceneMap';
import { newFile } from '../../testFile';
import { type TestClient, testRealm } from '../../testRealm';
import { castleOf, gain, isAtSiege } from '../shobak/castle';
import type { Combatant } from '../shobak/Combatant';
import { combatantsIn } from '../shobak/muster';

test('the guild alone in the palace takes it, is protected, and each side is rewarded once', () => {
  const realm = testRealm();
  const { game } = realm;
  const [red, blue, loner] = [1, 2, 3].map(() => realm.play({ lv: 90 }));
  const [reds, blues] = game.turn.run(() => [foundGuild(red.player, '赤'), foundGuild(blue.player, '蓝')]);
  const enter = (hero: TestClient) => hero.ask(CS157_SwitchMapFreeSchema, { id: TRANSFER_ID_SHOBAK });
  const storm = (hero: TestClient) => {
    enter(hero).ask(CS3_InitEyeShotSchema);
    game.turn.run(() => sceneOf(game).switchMap(hero.player, GameEnum.MAP_ID_SHOBAK_PALACE));
    hero.ask(CS3_InitEyeShotSchema);
    // Two ticks, so that contest has looked at the palace with him in it.
    realm.pass(2000);
  };
  expect(enter(red).tips).toEqual([ShobakTip.CLOSED]);
  for (const hero of [red, blue, loner]) hero.logOut();
  realm.pass(minutesUntil(game, ActivityIds.SIEGE) * MINUTE);
  for (const hero of [red, blue, loner]) hero.logIn();
  // He has no guild, and mayTransfer demands one even while the siege is open.
  expect(isAtSiege(enter(loner).player)).toBe(false);

  // Before a second guild the realm's own people go home.
  for (const hero of [red, blue]) enter(hero).ask(CS3_InitEyeShotSchema);
  // Blue already stands outside, but contest counts only who is in the palace, so red takes it and
  // is protected for a minute.
  storm(red);
  storm(blue);
  game.turn.run(() => strike(fighterOf(blue.player), [fighterOf(red.player)], { skillId: '', amount: 1e9 }));
  realm.pass(2000);
  // Blue is alone there now, yet red's minute still runs. The 20 points are for the kill alone:
  // the siege is some six ticks old, and standing pays only at each tenth.
  expect([castleOf(game).holderId, blue.player.state.sandCityScore]).toEqual([reds.id, 20]);
  realm.pass(MINUTE);
  expect(castleOf(game).holderId).toBe(blues.id);

  expect(red.player.data.attackMode).toBe(PkModeEnum.FAMILY);
  expect(isAtSiege(red.ask(CS157_SwitchMapFreeSchema, { id: '' }).player)).toBe(false);
  // Outside he would strike at everybody who isn't of his guild.
  expect(red.ask(CS3_InitEyeShotSchema).player.data.attackMode).toBe(PkModeEnum.PEACE);
  for (const hero of [red, blue, loner]) hero.logOut();
  realm.pass(60 * MINUTE);
  // He logged out on a siege map, and no section runs when he comes back, so arrived leads him
  // out.
  expect(isAtSiege(blue.logIn().ask(CS3_InitEyeShotSchema).player)).toBe(false);
  // Blue leads the guild that holds the castle, red has merely fought. The loner never arrived, so
  // he isn't among the besiegers and gets no entry.
  expect(castleOf(game).rewards).toEqual({
    [red.player.id]: SiegeReward.FIGHTERS,
    [blue.player.id]: SiegeReward.LORD,
  });
  red.logIn();
  const stones = countOf(red.player, 'I0200001');
  // A claim must name the very type noted for him and deletes the note, so at most one of these
  // three can pay.
  for (const type of [2, 3, 3]) red.ask(sandcity.CS695_SandCityRewardInfoSchema, { type });
  red.ask(sandcity.CS693_SandCityExchangeSchema, { id: 1 });
  expect(countOf(red.player, 'I0200001')).toBe(stones + 10);

  // What the lord has not claimed by the end of the next siege comes by mail.
  const letters = () =>
    [red, blue].map(
      ({ player }) => mailboxOf(player).mails.filter(({ title }) => title === '攻城战奖励').length,
    );
  red.logOut();
  realm.pass(minutesUntil(game, ActivityIds.SIEGE) * MINUTE);
  // Somebody has to come, or no siege begins and none is settled, and it is settle that posts what
  // was left unclaimed. Red has claimed his reward, so only blue gets a letter.
  enter(red.logIn()).ask(CS3_InitEyeShotSchema).logOut();
  realm.pass(61 * MINUTE);
  expect(letters()).toEqual([0, 1]);
});

test('a siege goes on after a restart; then only its winners may enter the treasury', () => {
  const file = newFile();
  const before = testRealm({ file });
  before.pass(minutesUntil(before.game, ActivityIds.SIEGE) * MINUTE);
  const [lord, other] = [1, 2].map(() => before.play({ lv: 90 }));
  before.game.turn.run(() => {
    foundGuild(lord.player, '赤');
    foundGuild(other.player, '蓝');
    sceneOf(before.game).switchMap(lord.player, GameEnum.MAP_ID_SHOBAK_PALACE);
    sceneOf(before.game).switchMap(other.player, GameEnum.MAP_ID_SHOBAK);
  });
  lord.ask(CS3_InitEyeShotSchema);
  // Twenty ticks on his feet make two points.
  before.pass(20_000);
  before.game.stop();

  const realm = testRealm({ file });
  // The new realm has player objects of its own, so both are looked up by id.
  const [back, outsider] = [lord, other].map(({ player }) => realm.playAs(player.id));
  expect(back.ask(CS3_InitEyeShotSchema).player.common.mapId).toBe(GameEnum.MAP_ID_SHOBAK_PALACE);
  realm.pass(10_000);
  // Two points come from the file and one from the ten ticks since. The count of ticks starts at 0
  // again after a restart, so fewer than ten would add nothing.
  expect(back.last(sandcity.SC692_SandCityActivityInfoSchema)).toMatchObject({
    familyName: '赤',
    totalScore: 3,
  });
  for (const hero of [back, outsider]) hero.logOut();
  realm.pass(60 * MINUTE);
  expect(castleOf(realm.game).rewards).toEqual({
    [lord.player.id]: SiegeReward.LORD,
    [other.player.id]: SiegeReward.FIGHTERS,
  });

  const reached = [back, outsider].map((hero) => {
    hero.logIn().ask(CS157_SwitchMapFreeSchema, { id: TRANSFER_ID_SHOBAK_TREASURE });
    return hero.player.common.mapId;
  });
  expect(reached).toEqual([TREASURY, '1001']);
  // Who holds the castle no longer has nothing to seek there.
  back.logOut();
  realm.pass(2 * STAY);
  // Set directly, so handOver doesn't run and sends nobody out: it has to be noticed when he comes
  // back.
  castleOf(realm.game).holderId = outsider.player.common.familyId;
  expect(back.logIn().player.common.mapId).toBe('1001');
  outsider.ask(CS157_SwitchMapFreeSchema, { id: TRANSFER_ID_SHOBAK_TREASURE }).ask(CS3_InitEyeShotSchema);
  expect(outsider.player.common.mapId).toBe(TREASURY);
  expect(outsider.command('@guild').player.common.mapId).toBe('1001');
});

test("who has fought well for one of the realm's own guilds stands beside its leader", () => {
  const realm = testRealm();
  const { game } = realm;
  const [best, next, idler] = [1, 2, 3].map(() => realm.play({ lv: 90 }));
  // Nobody has founded a guild here, so this is one of the realm's own, with a resident as its
  // leader.
  const [, guild] = guildsOf(game);
  game.turn.run(() => {
    for (const { player } of [best, next, idler]) joinGuild(player, guild);
  });
  realm.pass(minutesUntil(game, ActivityIds.SIEGE) * MINUTE);
  for (const hero of [best, next, idler]) {
    hero
      .logOut()
      .logIn()
      .ask(CS157_SwitchMapFreeSchema, { id: TRANSFER_ID_SHOBAK })
      .ask(CS3_InitEyeShotSchema);
  }
  game.turn.run(() => {
    castleOf(game).holderId = guild.id;
    // Exactly the 100 points that are just enough for an office. The lesser fighter gains first,
    // so that only the sorting by score can put the better one ahead.
    gain(next.player, 100);
    gain(best.player, 200);
  });
  // Offices go to characters who are logged out as well, since honourFighters finds them by the
  // ids of the besiegers.
  for (const hero of [next, idler]) hero.logOut();
  best.ask(CS157_SwitchMapFreeSchema, { id: '' });
  realm.pass(61 * MINUTE);
  // He has gone before its end.
  expect(best.tips).toEqual(expect.arrayContaining([ShobakTip.HONOURED, ShobakTip.OVER]));
  // The page of rewards may have been open all the while.
  expect(best.last(sandcity.SC694_SandCityRewardInfoSchema)?.type).toBe(SiegeReward.HOLDERS);
  const { playerData } = best.ask(sandcity.CS691_SandCityInfoSchema).last(sandcity.SC691_SandCityInfoSchema)!;
  expect(playerData.map(({ pos }) => pos)).toEqual([1, 2, 3, 4, 5]);
  // The leader comes first and is left out. Promotion goes from the highest score down, so best
  // stands before next.
  expect(playerData.slice(1, 3).map(({ name }) => name)).toEqual(
    [best, next].map(({ player }) => player.common.name),
  );
  expect(idler.player.common.familyOffice).toBe(FamilyPosition.NORMAL);
  best.ask(sandcity.CS695_SandCityRewardInfoSchema, { type: SiegeReward.HOLDERS });
  // A claim doesn't send the page anew, so he has to ask for it. The deleted entry then arrives as
  // NONE.
  best.ask(sandcity.CS694_SandCityRewardInfoSchema);
  expect(best.last(sandcity.SC694_SandCityRewardInfoSchema)).toMatchObject({
    type: SiegeReward.NONE,
    claimed: SiegeReward.HOLDERS,
  });
});

test("a guild that comes alone has the palace to win from the realm's own people, and to hold", () => {
  const realm = testRealm();
  const { game } = realm;
  realm.pass(minutesUntil(game, ActivityIds.SIEGE) * MINUTE);
  const [hero, rival] = [1, 2].map(() => realm.play({ lv: 90 }));
  // While nobody holds the castle, foesOf picks the most powerful of the realm's guilds other than
  // the hero's. The test counts on that being the first one here.
  const [holders, own] = guildsOf(game);
  // Who is in his team fights for nobody else.
  const distance = ({ common }: Player) => Math.abs(common.lv - hero.player.common.lv);
  // The same order as in ranksOf, by distance from the hero's level, to foretell who is sent to
  // the palace.
  const ranks = membersOf(game, holders).sort((a, b) => distance(a) - distance(b));
  const ally = ranks.find(({ data }) => !data.teamId)!;
  const next = ranks.find((one) => one !== ally)!;
  hero.ask(CS552_CreateTeamSchema).ask(CS557_InviteTeamSchema, { id: ally.id });
  const go = ({ player }: TestClient, mapId: string) =>
    game.turn.run(() => sceneOf(game).switchMap(player, mapId));
  game.turn.run(() => {
    joinGuild(hero.player, own);
    foundGuild(rival.player, '蓝');
  });
  const people = (guildId: string, mapId: string) =>
    combatantsIn(game, mapId).filter((one) => one.guildId === guildId && !one.isDead);

  go(hero, GameEnum.MAP_ID_SHOBAK);
  hero.ask(CS3_InitEyeShotSchema);
  const [[foe], [friend]] = [holders, own].map(({ id }) => people(id, GameEnum.MAP_ID_SHOBAK));
  const me = fighterOf(hero.player);
  expect([mayAttack(me, foe), mayAttack(foe, me), mayAttack(me, friend), mayAttack(friend, foe)]).toEqual([
    true,
    true,
    false,
    true,
  ]);

  go(hero, GameEnum.MAP_ID_SHOBAK_PALACE);
  hero.ask(CS3_InitEyeShotSchema);
  realm.pass(2000);
  // He isn't alone there: living defenders of another guild count as rivals in contest, so the
  // castle doesn't change hands.
  expect(castleOf(game).holderId).toBe(holders.id);
  const defenders = people(holders.id, GameEnum.MAP_ID_SHOBAK_PALACE);
  expect(ally.data.teamId).toBe(hero.player.data.teamId);
  // The next takes his place, and is in no other.
  expect(defenders).toHaveLength(3);
  const gate = people(holders.id, GameEnum.MAP_ID_SHOBAK);
  expect(gate.filter(({ id }) => defenders.some((one) => one.id === id))).toEqual([]);
  expect(defenders.map(({ id }) => id)).not.toContain(ally.id);
  // The higher his level, the stronger he is.
  const [lowest, , highest] = defenders.toSorted((a, b) => a.resident.common.lv - b.resident.common.lv);
  expect(highest.maxHp).toBeGreaterThan(lowest.maxHp);
  // Of those who are left for the gate one is far below the hero, the other far above him.
  expect(gate.map(({ template }) => template.lv).toSorted()).toEqual([77, 99]);
  // The level that he shows is his own, as in the rankings, however strong he is here.
  const showOwnLevels = (those: Combatant[]) =>
    expect(those.map((one) => one.describe().playerData?.commonData?.lv)).toEqual(
      those.map(({ resident }) => resident.common.lv),
    );
  showOwnLevels(defenders);
  expect([defenders[0].id, lowest.template.lv, highest.template.lv]).toEqual([next.id, 77, 99]);
  game.turn.run(() => strike(me, defenders, { skillId: '', amount: 1e9 }));
  // Each falls for the first time, so each brings the full 20, and no tenth tick has added a point
  // yet.
  expect(hero.state.sandCityScore).toBe(20 * defenders.length);
  realm.pass(2000);
  // The fallen need 15 seconds before they return, so two ticks later only the hero's guild stands
  // in the palace.
  expect(castleOf(game).holderId).toBe(own.id);
  me.sparedUntil = Infinity;
  realm.pass(MINUTE);
  const wave = () => people(holders.id, GameEnum.MAP_ID_SHOBAK_PALACE);
  const first = wave();
  expect(first).toHaveLength(defenders.length);
  game.turn.run(() => strike(me, first, { skillId: '', amount: 1e9 }));
  realm.pass(20_000);
  // Twenty seconds outlast the lull of 15. Each wave adds a tenth of the first's level: a man of
  // 77 comes next with 77 * 1.1, rounded to 85, and so with more health.
  expect(wave().map(({ maxHp }, i) => maxHp > first[i].maxHp)).toEqual(first.map(() => true));
  showOwnLevels(wave());

  // He has stood there for more than a minute: for as long his friends hold it, and for three minutes more.
  hero.ask(CS157_SwitchMapFreeSchema, { id: '' });
  // The watch begins at 180 seconds and has grown by about 80 while he stood there. Of some 260,
  // about 20 are left after four minutes, and the fifth uses them up.
  const held = Array.from({ length: 5 }, () => {
    realm.pass(MINUTE);
    return castleOf(game).holderId === own.id;
  });
  expect(held).toEqual([true, true, true, true, false]);
  const told = hero.tips.filter((tip) => tip === ShobakTip.IN_NEED || tip === ShobakTip.TAKEN);
  // Only the last two count, because he was also told TAKEN when his own guild won the palace.
  expect(told.slice(-2)).toEqual([ShobakTip.IN_NEED, ShobakTip.TAKEN]);
  me.sparedUntil = 0;

  // Who stays outside may lose it sooner with his friends.
  Object.assign(castleOf(game), { holderId: own.id, robCdTime: 0 });
  // The palace comes first: while his own guild holds it, foes storm it only with a player inside.
  // Those who have come stay when he goes out to the gate.
  for (const mapId of [GameEnum.MAP_ID_SHOBAK_PALACE, GameEnum.MAP_ID_SHOBAK]) {
    go(hero, mapId);
    hero.ask(CS3_InitEyeShotSchema);
  }
  const [storming, guards] = [holders, own].map(({ id }) => people(id, GameEnum.MAP_ID_SHOBAK_PALACE));
  // Between the realm's own people a blow has only a tenth of its force, but a tenth of 1e9 still
  // fells them.
  game.turn.run(() => strike(storming[0], guards, { skillId: '', amount: 1e9 }));
  realm.pass(2000);
  // No player is in the palace, but the hero on the other map makes his guild one that has come,
  // so the residents' fight counts. His friends rest for a minute and can't return in time.
  expect(castleOf(game).holderId).toBe(holders.id);

  // Whose comrade joins the hero's team goes on fighting where he is.
  const gateNow = people(holders.id, GameEnum.MAP_ID_SHOBAK);
  // This tears him from his guild's ranks and leaves a gap in the palace, which must not be filled
  // with somebody from the gate.
  storming[0].resident.data.teamId = hero.player.data.teamId;
  realm.pass(20_000);
  expect(gateNow.map(({ map }) => map.facts.id)).toEqual(gateNow.map(() => GameEnum.MAP_ID_SHOBAK));
  expect(people(holders.id, GameEnum.MAP_ID_SHOBAK)).toEqual(expect.arrayContaining(gateNow));

  go(rival, GameEnum.MAP_ID_SHOBAK);
  rival.ask(CS3_InitEyeShotSchema);
  const fields = [GameEnum.MAP_ID_SHOBAK, GameEnum.MAP_ID_SHOBAK_PALACE];
  // A second guild on the field makes callPeople muster without sides, which clears both maps on
  // his arrival, before another tick.
  expect(fields.flatMap((mapId) => combatantsIn(game, mapId))).toEqual([]);
});
