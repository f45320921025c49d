import { type Place, tile2world } from '../../core/helpers/tiles';

/** Map pixels from one dot to the next, as nearly as each stretch allows. */
const DOT_SPACING = 80;

/** The map pixels of the dots along a walk: from where the walker is, over the tiles that are still ahead. */
export function pathDots(walker: Place, tiles: readonly Place[]): Place[] {
  const corners = [walker, ...tiles.map(({ x, y }) => tile2world(x, y))];
  return corners.slice(1).flatMap((to, stretch) => {
    const from = corners[stretch];
    const count = Math.round(Math.hypot(to.x - from.x, to.y - from.y) / DOT_SPACING);
    return Array.from({ length: count }, (_, i) => ({
      x: from.x + ((to.x - from.x) * i) / count,
      y: from.y + ((to.y - from.y) * i) / count,
    }));
  });
}
