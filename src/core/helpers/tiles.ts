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

/** The point at a distance in a direction (radians). */
export function getRayPoint(srcX: number, srcY: number, dir: number, dis: number, isTrunc?: boolean): Place {
  const x = srcX + dis * Math.cos(dir);
  const y = srcY + dis * Math.sin(dir);
  return isTrunc ? { x: Math.floor(x), y: Math.floor(y) } : { x, y };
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

/** From the tile of one pixel to that of another. */
export function getDirByPoint(fromX: number, fromY: number, toX: number, toY: number, dirCount = 8): number {
  const from = world2tile(fromX, fromY, true);
  const to = world2tile(toX, toY, true);
  return getDirByTitlePos(from.x, from.y, to.x, to.y, dirCount);
}

/** The angle of a line in radians: from 0 (east) clockwise to below 2π. */
export function angle2(start: Place, end: Place): number {
  const angle = Math.atan2(end.y - start.y, end.x - start.x);
  return angle < 0 ? angle + 2 * Math.PI : angle;
}

/** A point of a quadratic Bézier curve. */
export function bezier(t: number, start: Place, control: Place, end: Place): Place {
  const [a, b, c] = [(1 - t) ** 2, 2 * t * (1 - t), t ** 2];
  return {
    x: a * start.x + b * control.x + c * end.x,
    y: a * start.y + b * control.y + c * end.y,
  };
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

/** A point on a circle. */
export function getRandomXYInCircle(x: number, y: number, radius: number): Place {
  const dx = (Math.random() * 2 - 1) * radius;
  const dy = Math.sqrt(radius ** 2 - dx ** 2);
  return { x: x + dx, y: Math.random() < 0.5 ? y + dy : y - dy };
}

/** A point on an arc; angles in radians, anticlockwise. */
export function getRandomXYInfan(
  x: number,
  y: number,
  radius: number,
  startAngle: number,
  endAngle: number,
): Place {
  const angle = startAngle + Math.random() * (endAngle - startAngle);
  return { x: x + radius * Math.cos(angle), y: y - radius * Math.sin(angle) };
}
