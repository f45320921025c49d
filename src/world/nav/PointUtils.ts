import { Global } from '../../core/Global';
import type { Place } from '../../core/helpers/tiles';
import { Scene_data } from '../../kv3d/base/Scene_data';

/** The walk grid, as far as it is needed here. */
export interface Ground {
  readonly editorCfg?: { readonly width: number };
  isSolid(column: number, row: number): boolean;
  getGroundWalkableTile(tile: Place): Place | null;
  isStraightWay(from: Place, to: Place): boolean;
}

type Offset = readonly [dx: number, dy: number];

const TILE_SIZE = Global.GRID_WIDTH;

/** Arithmetic with points, and places beside someone on the map. `result` takes the answer, if given. */
export class PointUtils {
  /** The current map's grid; set once at start-up. */
  static ground: Ground;

  // Where a companion follows, in tiles from the player, by the player's direction: 0 is up, then clockwise in eighths.
  // On the screen that is beside him, who may ride a horse, and so far from the other that the names of both have room.

  /** Behind him, further up. */
  static readonly postionsPet: readonly Offset[] = [
    [-5, -2],
    [-5, -2],
    [-5, -2],
    [-5, -2],
    [5, -2],
    [5, -2],
    [5, -2],
    [5, -2],
  ];
  /** Behind him, further down; on his other side where he looks up or down. */
  static readonly postionsElves: readonly Offset[] = [
    [5, 2],
    [-5, 2],
    [-5, 2],
    [-5, 2],
    [-5, 2],
    [5, 2],
    [5, 2],
    [5, 2],
  ];

  static equals(a: Place, b: Place): boolean {
    return a.x === b.x && a.y === b.y;
  }

  /** The tile where the pet of a player on tile (sx, sy) follows; null when there is no free ground. */
  static getPetPoint(sx: number, sy: number, dir: number): Place | null {
    return followPoint(sx, sy, this.postionsPet[dir]);
  }

  static getElvesPoint(sx: number, sy: number, dir: number): Place | null {
    return followPoint(sx, sy, this.postionsElves[dir]);
  }

  /**
   * The farthest free tile straight aside of pixel `pointB`, seen from `pointA`, less than `len` pixels away; (0, 0)
   * when there is none and null when both points are one. It is measured on the 3D ground, so the tile's row may carry
   * a fraction.
   */
  static calcD(pointA: Place, pointB: Place, len: number): Place | null {
    const dx = pointA.x - pointB.x;
    const dz = -(pointA.y - pointB.y) * Scene_data.SCALE_Z;
    const length = Math.hypot(dx, dz);
    if (length === 0) return null;
    const result = { x: 0, y: 0 };
    for (let off = TILE_SIZE; off < len; off += TILE_SIZE) {
      const column = Math.trunc((pointB.x - (dz / length) * off) / TILE_SIZE);
      const depth = Math.trunc((-pointB.y * Scene_data.SCALE_Z + (dx / length) * off) / TILE_SIZE);
      if (!isWalkable(column, Math.trunc(-depth / Scene_data.SCALE_Z))) break;
      result.x = column;
      result.y = -depth / Scene_data.SCALE_Z;
    }
    return result;
  }
}

function isWalkable(column: number, row: number) {
  return !PointUtils.ground.isSolid(column, row);
}

/** The tile at an offset, on either side; else at half of it. Behind a wall nobody is beside him: then it is his own. */
function followPoint(x: number, y: number, [dx, dy]: Offset): Place | null {
  const places = [
    { x: x + dx, y: y + dy },
    { x: x - dx, y: y + dy },
    { x: x + Math.round(dx / 2), y: y + Math.round(dy / 2) },
  ];
  const isBeside = (place: Place) =>
    isWalkable(place.x, place.y) && PointUtils.ground.isStraightWay({ x, y }, place);
  return places.find(isBeside) ?? PointUtils.ground.getGroundWalkableTile({ x, y });
}
