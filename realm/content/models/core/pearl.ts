import type { Paint } from './Paint';

/** Something small that shines by itself. Lit from above, so that it is round and no disc. */
export function pearl(paint: Paint, color: string) {
  paint.base(color, { glow: 0.35, gloss: 1 });
  paint.tints.push((_, y) => 1.25 - (0.8 * y) / paint.h);
}
