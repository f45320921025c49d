/*
 * Checks the rounding to percent and the cutting into layers at their edges.
 */
import { expect, test } from 'vitest';
import { layersOf, percentOf } from './health';

test.each([
  [1, 1000, 1],
  [0, 1000, 0],
  [999, 1000, 100],
  [5, 0, 1],
])('%i of %i health reads as %i percent', (curHp, maxHp, percent) => {
  expect(percentOf({ curHp, maxHp })).toBe(percent);
});

// 600 of 1000 in five layers makes exactly three, so the third is full and no fourth is begun.
test.each([
  [1000, 5, 5, 1],
  [1200, 5, 5, 1],
  [600, 5, 3, 1],
  [500, 5, 3, 0.5],
  [1, 5, 1, 0.005],
  [0, 5, 0, 0],
  [250, 0, 1, 0.25],
])('%i of 1000 health in %i layers leaves %i, the topmost filled to %d', (curHp, count, left, share) => {
  expect(layersOf({ curHp, maxHp: 1000 }, count)).toEqual({ left, share: expect.closeTo(share) });
});
