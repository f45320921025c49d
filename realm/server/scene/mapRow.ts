import { sceneTables } from '../../../src/world/scene/tables';
import type { Player } from '../Player';
import { rowsOf } from '../tables';

/** The client's row of the map that he is on, for the rules in `world/scene/mapKinds.ts`. */
export const mapRow = ({ common }: Player) => rowsOf(sceneTables.mapCfgClient)[common.mapId];
