// How a feature lays out a dungeon on one of the grounds that all dungeons share.
import { LINK_HOME } from '../bosses';
import { figureOf } from '../tables/figures';
import { strengthOf } from '../tables/skills/strength';
import { copySpots } from './layout/copyGrounds';
import type { MonsterGround, Npc } from './layout/MapLayout';
import type { SharedMap } from './Places';

export { copySpots };

/** An altar under the night sky, a floor of a tower, a lair in the rock, the court before a throne hall, a city's square. */
export type CopyGround = 'altar' | 'towerFloor' | 'lair' | 'palace' | 'citadel';

export interface CopyMap extends SharedMap {
  ground: CopyGround;
  /** One of `MAP_COPY_TYPE_…` in `GameEnum`. */
  copyType: number;
  /** That a player needs to enter. */
  level?: number;
}

/** Nobody flies or teleports out of it. Monsters with a `wave` wait until a run calls them. */
export function copyMap({ copyType, level, config, rules, ...map }: CopyMap): SharedMap {
  return {
    ...map,
    config: { copyType, canfly: 0, randomfly: 0, backcity: 0, autoMainTask: false, ...config },
    rules: { ...(level && { enterCheckFunc: 'checkLv', enterCheckParam: String(level) }), ...rules },
  };
}

/** The id of the guide on a map that has one: people's have 16 bits, and what can be gathered has the maps' own numbers. */
export const guideOf = (mapId: string) => 30_000 + Number(mapId);

/** Stands at the entrance of a dungeon's ground that has no run to leave. */
export function wayHome(mapId: string): Npc {
  const [x, y] = copySpots.entrance;
  const row = { title: '返回镇上', link: `link,${LINK_HOME}`, bubbling: [] };
  return { id: guideOf(mapId), name: '引路人', role: 'scout', at: [x + 140, y + 60], dir: 4, row };
}

/** Parts of the usual health and attack. */
const IN_A_CROWD = { hp: 0.6, atk: 0.2 };
const ALONE = { hp: 0.5, atk: 0.5 };
const LEAST_BOSS_SCALE = 1.4;

function weakened(kind: string, level: number, isBoss: boolean) {
  const { hp, atk } = strengthOf(level, figureOf(kind).model, isBoss);
  const part = isBoss ? ALONE : IN_A_CROWD;
  return { hp: String(Math.round(Number(hp) * part.hp)), atk: Math.round(atk * part.atk) };
}

/** Monsters that come at once, and so are each weaker than one of the open maps. */
export function crowd(id: string, kind: string, name: string, level: number): MonsterGround {
  const template = weakened(kind, level, false);
  return { id, kind, name, level, count: 8, at: copySpots.middle, radius: 0, template };
}

/** A boss that one player of its level can fell. It leaves no hoard: the result comes too soon to pick that up. */
export function loneBoss(id: string, kind: string, name: string, level: number): MonsterGround {
  const template = {
    ...weakened(kind, level, true),
    monsterScale: Math.max(figureOf(kind).size, LEAST_BOSS_SCALE),
  };
  return { id, kind: figureOf(kind).model, name, level, count: 1, at: copySpots.far, radius: 0, template };
}
