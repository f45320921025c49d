/*
 * Plays the activities found out in the field: treasure maps, exchanges, the healer, the forbidden
 * ground, the bubble map, prestige and the rankings. Each test opens a fresh realm, sends a
 * client's requests and moves the realm's clock by hand, so waits of seconds or days pass at once.
 * Some steps, such as going to a spot or setting an amount, are done directly on the server's
 * objects to reach the rule under test sooner. Expected tips are compared by number.
 */
import { expect, test } from 'vitest';
import * as base from '#proto/base';
import { SC2402_BubblePointTraceSchema } from '#proto/bubblepoint';
import * as cangbaotu from '#proto/cangbaotu';
import { CS157_SwitchMapFreeSchema, CS45_NpcAddHpSchema } from '#proto/common';
import { CS406_NpcExchangeSchema, SC405_NpcExchangeOpenSchema } from '#proto/npc';
import { PropertyType } from '#proto/property';
import * as rank from '#proto/rank';
import {
  CS2360_GetShenWeiInfoSchema,
  CS2361_ShenWeiLvUpSchema,
  SC2360_GetShenWeiInfoSchema,
} from '#proto/shenbing';
import { ActivityIds } from '../../../src/core/ActivityIds';
import { TIP_LEAVE_FIRST } from '../../../src/core/commonWords';
import type { Place } from '../../../src/core/helpers/tiles';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { isAtTeleport } from '../../../src/core/tables/TbTeleport';
import { DAY, MINUTE } from '../../../src/core/timeUnits';
import { BUBBLE_MAP, chambers, FIRE_GROUND, FIRE_SEED, people } from '../../content/fieldPlay';
import { maps } from '../../content/maps';
import { propertyOf, setAmounts, setProperties } from '../amounts';
import { fighterOf, type PlayerFighter } from '../combat/PlayerFighter';
import { strike } from '../combat/strike';
import { enterCopy, fellAll } from '../copies/testRuns';
import { inventoryOf } from '../items/Inventory';
import { seedDraws } from '../rules/draws';
import { mailboxOf } from '../rules/post';
import { runningSection } from '../rules/schedules';
import { tileOf } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';
import { type TestClient, testRealm } from '../testRealm';

const COMMON = 'I0600001';
const SUPREME = 'I0600003';
/**
 * Shows the player his scene. The tests call it after a login or a return, before they go on with
 * the next step.
 */
const arrive = ({ player }: TestClient) => sceneOf(player).show(player);

/** Opens a map, and stands on its spot. */
function seek(hero: TestClient, openType: number) {
  hero.ask(cangbaotu.CS3002_OpenCangBaoTuSchema, { openType });
  arrive(hero);
  // The answer names the map and the tile of the spot, and the hero is put there directly instead
  // of walking.
  const { mapId, point } = hero.last(cangbaotu.SC3002_OpenCangBaoTuSchema)!;
  sceneOf(hero.player).switchMap(hero.player, mapId, point);
}

function dig(hero: TestClient) {
  // The dig takes five seconds, and a request that comes sooner is turned down.
  hero.realm.pass(5000);
  return hero.ask(cangbaotu.CS3003_ReadEndCangBaoTuToSchema);
}

test('a map is spent by its dig alone: at the spot, after five seconds, once', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 40 });
  // Fixes the draws, so that the spot is the same on each run.
  seedDraws(realm.game, 1);
  // Two purchases are asked for, but one map is all he gets.
  hero.ask(cangbaotu.CS3001_BuyCangBaoTuSchema).ask(cangbaotu.CS3001_BuyCangBaoTuSchema);
  expect(hero.count(COMMON)).toBe(1);

  seek(hero, 1);
  const spot = hero.last(cangbaotu.SC3002_OpenCangBaoTuSchema);
  // The same tip answers both mistakes: here he is at the spot too early, and below he has waited
  // long enough but stands on another map.
  expect(hero.ask(cangbaotu.CS3003_ReadEndCangBaoTuToSchema).tips).toEqual([21_201]);
  sceneOf(hero.player).switchMap(hero.player, maps[0].id);
  expect(dig(hero).tips).toEqual([21_201]);

  // Without the map he comes to the spot, and to nothing there.
  inventoryOf(hero.player).remove(COMMON, 1);
  // Opening works without the item, and so does the wait. It is the dig that finds no map to
  // spend, and it gives no answer.
  seek(hero, 1);
  expect(dig(hero).heard(cangbaotu.SC3003_ReadEndCangBaoTuToSchema)).toHaveLength(0);
  inventoryOf(hero.player).add({ id: COMMON });

  seek(hero, 1);
  // Opening again leads to the same spot and costs nothing. If each opening drew a new spot, one
  // could reopen the map until a near one came.
  expect([hero.last(cangbaotu.SC3002_OpenCangBaoTuSchema), hero.count(COMMON)]).toEqual([spot, 1]);
  expect(dig(hero).heard(cangbaotu.SC3003_ReadEndCangBaoTuToSchema)).toHaveLength(1);
  expect([hero.count(COMMON), hero.state.cangBaoTuUseCount]).toEqual([0, 1]);
  // The hunt ended with the dig that paid, so the same spot yields nothing more.
  expect(dig(hero).tips).toEqual([21_201]);
});

test('a map that has led to a gate, which takes whoever comes there to dig, leads elsewhere', () => {
  const hero = testRealm().play({ lv: 40, items: { [COMMON]: 1 } });
  const isAtGate = ({ mapId, point }: { mapId: string; point?: Place }) =>
    Object.values(rowsOf(sharedTables.tbTeleportData)).some(
      (gate) => gate.mapId === mapId && isAtTeleport(gate, point!),
    );
  seek(hero, 1);
  // Reaches the realm's own record through the name it is kept under. It is changed in place, so
  // the next opening finds the altered spot; the empty default is not needed, as a hunt has begun.
  const { hunt } = hero.player.keep<{ hunt?: { mapId: string; spot: Place } }>('treasureMap', () => ({}));
  const gate = Object.values(rowsOf(sharedTables.tbTeleportData)).find(({ mapId }) => mapId === hunt!.mapId)!;
  // Puts the spot on a gate of the same map, a place where he would be carried off before he could
  // dig.
  hunt!.spot = { x: gate.x, y: gate.y };
  seek(hero, 1);
  expect(isAtGate(hero.last(cangbaotu.SC3002_OpenCangBaoTuSchema)!)).toBe(false);
});

test('the supreme map needs no use, and opens a chamber once; who leaves that still gets a prize', () => {
  const hero = testRealm().play({ lv: 40, items: { [COMMON]: 1, [SUPREME]: 2 } });
  const [{ mapId }] = chambers;
  // With ten uses on record the common map is turned down, though he still holds one. The supreme
  // map below opens all the same.
  setAmounts(hero.player, { cangBaoTuUseCount: 10 });
  expect(hero.ask(cangbaotu.CS3002_OpenCangBaoTuSchema, { openType: 1 }).tips).toEqual([644]);
  // No dig has opened the chamber yet, so the attempt leaves him in the town.
  enterCopy(hero, mapId);
  expect(hero.player.common.mapId).toBe(maps[0].id);

  seek(hero, 3);
  // The answer to the dig names the chamber, and from now on he may enter it.
  expect(dig(hero).last(cangbaotu.SC3003_ReadEndCangBaoTuToSchema)?.param).toBe(mapId);
  enterCopy(hero, mapId);
  // Its guards live: the next map would cost him two prizes.
  expect(hero.ask(cangbaotu.CS3002_OpenCangBaoTuSchema, { openType: 3 }).tips).toEqual([TIP_LEAVE_FIRST]);
  fellAll(hero);
  // Felling the guards brings three prizes, which belong to the first supreme map.
  expect(hero.last(cangbaotu.SC3005_OpenCangBaoTuToGetSchema)?.itemNum).toHaveLength(3);

  // The second supreme map opens the chamber anew, and this time the guards are left alive.
  seek(hero, 3);
  enterCopy(dig(hero), mapId);
  const mails = mailboxOf(hero.player).mails.length;
  // A new login finds him still in the chamber, so being cut off does not count as leaving. Going
  // back does, and the prize then arrives as one mail.
  expect(hero.logOut().logIn().player.common.mapId).toBe(mapId);
  sceneOf(hero.player).goBack(hero.player);
  expect(mailboxOf(hero.player).mails).toHaveLength(mails + 1);
});

test('exchanges are counted by the day, and only when they are paid', () => {
  const hero = testRealm().play({ lv: 40, gold: 5, items: { I0200002: 20 } });
  // Returns how many exchanges the last answer says are left today.
  const exchange = (type: number) =>
    hero.ask(CS406_NpcExchangeSchema, { id: 1, type }).last(SC405_NpcExchangeOpenSchema)?.leftCount;
  // Five of the seven are paid. The first, of type 2, leaves 4; the second of that type changes
  // nothing; four of type 1 bring the count down to 0; and the last finds none left.
  expect([2, 2, 1, 1, 1, 1, 1].map(exchange)).toEqual([4, 4, 3, 2, 1, 0, 0]);
  // The five paid exchanges gave 6 seeds for 10 items together, so the two refused ones took
  // nothing.
  expect([hero.count(FIRE_SEED), hero.count('I0200002')]).toEqual([6, 10]);
});

test('the healer heals only beside him, for his fee', () => {
  const hero = testRealm().play({ lv: 30, bindMoney: 600 });
  const { player } = hero;
  const [town, fields] = maps;
  // A single point of health makes the healing plain to see.
  setProperties(player, { [PropertyType.nowHp]: 1 });
  sceneOf(player).switchMap(player, fields.id);
  // Out in the fields the healer is not beside him, so he gets a tip and keeps his money.
  expect(hero.ask(CS45_NpcAddHpSchema).tips).toEqual([21_205]);
  sceneOf(player).switchMap(player, town.id, tileOf(town.npcs.find(({ id }) => id === people.healer)!.at));
  // He asks twice but pays once: 600 less a fee of 500 leaves 100.
  hero.ask(CS45_NpcAddHpSchema).ask(CS45_NpcAddHpSchema);
  expect([propertyOf(player, PropertyType.nowHp), hero.state.bindMoney]).toEqual([
    propertyOf(player, PropertyType.maxHp),
    100,
  ]);
});

test('three fires open the forbidden ground until its lord is beaten', () => {
  const hero = testRealm().play({ lv: 50, items: { [FIRE_SEED]: 200 } });
  // Asks for the way to the ground and returns the map where he then is; a refusal shows as the
  // map he came from.
  const go = () => hero.ask(CS157_SwitchMapFreeSchema, { id: `to${FIRE_GROUND.mapId}` }).player.common.mapId;
  expect(go()).toBe(maps[0].id);
  // Many more requests than fires: whatever is asked beyond the third, the number stays at 3.
  for (let i = 0; i < 50; i++) hero.ask(base.CS2626_FireBossActiveSchema);
  expect(hero.ask(base.CS2625_FireBossInfoSchema).last(base.SC2625_FireBossInfoSchema)?.num).toBe(3);
  expect(go()).toBe(FIRE_GROUND.mapId);
  // Leaving while the lord lives does not close the ground, and he can come back without new
  // fires.
  sceneOf(hero.player).goBack(hero.player);
  arrive(hero);
  expect(go()).toBe(FIRE_GROUND.mapId);
  arrive(hero);
  // With the lord beaten, the same way out is followed by a refusal, and he stays in the town.
  fellAll(hero);
  sceneOf(hero.player).goBack(hero.player);
  arrive(hero);
  expect(go()).toBe(maps[0].id);
});

test('the bubble map gives prestige while its activity runs, summed from each login, and then leads out', () => {
  const realm = testRealm();
  // Moves the clock on in steps of five minutes until the activity runs; the bubble map gives
  // nothing outside its time.
  while (!runningSection(realm.game, ActivityIds.BUBBLE_POINT)) realm.pass(5 * MINUTE);
  const hero = realm.play({ lv: 40 });
  const soak = () => {
    // Twenty seconds are worth 4 prestige here, and the trace tells the sum since the login.
    realm.pass(20_000);
    return hero.last(SC2402_BubblePointTraceSchema)?.glory;
  };
  enterCopy(hero, BUBBLE_MAP);
  expect(soak()).toBe(4);
  // The sum begins again with the new login, so the trace shows 4 once more, not 8.
  arrive(hero.logOut().logIn());
  expect(soak()).toBe(4);
  // The prestige itself went on growing through both logins: 4 and 4 make 8.
  expect(hero.last(SC2360_GetShenWeiInfoSchema)?.exp).toBe(8);
  realm.pass(20 * MINUTE);
  // Clears what was heard before. Without this the last trace from the activity would still be
  // found, and the check for silence would fail.
  hero.forget();
  expect(soak()).toBeUndefined();
  expect(hero.player.common.mapId).toBe(maps[0].id);
});

test('a promotion needs prestige but spends none; midnight takes its share, not the title', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 70 }).command('@prestige 1200');
  const standing = () => hero.ask(CS2360_GetShenWeiInfoSchema).last(SC2360_GetShenWeiInfoSchema);
  // Two promotions go through on 1200 prestige and the third is refused. The amount stays at 1200,
  // so it is a threshold and not a price.
  hero.ask(CS2361_ShenWeiLvUpSchema).ask(CS2361_ShenWeiLvUpSchema);
  expect(hero.ask(CS2361_ShenWeiLvUpSchema).tips).toEqual([24_108]);
  expect(standing()).toMatchObject({ level: 2, exp: 1200 });
  hero.logOut();
  // A whole day crosses one midnight, which takes a hundredth: 1200 less 12 is 1188. The level
  // remains at 2, although he was away.
  realm.pass(DAY);
  hero.logIn();
  expect(standing()).toMatchObject({ level: 2, exp: 1188 });

  // Who has less of it fears him.
  const [mighty, meek] = [hero, realm.play({ lv: 70 })].map(({ player }) => fighterOf(player));
  const blow = (from: PlayerFighter, to: PlayerFighter) =>
    strike(from, [to], { skillId: '', amount: 100 })[0].amount;
  // The same blow of 100 becomes 104 against the one with less prestige. In the other direction it
  // stays at 100: the lesser one gains nothing, and his blow is not weakened.
  expect([blow(mighty, meek), blow(meek, mighty)]).toEqual([104, 100]);
});

test('a ranking names its first, who is worshipped once a day', () => {
  const realm = testRealm();
  const type = base.RankingTypeEnum.PLAYERLV;
  const [first, hero] = [realm.play({ lv: 400 }), realm.play({ lv: 399 })];
  // Returns the hero's money after the request, so that a reward shows as a difference.
  const worship = ({ player: { id } }: TestClient) =>
    hero.ask(rank.CS749_RankMoBaiAwardSchema, { type, id }).state.bindMoney;
  expect(hero.ask(rank.CS750_ShowRankingSchema, { type }).last(rank.SC750_ShowRankingSchema)).toMatchObject({
    index: 2,
    moBaiCount: 1,
    playerInfo: { id: first.player.id },
  });
  const before = hero.state.bindMoney;
  // He names himself, who is second, and gets no money. The count checked below is still 1, so the
  // mistake has not used up his worship for the day.
  expect(worship(hero)).toBe(before);
  // Whom he took for the first is it no more: he is told who is.
  expect(hero.last(rank.SC750_ShowRankingSchema)).toMatchObject({ type, moBaiCount: 1 });
  // Both differences are taken from the same starting sum. The first worship brings 5000, and the
  // second on the same day adds nothing to it.
  expect([first, first].map((one) => worship(one) - before)).toEqual([5000, 5000]);
});
