// What the maps are, for the tables and the game server. Nothing is painted here.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type MapConfig, readMapConfig } from '../../../src/world/map/MapConfigFile';
import { contentFolder } from '../building/folders';
import { modulesIn } from '../building/modulesIn';
import { grounds, layouts } from './layout/layouts';
import type { MapFacts } from './layout/MapLayout';
import { type Places, settle } from './Places';

export type { Gate, MapFacts, MonsterGround, Npc } from './layout/MapLayout';

const additions = await modulesIn<{ default: Places }>(new URL('./places/', import.meta.url));

export const maps: readonly MapFacts[] = settle(
  layouts,
  additions.map(({ exports }) => exports.default),
  grounds,
);

export const gridPath = ({ resource }: MapFacts) => `res/scene/map/map_config/${resource}.config`;

/** The walk grid of a map, as it was built. All places that can be walked on are joined, on foot or by jumps. */
export function walkGrid(map: MapFacts): MapConfig {
  return readMapConfig(readFileSync(join(contentFolder, gridPath(map))));
}
