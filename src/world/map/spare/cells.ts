import { world2tile } from '../../../core/helpers/tiles';
import { CellType } from '../MapConfigFile';
import { MapModel } from '../MapModel';

// Questions about the ground of the map that is shown.

export function isNormal(col: number, row: number): boolean {
  return MapModel.instance.isTerrainType(col, row, CellType.NORMAL_CANGO);
}

export function isDeepWaters(col: number, row: number): boolean {
  return MapModel.instance.isTerrainType(col, row, CellType.DEEPWATER_CANGO);
}

/** Whether ground of that kind lies under the straight line between the middles of two tiles. */
export function hasCellType(sx: number, sy: number, ex: number, ey: number, type: number): boolean {
  return MapModel.instance.editorCfg?.hasCellType(sx, sy, ex, ey, type) ?? false;
}

/** The same between the tiles of two pixels. */
export function checkCellType(fromX: number, fromY: number, toX: number, toY: number, type: number): boolean {
  const from = world2tile(fromX, fromY, true);
  const to = world2tile(toX, toY, true);
  return hasCellType(from.x, from.y, to.x, to.y, type);
}
