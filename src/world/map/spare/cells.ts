import { CellType } from '../MapConfigFile';
import { MapConst } from '../MapConst';
import { MapModel } from '../MapModel';

const { TILE_SIZE } = MapConst;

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

/** The same between two pixels. */
export function checkCellType(fromX: number, fromY: number, toX: number, toY: number, type: number): boolean {
  return hasCellType(fromX / TILE_SIZE, fromY / TILE_SIZE, toX / TILE_SIZE, toY / TILE_SIZE, type);
}
