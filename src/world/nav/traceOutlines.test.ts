/*
 * Checks the tracer on small pictures with known corners and areas, then on random grids. There
 * the outlines are turned back into a picture, which must equal the one they were traced from. The
 * signed area tells obstacles from holes by the direction in which an outline runs.
 */
import { describe, expect, test } from 'vitest';
import { seededRandom } from './testing';
import { outlineToSegments, traceOutlines } from './traceOutlines';

const trace = (picture: string[]) =>
  traceOutlines((column, row) => picture[row][column] === '#', picture[0].length, picture.length);

/** Twice the enclosed area; positive when the polygon runs clockwise on the screen. */
function area(outline: number[]) {
  let sum = 0;
  for (let i = 0; i < outline.length; i += 2) {
    const j = (i + 2) % outline.length;
    sum += outline[i] * outline[j + 1] - outline[j] * outline[i + 1];
  }
  // Each side adds a cross product, and together they make twice the area. Halved, a block of 5 by
  // 3 tiles gives 15.
  return sum / 2;
}

describe('traceOutlines', () => {
  test('one rectangle has four corners, whatever its size, also at the edge of the grid', () => {
    expect(trace(['....', '.##.', '.##.'])).toEqual([[1, 1, 3, 1, 3, 3, 1, 3]]);
    expect(trace(['##', '##'])).toEqual([[0, 0, 2, 0, 2, 2, 0, 2]]);
    expect(trace(['...'])).toEqual([]);
  });

  test('a hole is an outline of its own that runs the other way', () => {
    const outlines = trace(['#####', '#...#', '#####']);
    // The outer border encloses the hole as well, hence 15 and not 12; the hole's three tiles
    // count negative because it runs counter-clockwise.
    expect(outlines.map(area)).toEqual([15, -3]);
  });

  test.each([
    { name: 'obstacles', picture: ['#..', '.#.', '..#'], areas: [1, 1, 1] },
    { name: 'holes', picture: ['####', '#.##', '##.#', '####'], areas: [16, -1, -1] },
  ])('$name that touch at a corner stay apart', ({ picture, areas }) => {
    expect(trace(picture).map(area)).toEqual(areas);
  });

  test('on random grids the outlines border exactly the blocked tiles and never cross a corner twice', () => {
    const random = seededRandom(7);
    for (let round = 0; round < 50; round++) {
      const density = random();
      const picture = Array.from({ length: 12 }, () =>
        Array.from({ length: 17 }, () => (random() < density ? '#' : '.')).join(''),
      );
      const outlines = trace(picture);
      const visits = outlines.map((outline) => {
        const corners = outline.flatMap((x, i) => (i % 2 ? [] : [`${x},${outline[i + 1]}`]));
        // Counts repeats within one outline only, since two outlines may share a corner where
        // their tiles touch.
        return corners.length - new Set(corners).size;
      });
      expect(visits.every((again) => again === 0)).toBe(true);

      // Going right across a row, the ground changes at each upright side that is passed.
      const sides = outlines.flatMap((outline) => outlineToSegments(outline, 1));
      const redrawn = picture.map((line, row) => {
        // Each row starts free because the outside of the grid counts as free, so a wall in column
        // 0 needs a side at x = 0.
        let isWall = false;
        return [...line].map((_, column) => {
          for (let i = 0; i < sides.length; i += 4) {
            const [x1, y1, x2, y2] = sides.slice(i, i + 4);
            // The lower end is left out: a side from y = 1 to y = 3 borders rows 1 and 2, not row
            // 3.
            if (x1 === column && x2 === column && Math.min(y1, y2) <= row && row < Math.max(y1, y2)) {
              isWall = !isWall;
            }
          }
          return isWall ? '#' : '.';
        });
      });
      expect(redrawn.map((line) => line.join(''))).toEqual(picture);
    }
  });

  test('segments close the outline and are scaled to pixels', () => {
    expect(outlineToSegments([1, 1, 2, 1, 2, 2, 1, 2], 25)).toEqual([
      25, 25, 50, 25, 50, 25, 50, 50, 50, 50, 25, 50, 25, 50, 25, 25,
    ]);
  });
});
