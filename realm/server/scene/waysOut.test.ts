/*
 * Checks on which maps scrolls and transfers work, and that the realm decides this as the client's
 * own `allowsReturn` and `isDungeon` do. One hero is put on a map of each kind and tries every way
 * in turn; the tips, his map and the scrolls left in his bag tell what happened.
 */
import { expect, test } from 'vitest';
import { CS157_SwitchMapFreeSchema, CS160_InCopyMapSchema } from '#proto/common';
import { CS46_UseHuiChengFuSchema, CS47_UseRandomFuSchema } from '#proto/map';
import { TIP_LEAVE_FIRST } from '../../../src/core/commonWords';
import { SECOND } from '../../../src/core/timeUnits';
import { TOWN as TO_TOWN } from '../../../src/modules/arena/terms';
import { allowsReturn, isDungeon } from '../../../src/world/scene/mapKinds';
import { rareBosses } from '../../content/bosses';
import { maps } from '../../content/maps';
import { testRealm } from '../testRealm';
import { mapRow } from './mapRow';
import { tileOf, tilesBetween } from './places';
import { sceneOf } from './Scene';

const [TOWN, WILDS, CAVE] = maps.map(({ id }) => id);
/** One of each kind, beside the town. */
const samples = new Map(maps.slice(1).map(({ id, config }) => [config?.copyType, id]));
const HOME_SCROLL = 'I0100003';
const RANDOM_SCROLL = 'I0100002';
const [{ id: TO_A_BOSS }] = rareBosses;

test('no scroll, and no transfer but the one to the town, leads out of where the client says that one must leave first', () => {
  const hero = testRealm().play({ lv: 200, items: { [HOME_SCROLL]: 999 } });
  const scene = sceneOf(hero.player);
  const ways = (mapId: string) => {
    hero.realm.pass(2 * SECOND);
    scene.switchMap(hero.player, mapId);
    // Taken before the scroll is used, since that may carry him to another map with another row.
    const row = mapRow(hero.player);
    const held = hero.count(HOME_SCROLL);
    const isRefused = hero.ask(CS46_UseHuiChengFuSchema).tips.includes(TIP_LEAVE_FIRST);
    // Counts as a return only if he is in the town and a scroll has been spent.
    const hasReturned = hero.player.common.mapId === TOWN && hero.count(HOME_SCROLL) < held;
    // Back to the map in question, because the scroll may just have taken him out of it.
    scene.switchMap(hero.player, mapId);
    const isShutIn = hero.ask(CS157_SwitchMapFreeSchema, { id: TO_A_BOSS }).tips.includes(TIP_LEAVE_FIRST);
    // A map that is offered with a count-down is no other way out.
    hero.ask(CS160_InCopyMapSchema, { mapId: CAVE });
    if (isShutIn) expect(hero.player.common.mapId).toBe(mapId);
    hero.ask(CS157_SwitchMapFreeSchema, { id: TO_TOWN });
    expect(isDungeon(mapRow(hero.player)), mapId).toBe(false);
    return { mapId, isRefused, hasReturned, isShutIn, shown: [allowsReturn(row), isDungeon(row)] };
  };
  const all = [WILDS, ...samples.values()].map(ways);
  // A scroll must either be refused or work; equal flags would mean both or neither.
  expect(all.filter(({ isRefused, hasReturned }) => isRefused === hasReturned)).toEqual([]);
  expect(
    all.filter(({ hasReturned, isShutIn, shown }) => `${[hasReturned, isShutIn]}` !== `${shown}`),
  ).toEqual([]);
  // Holds one known answer firm, in case both sides were wrong in the same way.
  expect(all.find(({ mapId }) => mapId === WILDS)?.shown).toEqual([true, false]);
});

test('the scroll to a random place leads elsewhere, and is kept where there is only one place', () => {
  const hero = testRealm().play({ lv: 200, items: { [RANDOM_SCROLL]: 99 } });
  const uses = (mapId: string) => {
    hero.realm.pass(2 * SECOND);
    sceneOf(hero.player).switchMap(hero.player, mapId);
    const held = hero.count(RANDOM_SCROLL);
    const { tips } = hero.ask(CS47_UseRandomFuSchema);
    return [tips.includes(TIP_LEAVE_FIRST), held - hero.count(RANDOM_SCROLL)];
  };
  // The place is drawn anew each time, so a single use could be far from the spawn by luck.
  for (let i = 0; i < 20; i++) {
    expect(uses(WILDS)).toEqual([false, 1]);
    const [{ x, y }, { facts }] = [hero.player.common.point!, sceneOf(hero.player).map(WILDS)!];
    expect(tilesBetween({ x, y }, tileOf(facts.spawn))).toBeGreaterThan(10);
  }
  const dungeons = [...samples].flatMap(([copyType, id]) => (copyType ? [id] : []));
  // 'true,0' means refused with no scroll spent.
  expect(dungeons.filter((id) => `${uses(id)}` !== 'true,0')).toEqual([]);
});
