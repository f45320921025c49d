/*
 * Supplies tests with random tile maps and the outlines traced from them. A generator from
 * seededRandom drives randomMap, whose picture configOf can turn into segments; the same seed and
 * sizes give the same map.
 */
import { outlineToSegments, traceOutlines } from './traceOutlines';

/** Repeatable random numbers from 0 to below 1. */
export function seededRandom(seed: number) {
  // The product stays below 2^53, so the arithmetic is exact. A seed of 0 would yield 0 for ever.
  return () => (seed = (seed * 48271) % 2147483647) / 2147483647;
}

/** A tile map as lines of text, # being blocked. */
export type Picture = readonly string[];

export const isBlocked = (map: Picture, x: number, y: number) => (map[y]?.[x] ?? '#') === '#';

export function configOf(map: Picture) {
  const [columns, rows] = [map[0].length, map.length];
  const outlines = traceOutlines((x, y) => isBlocked(map, x, y), columns, rows);
  return { columns, rows, coordinates: outlines.map((outline) => outlineToSegments(outline, 25)) };
}

/** Random maps of different character: scattered houses, caves, labyrinths and slanting cliffs. */
export function randomMap(random: () => number, columns: number, rows: number): Picture {
  const kind = Math.floor(random() * 4);
  const density = 0.1 + random() * 0.35;
  const blocked = Array.from({ length: rows }, (_, y) =>
    Array.from({ length: columns }, (_, x) => {
      if (kind === 1) return random() < density;
      // Tiles with two odd coordinates are pillars, those with two even ones stay open, and the
      // rest become walls by chance.
      return kind === 2 && (x % 2 && y % 2 ? true : x % 2 !== y % 2 && random() < density);
    }),
  );
  for (let i = 0; kind % 3 === 0 && i < (columns * rows) / 80; i++) {
    const [left, top] = [Math.floor(random() * columns), Math.floor(random() * rows)];
    const [width, height] = [1 + Math.floor(random() * 7), 1 + Math.floor(random() * 7)];
    const slant = kind === 3 ? Math.sign(random() - 0.5) : 0;
    for (let y = top; y < Math.min(top + height, rows); y++) {
      for (let x = left; x < left + width; x++) {
        // With left 5 and slant 1 the third row starts at 7. Writing past the right edge would
        // lengthen the row.
        const at = x + slant * (y - top);
        if (at >= 0 && at < columns) blocked[y][at] = true;
      }
    }
  }
  return blocked.map((row) => row.map((isWall) => (isWall ? '#' : '.')).join(''));
}
