/*
 * Builds a realm around one emptied map for combat tests, and casts skills there by sending a
 * client's own message. The players and monsters a test adds are all placed from the same tile, so
 * its distances are plain tile offsets. A cast is sent for a player who has joined, and the last
 * answer is handed back for the test to check.
 */
import { vi } from 'vitest';
import { CS3_InitEyeShotSchema } from '#proto/common';
import * as skill from '#proto/skill';
import type { Place } from '../../../src/core/helpers/tiles';
import { MonsterTempVo } from '../../../src/world/scene/MonsterTempVo';
import { sceneTables } from '../../../src/world/scene/tables';
import { maps } from '../../content/maps';
import type { Feature } from '../feature';
import { Ground } from '../scene/Ground';
import { tileOf } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import { tableRows } from '../tables';
import { type Seed, type TestClient, testRealm } from '../testRealm';
import type { Fighter } from './Fighter';
import { type MonsterOptions } from './Monster';
import { fighterOf } from './PlayerFighter';

const wild = maps.find(({ id }) => id === '1002')!;
/** Where the boars live: a tile with free ground to both sides. */
export const FIELD = Array.from({ length: 900 }, (_, i) => {
  const { x, y } = tileOf(wild.monsters[0].at);
  // Index 34 gives the offsets -11 and -14: 34 % 30 - 15 and 1 - 15. The search goes row by row,
  // so the first fitting tile wins, not the nearest to the boars.
  return { x: x + (i % 30) - 15, y: y + Math.floor(i / 30) - 15 };
}).find(({ x, y }) =>
  Ground.of(wild).isWay([
    { x: x - 7, y },
    { x: x + 13, y },
  ]),
)!;
/**
 * An unknown name throws here; of several kinds with one name, the first counts.
 */
export const kindOf = (name: string) =>
  tableRows(sceneTables.monsterTemps.name, MonsterTempVo).find((kind) => kind.name === name)!.id;

/** For tests: an empty field, with players who know all their skills, and hunt every boss. Restore the mocks after it. */
export function field(feature: Feature = {}) {
  // Spread last, a test's own `hunts` replaces the default.
  const realm = testRealm({ features: [{ hunts: () => true, ...feature }] });
  const map = sceneOf(realm.game).map('1002')!;
  map.sprites.clear();
  // No critical blows, and middling rolls.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const join = ({ job = 1, ...seed }: Seed & { job?: number } = {}) => {
    const hero = realm.play(seed);
    hero.player.data.vocation = job;
    sceneOf(realm.game).send(hero.player, map, FIELD);
    return hero.command('@skills').ask(CS3_InitEyeShotSchema);
  };
  const spawn = (name: string, dx: number, dy = 0, options?: MonsterOptions) => {
    const tile = { x: FIELD.x + dx, y: FIELD.y + dy };
    // With a home radius of 0, its leash is measured from this very tile.
    const monster = map.spawn(kindOf(name), tile, 0, options);
    monster.stand(tile);
    for (const one of map.travellers) map.look(one);
    return monster;
  };
  return { realm, map, join, spawn };
}

/** Answers the realm's 351. */
export function use(hero: TestClient, skillId: string, target?: Fighter, aim?: Place) {
  const { id, sprite, map } = fighterOf(hero.player);
  // In map pixels: an aim goes before the target's place, and without either the caster points at
  // himself.
  const { x, y } = aim ?? target?.sprite ?? sprite;
  return hero
    .ask(skill.CS351_UseSkillSchema, {
      id,
      skillId,
      mapId: map.facts.id,
      realId: '0.5',
      currentPoint: { x: sprite.x, y: sprite.y },
      mousePoint: { x, y },
      chooseTargetId: target?.id,
      targetId: target ? [target.id] : [],
    })
    .last(skill.SC351_UseSkillSchema)!;
}
