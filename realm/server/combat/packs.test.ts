/*
 * Puts monsters on a map, moves the realm's time on by hand and measures the ground distances
 * between them. Two tests set a group on one hero whose health is refilled before each step; the
 * third takes monsters that have been given no foe, on the maps of the content tables, and then
 * sends a player onto one of them. Mocks are restored after each test, so none reaches the next.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { maps } from '../../content/maps';
import { groundDistance } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import { testRealm } from '../testRealm';
import { Monster } from './Monster';
import { fighterOf } from './PlayerFighter';
import { FIELD, field } from './testField';

afterEach(() => vi.restoreAllMocks());

test('a crowd finds room around its foe, and none of it strikes less often', () => {
  const blows = new Map<string, number>();
  const { realm, join, spawn } = field({
    cast: ({ caster }) => void blows.set(caster.id, (blows.get(caster.id) ?? 0) + 1),
  });
  const hero = fighterOf(join({ lv: 60 }).player);
  // Open ground on all sides.
  const [dx, dy] = [-10, -21];
  hero.sprite.stand({ x: FIELD.x + dx, y: FIELD.y + dy });
  // It heeds nobody, and stands where the others would like to be.
  const idle = spawn('野猪', dx + 3, dy);
  const crowd = Array.from({ length: 9 }, () => spawn('野猪', dx + 7, dy));
  // The foe is set directly, so the test doesn't hang on the boars noticing him.
  for (const boar of crowd) boar.foe = hero;
  const pass = (ms: number) => {
    for (let at = 0; at < ms; at += 200) {
      // Full health before each step of 200 ms: nine attackers over 18 seconds must not wear him
      // down.
      hero.hp = hero.maxHp;
      realm.pass(200);
    }
  };
  pass(8000);
  const places = crowd.map(({ x, y }) => ({ x, y }));
  // Only the blows of the next ten seconds count; four of them are one every 2.5 seconds.
  blows.clear();
  pass(10_000);
  for (const [i, boar] of crowd.entries()) {
    expect(blows.get(boar.id)).toBeGreaterThanOrEqual(4);
    expect(groundDistance(boar, hero.sprite)).toBeGreaterThanOrEqual(75);
    for (const other of [idle, ...crowd.slice(i + 1)])
      expect(groundDistance(boar, other)).toBeGreaterThanOrEqual(45);
    // Who stands well does not walk.
    expect(boar).toMatchObject(places[i]);
  }
});

test('a throng that fills the ground around its foe has no two on one spot', () => {
  const { realm, join, spawn } = field();
  // Drops any mock still in place after `field`, before the throng is spawned.
  vi.restoreAllMocks();
  const hero = fighterOf(join({ lv: 60 }).player);
  hero.sprite.stand({ x: FIELD.x - 10, y: FIELD.y - 21 });
  const throng = Array.from({ length: 18 }, () => spawn('野猪', -3, -21));
  for (const boar of throng) boar.foe = hero;
  for (let at = 0; at < 5000; at += 200) {
    hero.hp = hero.maxHp;
    realm.pass(200);
  }
  // Each pair is measured once: 18 boars give 153 gaps.
  const gaps = throng.flatMap((one, i) => throng.slice(i + 1).map((other) => groundDistance(one, other)));
  expect(Math.min(...gaps)).toBeGreaterThan(25);
});

test('those who stroll keep apart, and make way for a player who stands in one of them', () => {
  const realm = testRealm();
  const { player } = realm.play();
  const { sprite } = fighterOf(player);
  for (const { id } of maps.filter(({ monsters }) => monsters.some(({ count }) => count > 1))) {
    const map = sceneOf(realm.game).map(id);
    if (!map) continue;
    const beasts = [...map.sprites.values()].filter((one) => one instanceof Monster);
    for (const [i, one] of beasts.entries())
      for (const other of beasts.slice(i + 1)) expect(groundDistance(one, other), id).toBeGreaterThan(30);
  }
  const field = sceneOf(realm.game).map('1002')!;
  const boar = [...field.sprites.values()].find((one) => one instanceof Monster)!;
  // He is sent to the boar's own tile, so a gap above 60 shows that they have parted.
  sceneOf(realm.game).send(player, field, boar.tile);
  realm.pass(2000);
  expect(groundDistance(boar, sprite)).toBeGreaterThan(60);
});
