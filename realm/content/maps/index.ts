// What the maps are, for the tables and the game server. Nothing is painted here.
import { thingsOf } from './ground/sow';
import { Terrain } from './ground/Terrain';
import { layouts } from './layout/layouts';
import type { MapFacts } from './layout/MapLayout';
import { Layers } from './ground/Layers';
import { WalkGrid } from './WalkGrid';

export type { Gate, MapFacts, MonsterGround, Npc } from './layout/MapLayout';

export const maps: readonly MapFacts[] = layouts;

const grids = new Map<string, WalkGrid>();

/** The walk grid of a map, made on first use. */
export function walkGrid(mapId: string): WalkGrid {
  let grid = grids.get(mapId);
  if (!grid) {
    const layout = layouts.find((map) => map.id === mapId);
    if (!layout) throw new Error(`There is no map ${mapId}`);
    const terrain = new Terrain(layout);
    grid = new WalkGrid(layout, terrain, thingsOf(layout, terrain, new Layers(layout)), layout.spawn);
    grids.set(mapId, grid);
  }
  return grid;
}

/** Whether one can stand on a map pixel. All places that can be walked on are joined to each other. */
export function isWalkable(mapId: string, x: number, y: number): boolean {
  return walkGrid(mapId).isWalkable(x, y);
}
