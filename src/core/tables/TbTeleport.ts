import type { Place } from '../helpers/tiles';
import { i16, list, names, str } from './fieldTypes';
import { record } from './record';

/** A way from map to map, in tiles. */
export class TbTeleport extends record(
  {
    id: str,
    mapId: names('map', str),
    x: i16,
    y: i16,
    targetMapId: names('map', str),
    targetx: i16,
    targetY: i16,
    /** When the little map shows it. */
    showConditionTypes: list(';'),
    showConditionParams: list(';'),
  },
  {
    commonData: (row) => ({ id: `Teleport${row.id}`, point: { x: row.x, y: row.y } }),
  },
) {}

/** Tiles, on either axis. */
export const TELEPORT_REACH = 2;

/** Whether a teleport takes who ends his way at a tile. */
export const isAtTeleport = ({ x, y }: Place, tile: Place) =>
  Math.abs(x - tile.x) <= TELEPORT_REACH && Math.abs(y - tile.y) <= TELEPORT_REACH;
