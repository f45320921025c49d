import type { Place } from '../../../core/helpers/tiles';

/** Tiles walked at a time. */
const STRETCH = 11;
/** Tiles by which he steps aside for a corner. */
const CORNER = 2;

/** Where the knob stands, and the direction in tiles: -1, 0 or 1 each way. Screen down is +1. */
export interface Steering {
  x: number;
  y: number;
  distance: number;
  stepX: number;
  stepY: number;
}

/** Turns the finger's way from the press point into a direction. The knob stays within its ring. */
export function steer(fingerX: number, fingerY: number, radius: number): Steering {
  const length = Math.hypot(fingerX, fingerY);
  const distance = Math.min(length, radius);
  const share = length ? distance / length : 0;
  const x = fingerX * share;
  const y = fingerY * share;
  // Less than a third of the way counts as straight on: about 19 degrees to both sides of an axis.
  const step = (part: number) => (Math.abs(part) < distance / 3 ? 0 : Math.sign(part));
  return { x, y, distance, stepX: step(x), stepY: step(y) };
}

/**
 * Where the next stretch ends: straight on as far as the way is free; at a wall along it, until the way is free again;
 * and past a corner that is in the way. Nothing where a wall stands right across.
 */
export function stretch(
  from: Place,
  { x: dx, y: dy }: Place,
  isFree: (x: number, y: number) => boolean,
): Place | undefined {
  // Between two blocked tiles no way leads across their corner: a walk there would go round the obstacle. His own tile may be
  // blocked, too, where a walk was broken off, and he has to get away from it.
  const isOpen = ({ x, y }: Place, sx: number, sy: number) =>
    isFree(x + sx, y + sy) && (!sx || !sy || (isFree(x + sx, y) && isFree(x, y + sy)));
  const along = (sx: number, sy: number, most: number, mustOpen?: boolean) => {
    const at = { ...from };
    for (let steps = 0; steps < most && isOpen(at, sx, sy); steps++) {
      at.x += sx;
      at.y += sy;
      if (mustOpen !== undefined && isOpen(at, dx, dy)) return at;
    }
    const hasMoved = at.x !== from.x || at.y !== from.y;
    return hasMoved && !mustOpen ? at : undefined;
  };
  if (dx && dy) return along(dx, dy, STRETCH) ?? along(dx, 0, STRETCH, false) ?? along(0, dy, STRETCH, false);
  return along(dx, dy, STRETCH) ?? along(dy, dx, CORNER, true) ?? along(-dy, -dx, CORNER, true);
}
