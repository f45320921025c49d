import { type Place, world2tile, getDirByTitlePos } from '../helpers/tiles';

/** The point at a distance in a direction (radians). */
export function getRayPoint(srcX: number, srcY: number, dir: number, dis: number, isTrunc?: boolean): Place {
  const x = srcX + dis * Math.cos(dir);
  const y = srcY + dis * Math.sin(dir);
  return isTrunc ? { x: Math.floor(x), y: Math.floor(y) } : { x, y };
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
