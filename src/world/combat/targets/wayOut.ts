import { GameMathUtils } from '../../../core/helpers/GameMathUtils';
import type { Place } from '../../../core/helpers/tiles';
import { Scene_data } from '../../../kv3d/base/Scene_data';
import { MapConst } from '../../map/MapConst';

// The realm's own newcomer runs by the same code.

const DIRECTIONS = 16;
const STEP = MapConst.TILE_SIZE;
/** More tiles than any map is wide. */
const ROW = 10_000;
const BESIDE = [
  [1, 0],
  [-1, 0],
  [0, 1],
  [0, -1],
] as const;

/** On the ground, which is seen at an angle. In map pixels. */
export interface Circle extends Place {
  readonly radius: number;
  /** Around its middle, as far as this, nothing happens to anybody. */
  readonly hole?: number;
}

/** What a skill's `rangePars` cover around a place; nothing for one that is cast upon the caster. */
export function circleOf(
  rangePars: readonly (readonly string[])[] | undefined,
  { x, y }: Place,
): Circle | undefined {
  const [radius, , hole = 0] = (rangePars?.[2] ?? []).map(Number);
  return radius ? { x, y, radius, hole } : undefined;
}

const isWithin = (middle: Place, place: Place, radius: number) =>
  GameMathUtils.get3dDistanceFromTowPixelPoint(place, middle) <= radius;
export const isInHole = (circle: Circle, place: Place, margin = 0) =>
  !!circle.hole && isWithin(circle, place, circle.hole - margin);

/** Whether a place lies in it, or no further than `margin` from its rims. */
export const covers = (circle: Circle, place: Place, margin = 0) =>
  isWithin(circle, place, circle.radius + margin) && !isInHole(circle, place, margin);

/** The same with wider rims. */
export const widened = ({ radius, hole = 0, ...middle }: Circle, by: number): Circle => ({
  ...middle,
  radius: radius + by,
  hole: hole && hole - by,
});

/** Whether a straight way leads over a circle. */
export function crosses(circle: Circle, from: Place, to: Place): boolean {
  if (isInHole(circle, from) && isInHole(circle, to)) return false;
  const [fromZ, toZ, z] = [from, to, circle].map(({ y }) => GameMathUtils.get3dZFromMapY(y));
  const [dx, dz] = [to.x - from.x, toZ - fromZ];
  const share = ((circle.x - from.x) * dx + (z - fromZ) * dz) / (dx * dx + dz * dz || 1);
  const nearest = Math.min(Math.max(share, 0), 1);
  return Math.hypot(from.x + dx * nearest - circle.x, fromZ + dz * nearest - z) <= circle.radius;
}

/**
 * The nearest tile that a circle doesn't cover, for somebody who stands in it, in map pixels, and goes straight. Nothing
 * where no way is free.
 */
export function wayOut(circle: Circle, from: Place, isFree: (tile: Place) => boolean): Place | undefined {
  for (let length = STEP; length <= 2 * circle.radius; length += STEP) {
    for (let i = 0; i < DIRECTIONS; i++) {
      const angle = (2 * Math.PI * i) / DIRECTIONS;
      const x = from.x + Math.cos(angle) * length;
      const y = from.y + (Math.sin(angle) * length) / Scene_data.SCALE_Z;
      if (covers(circle, { x, y })) continue;
      const tile = { x: Math.floor(x / STEP), y: Math.floor(y / STEP) };
      if (isFree(tile)) return tile;
    }
  }
  return undefined;
}

/** The same where no straight way is free: the first outside that he reaches on foot, over what is open. */
export function wayAround(
  circle: Circle,
  from: Place,
  isOpen: (tile: Place) => boolean,
  isFree: (tile: Place) => boolean,
): Place | undefined {
  const reached = [{ x: Math.floor(from.x / STEP), y: Math.floor(from.y / STEP) }];
  const seen = new Set([reached[0].y * ROW + reached[0].x]);
  for (const { x, y } of reached) {
    for (const [dx, dy] of BESIDE) {
      const tile = { x: x + dx, y: y + dy };
      const key = tile.y * ROW + tile.x;
      if (seen.has(key) || !isOpen(tile)) continue;
      seen.add(key);
      const middle = { x: (tile.x + 0.5) * STEP, y: (tile.y + 0.5) * STEP };
      const isOut = !covers(circle, middle);
      if (isOut && isFree(tile)) return tile;
      if (!isOut) reached.push(tile);
    }
  }
  return undefined;
}
