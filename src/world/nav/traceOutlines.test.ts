import { describe, expect, test } from 'vitest';
import { outlineToSegments, traceOutlines } from './traceOutlines.ts';

const trace = (picture: string[]) =>
  traceOutlines((column, row) => picture[row][column] === '#', picture[0].length, picture.length);

/** Twice the enclosed area; positive when the polygon runs clockwise on the screen. */
function area(outline: number[]) {
  let sum = 0;
  for (let i = 0; i < outline.length; i += 2) {
    const j = (i + 2) % outline.length;
    sum += outline[i] * outline[j + 1] - outline[j] * outline[i + 1];
  }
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
    expect(outlines.map(area)).toEqual([15, -3]);
  });

  test.each([
    { name: 'obstacles', picture: ['#..', '.#.', '..#'], areas: [1, 1, 1] },
    { name: 'holes', picture: ['####', '#.##', '##.#', '####'], areas: [16, -1, -1] },
  ])('$name that touch at a corner stay apart', ({ picture, areas }) => {
    expect(trace(picture).map(area)).toEqual(areas);
  });

  test('on random grids the outlines border exactly the blocked tiles and never cross a corner twice', () => {
    let seed = 7;
    const random = () => (seed = (seed * 48271) % 2147483647) / 2147483647;
    for (let round = 0; round < 50; round++) {
      const density = random();
      const picture = Array.from({ length: 12 }, () =>
        Array.from({ length: 17 }, () => (random() < density ? '#' : '.')).join(''),
      );
      const outlines = trace(picture);
      for (const outline of outlines) {
        const corners = outline.flatMap((x, i) => (i % 2 ? [] : [`${x},${outline[i + 1]}`]));
        expect(new Set(corners).size).toBe(corners.length);
      }
      // Going right across a row, the blocked state flips at each upright side that is passed.
      const sides = outlines.map((outline) => outlineToSegments(outline, 1));
      picture.forEach((line, row) => {
        let crossed = 0;
        for (let column = 0; column < line.length; column++) {
          for (const side of sides) {
            for (let i = 0; i < side.length; i += 4) {
              const [top, bottom] = [side[i + 1], side[i + 3]].sort((a, b) => a - b);
              if (side[i] === column && side[i + 2] === column && top <= row && row < bottom) crossed++;
            }
          }
          expect(crossed % 2 === 1).toBe(line[column] === '#');
        }
      });
    }
  });

  test('segments close the outline and are scaled to pixels', () => {
    expect(outlineToSegments([1, 1, 2, 1, 2, 2, 1, 2], 25)).toEqual([
      25, 25, 50, 25, 50, 25, 50, 50, 50, 50, 25, 50, 25, 50, 25, 25,
    ]);
  });
});
