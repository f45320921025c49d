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
