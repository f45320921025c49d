import { groupBy } from '../../../src/core/helpers/groupBy';
import type { Place } from '../../../src/core/helpers/tiles';
import { goldGodTables } from '../../../src/modules/goldGod/tables';
import { sceneTables } from '../../../src/world/scene/tables';
import { rowsOf } from '../tables';

/** Map pixels over which a crowd spreads. */
const SPREAD = 190;

/** Monsters of one kind that come together. */
export interface Pack {
  templateId: string;
  count: number;
  tile: Place;
  /** Map pixels. */
  radius?: number;
  /** Its row of the respawn table. */
  spawnId?: string;
}

export type Wave = readonly Pack[];

/** So many of what a row of the respawn table names, at its place. */
export function packOf(spawnId: string, count = 1): Pack {
  const { monstermodelid, pos } = rowsOf(sceneTables.mosterresPawn)[spawnId];
  const tile = { x: Number(pos[0]), y: Number(pos[1]) };
  return { spawnId, templateId: monstermodelid, count, tile, radius: count > 1 ? SPREAD : 0 };
}

/** Those of the table of waves, which the client reads too. */
export function wavesOf(mapId: string): Wave[] {
  const rows = rowsOf(goldGodTables.tbSingleCopyList).filter((row) => row.mapId === mapId);
  return [...groupBy(rows, ({ wave }) => wave)]
    .sort(([a], [b]) => a - b)
    .map(([, packs]) => packs.map(({ monsterId, refreshCount }) => packOf(monsterId, refreshCount)));
}
