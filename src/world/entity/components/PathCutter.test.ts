/*
 * Checks how a walk along one row is cut into legs: each case names columns and jump columns, and
 * the legs are drained until the cutter gives nothing more. Neighbouring legs share their border
 * tile.
 */
import { expect, test } from 'vitest';
import { giveModels } from '../../../core/testModels';
import { PathCutter } from './PathCutter';

/** Along a line: the tiles are named by their column. */
function legsOf(columns: number[], jumps: number[] = []) {
  giveModels({ jumps: { isJump: (x: number) => jumps.includes(x) } });
  const cutter = new PathCutter();
  cutter.cutMovePath(columns.map((x) => ({ x, y: 0 })));
  const legs: number[][] = [];
  for (let leg = cutter.getNextPath(); leg; leg = cutter.getNextPath()) legs.push(leg.map(({ x }) => x));
  return legs;
}

// In the long case 8 + 7 = 15 passes the cut distance of 10; the sum isn't reset, so each later
// tile ends a leg.
test.each([
  ['a short walk', [0, 3, 6], [], [[0, 3, 6]]],
  [
    'a long one',
    [0, 8, 15, 30, 32],
    [],
    [
      [0, 8, 15],
      [15, 30],
      [30, 32],
    ],
  ],
  [
    'over a jump point',
    [0, 2, 4],
    [2],
    [
      [0, 2],
      [2, 4],
    ],
  ],
  ['from a jump point on', [2, 4, 5], [2], [[2, 4, 5]]],
  ['to a single tile', [7], [], [[7]]],
])('%s', (_name, columns, jumps, legs) => {
  expect(legsOf(columns, jumps)).toEqual(legs);
});
