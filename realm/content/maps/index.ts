// What the maps are, for the tables and the game server. Nothing is painted here.
import { modulesIn } from '../building/modulesIn';
import { gridOf } from './grids';
import { layouts } from './layout/layouts';
import type { MapFacts } from './layout/MapLayout';
import { type Places, settle } from './Places';
import type { WalkGrid } from './WalkGrid';

export type { Gate, MapFacts, MonsterGround, Npc } from './layout/MapLayout';

const additions = await modulesIn<{ default: Places }>(new URL('./places/', import.meta.url));

export const maps: readonly MapFacts[] = settle(
  layouts,
  additions.map(({ exports }) => exports.default),
);

/** By the name of the ground, which several maps may share. */
const grids = new Map<string, WalkGrid>();

/** The walk grid of a map, made on first use. */
export function walkGrid(mapId: string): WalkGrid {
  const resource = maps.find((map) => map.id === mapId)?.resource;
  const layout = layouts.find((painted) => painted.resource === resource);
  if (!layout) throw new Error(`There is no map ${mapId}`);
  let grid = grids.get(layout.resource);
  if (!grid) grids.set(layout.resource, (grid = gridOf(layout)));
  return grid;
}

/** Whether one can stand on a map pixel. All places that can be walked on are joined, on foot or by jumps. */
export function isWalkable(mapId: string, x: number, y: number): boolean {
  return walkGrid(mapId).isWalkable(x, y);
}
