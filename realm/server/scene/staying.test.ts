/*
 * Checks what becomes of a character whose connection ends or whose page loads anew: how long his
 * body stays, what can happen to it meanwhile, and where he finds himself on his return. The tests
 * log clients out and in while the clock is moved by hand, mostly to just before and just after
 * STAY. `bodyOf` tells whether he still stands on a map, and it is undefined once he is gone. As
 * `logIn` starts by forgetting, what a client has heard or been tipped afterwards belongs to that
 * login.
 */
import { beforeEach, expect, test } from 'vitest';
import { CS157_SwitchMapFreeSchema, CS3_InitEyeShotSchema } from '#proto/common';
import {
  CS1055_YeWaiBossShowInfoSchema,
  SC1053_YeWaiBossBroadCastBossWuDiSchema,
  SC1055_YeWaiBossShowInfoSchema,
} from '#proto/copymap';
import { SC355_PlayerDeathSchema } from '#proto/skill';
import { CS715_StartYabiaoSchema } from '#proto/task';
import { SECOND } from '../../../src/core/timeUnits';
import { rareBosses } from '../../content/bosses';
import { fighterOf } from '../combat/PlayerFighter';
import { mayAttack } from '../combat/relations';
import { strike } from '../combat/strike';
import { hurtBoss } from '../combat/testBoss';
import { enterCopy, fellAll } from '../copies/testRuns';
import { dropsOn } from '../drops/Drops';
import { Cart } from '../game/yabiao/Cart';
import { escortOf } from '../game/yabiao/Escort';
import { mailboxOf } from '../rules/post';
import { type TestClient, type TestRealm, testRealm } from '../testRealm';
import { tileOf } from './places';
import { sceneOf } from './Scene';

const WILDS = '1002';
/** So long a character stays without a connection. */
const STAY = 20 * SECOND;
let realm: TestRealm;
beforeEach(() => void (realm = testRealm({ stoppedAt: new Date(2027, 0, 6, 9).getTime() })));

const arrive = (hero: TestClient) => hero.ask(CS3_InitEyeShotSchema);
const bodyOf = ({ player }: TestClient) => sceneOf(player).travellerOf(player);
/**
 * Puts him at the first group of monsters, away from the town, where a body stays behind when its
 * connection ends; from a safe place it would leave at once.
 */
function goWild(hero: TestClient) {
  const scene = sceneOf(hero.player);
  scene.switchMap(hero.player, WILDS, tileOf(scene.map(WILDS)!.facts.monsters[0].at));
  return arrive(hero);
}

/** At a boss that all share. */
const join = () => arrive(realm.play({ lv: 60 }).ask(CS157_SwitchMapFreeSchema, { id: rareBosses[0].id }));

test('who loses his connection at a shared boss keeps his damage and his place, but not for ever', () => {
  const [hero, rival] = [join(), join()];
  hurtBoss(hero.player, 500);
  hurtBoss(rival.player, 100);
  const { map, tile } = bodyOf(hero)!;
  // The rival asks, because the ranking must be readable while the hero is away.
  const damages = () =>
    rival
      .ask(CS1055_YeWaiBossShowInfoSchema)
      .last(SC1055_YeWaiBossShowInfoSchema)!
      .totalDamageRank.map(({ damage }) => damage);

  hero.logOut();
  realm.pass(STAY - 1);
  // The second time his first connection still stands: the realm has not noticed yet that it is dead.
  for (let i = 0; i < 2; i++) {
    // In the first round he returns after a logout, in the second without one. Both times he must
    // find the same map, tile and damage.
    hero.logIn();
    expect([bodyOf(hero)?.map === map, hero.player.common.point, damages()]).toMatchObject([
      true,
      tile,
      [500, 100],
    ]);
    expect(hero.heard(SC1053_YeWaiBossBroadCastBossWuDiSchema)).toHaveLength(1);
  }
  // The countdown of the earlier logout must have ended with his return: another whole STAY while
  // he is connected takes nothing from him.
  realm.pass(STAY);
  expect(damages()).toEqual([500, 100]);

  hero.logOut();
  realm.pass(STAY);
  // Now the full time has run out, so his 500 leave the ranking and the rival's 100 remain.
  expect(damages()).toEqual([100]);
  expect(hero.logIn().tips).toContain(20_104);
  expect(bodyOf(hero)!.map).not.toBe(map);
});

test('whose line is dead when the boss falls, noticed or not, learns by one letter, and finds no empty place', () => {
  const [away, unnoticed, present] = [join(), join(), join()];
  for (const { player } of [away, unnoticed]) hurtBoss(player, 500);
  away.logOut();
  realm.pass(1000);
  hurtBoss(present.player, 1e9);
  realm.pass(2000);
  arrive(present).logOut();
  // Gives the map and then one flag for each letter of this title, so that a second letter would
  // show as a further entry. The one who saw the boss fall has none, and is still on its map.
  const learnt = ({ player }: TestClient) => {
    const letters = mailboxOf(player).mails.filter(({ title }) => title === '首领奖励');
    return [player.common.mapId, ...letters.map(({ isReceive }) => isReceive)];
  };
  expect([away, unnoticed, present].map((hero) => learnt(arrive(hero.logIn())))).toEqual([
    ['1001', false],
    ['1001', true],
    [rareBosses[0].mapId],
  ]);
});

test('after a victory he comes back to the loot that he has not picked up, and to nothing else', () => {
  const hero = realm.play({ lv: 60 });
  enterCopy(hero, 'F400');
  const { map } = bodyOf(hero)!;
  fellAll(hero);
  hero.command('@drop I0100001').logOut();
  realm.pass(1000);
  // One drop still lies there, and that alone keeps the map for him; when the drops are removed
  // below, the next login leads to the town.
  expect(bodyOf(hero.logIn())?.map === map).toBe(true);
  for (const drop of dropsOn(map).all) dropsOn(map).remove(drop);
  expect(hero.logOut().logIn().player.common.mapId).toBe('1001');
});

test('closing the page saves nobody: he is struck down meanwhile, and comes back at the revive point', () => {
  const [hero, foe] = [1, 2].map(() => goWild(realm.play({ lv: 60 })));
  const { map } = bodyOf(hero)!;
  const [victim, killer] = [fighterOf(hero.player), fighterOf(foe.player)];
  hero.logOut();
  const boar = map.spawn('20001', bodyOf(hero)!.tile);
  // The boar is given its foe directly, so the test does not depend on whether it notices him.
  boar.foe = victim;
  realm.pass(5000);
  expect([victim.hp < victim.maxHp, boar.foe === victim]).toEqual([true, true]);
  map.remove(boar);

  // Nor does loading it anew, until his client has its map; it could show none of that but his buffs.
  hero.logIn();
  // Puts him in the state of a page that is still loading: his body is there, but he is not ready
  // and has seen nothing.
  bodyOf(hero)!.isReady = false;
  bodyOf(hero)!.seen.clear();
  hero.forget();
  strike(killer, [victim], { skillId: '', amount: 10 });
  expect([mayAttack(map.spawn('20001', bodyOf(hero)!.tile), victim), hero.order]).toEqual([true, [353, 392]]);

  hero.logOut();
  strike(killer, [victim], { skillId: '', amount: 1e9 });
  // He is dead, yet his body lies on the map. The login then revives him at the spawn point
  // instead of telling him of his death.
  expect([victim.isDead, bodyOf(hero)?.map]).toEqual([true, map]);
  hero.forget();
  expect(hero.logIn().heard(SC355_PlayerDeathSchema)).toEqual([]);
  expect([victim.isDead, hero.tips, bodyOf(hero)!.tile]).toEqual([false, [13_009], tileOf(map.facts.spawn)]);
});

test('neither a long absence nor a page that loads spares the fallen what a revival brings with it', () => {
  const revivals: boolean[] = [];
  realm = testRealm({
    features: [{ revived: (_player, isWhereHeFell) => void revivals.push(isWhereHeFell) }],
  });
  const hero = goWild(realm.play({ lv: 60 }));
  const start = tileOf(bodyOf(hero)!.map.facts.spawn);
  const fall = () => strike(fighterOf(hero.player), [fighterOf(hero.player)], { skillId: '', amount: 1e9 });
  // `revivals` is one growing list, so each comparison also proves that no revival was reported
  // twice.
  const outcome = () => [revivals, hero.player.common.death, bodyOf(hero)!.tile, hero.tips];
  fall();
  hero.logOut();
  realm.pass(STAY);
  // The end of his stay has revived him already, before he comes back.
  expect(hero.player.common.death).toBe(false);
  hero.logIn();
  expect(outcome()).toMatchObject([[false], false, start, [13_009]]);

  goWild(hero);
  hero.logOut().logIn();
  // This time he falls while the page loads, and the request in `arrive` brings the revival.
  bodyOf(hero)!.isReady = false;
  fall();
  arrive(hero);
  expect(outcome()).toMatchObject([[false, false], false, start, [13_009]]);
});

test('his cart stays and goes with him; from a safe place he leaves at once', () => {
  const hero = realm.play({ lv: 40 });
  const { map: town, tile } = bodyOf(hero)!;
  expect(town.isSafeAt(tile)).toBe(true);
  // No time passes here: in a safe place the body goes with the connection.
  expect(bodyOf(hero.logOut())).toBeUndefined();

  goWild(hero.logIn().ask(CS715_StartYabiaoSchema));
  const { map, tile: place } = bodyOf(hero)!;
  escortOf(hero.player).putCart(WILDS, place);
  const carts = () => [...map.sprites.values()].filter((sprite) => sprite instanceof Cart).length;
  const isThere = () => [!!bodyOf(hero), carts()];
  hero.logOut();
  realm.pass(STAY - 1);
  expect(isThere()).toEqual([true, 1]);
  // The last millisecond of STAY takes him and his cart together, and the login brings both back.
  realm.pass(1);
  expect(isThere()).toEqual([false, 0]);
  hero.logIn();
  expect(isThere()).toEqual([true, 1]);
});
