import { Global } from '../Global';

// Places on the map: in tiles of `GRID_WIDTH` × `GRID_HEIGHT` or in pixels, y growing downwards.

export interface Place {
  x: number;
  y: number;
}

const { GRID_WIDTH, GRID_HEIGHT } = Global;

/** The pixel at the middle of a tile. */
export function tile2world(tileX: number, tileY: number): Place {
  return {
    x: Math.floor(tileX * GRID_WIDTH + GRID_WIDTH / 2),
    y: Math.floor(tileY * GRID_HEIGHT + GRID_HEIGHT / 2),
  };
}

/** The tile that holds a pixel; with fractions, the place whose middle it is. */
export function world2tile(worldX: number, worldY: number, isTrunc?: boolean): Place {
  if (isTrunc) return { x: Math.floor(worldX / GRID_WIDTH), y: Math.floor(worldY / GRID_HEIGHT) };
  return {
    x: (worldX - GRID_WIDTH / 2) / GRID_WIDTH,
    y: (worldY - GRID_HEIGHT / 2) / GRID_HEIGHT,
  };
}

export function getDis(ax: number, ay: number, bx: number, by: number): number {
  return Math.hypot(ax - bx, ay - by);
}

export { getDis as DistanceByPoint };

/** Pixels between the middles of two tiles. */
export function getDisByPos(ax: number, ay: number, bx: number, by: number): number {
  return getDis(ax * GRID_WIDTH, ay * GRID_HEIGHT, bx * GRID_WIDTH, by * GRID_HEIGHT);
}

/** Steps between two tiles for a walker that may go diagonally. */
export function getDistance(ax: number, ay: number, bx: number, by: number): number {
  return Math.max(Math.abs(ax - bx), Math.abs(ay - by));
}

/** Where a vector points: 0 is north, then clockwise; no vector counts as east. */
export function getDirByDistance(dx: number, dy: number, dirCount = 8): number {
  const turn = (Math.atan2(dy, dx) / (2 * Math.PI) + 1) % 1;
  return (Math.round(turn * dirCount) + dirCount / 4) % dirCount;
}

/** From tile to tile. */
export function getDirByTitlePos(
  fromX: number,
  fromY: number,
  toX: number,
  toY: number,
  dirCount = 8,
): number {
  return getDirByDistance(toX - fromX, toY - fromY, dirCount);
}

/** Whether a pixel lies within so many tiles of another, seen in perspective. */
export function checkInEcllipse(
  fromX: number,
  fromY: number,
  toX: number,
  toY: number,
  dis: number,
): boolean {
  return ((toX - fromX) / (dis * GRID_WIDTH)) ** 2 + ((toY - fromY) / (dis * GRID_HEIGHT)) ** 2 < 1;
}
