/*
 * Turns a layout into the bytes of its map file. The terrain comes first, since both the sowing of
 * things and the walk grid need it; regions grow from the spawn.
 */
import { writeMapConfig } from '../../../src/world/map/MapConfigFile';
import { Layers } from './ground/Layers';
import { thingsOf } from './ground/sow';
import { Terrain } from './ground/Terrain';
import type { MapLayout } from './layout/MapLayout';
import { WalkGrid } from './WalkGrid';

export function gridOf(layout: MapLayout): WalkGrid {
  const terrain = new Terrain(layout);
  return new WalkGrid(layout, terrain, thingsOf(layout, terrain, new Layers(layout)), layout.spawn);
}

export function gridFile(layout: MapLayout): Uint8Array {
  return writeMapConfig(gridOf(layout).toConfig(layout.safe));
}
