/*
 * Checks the geometry helpers against exact points where the result is fixed, and over repeated
 * draws where it is random.
 */
import { expect, test } from 'vitest';
import * as tiles from './tiles';

const { PI } = Math;
const origin = { x: 0, y: 0 };

test('angles go clockwise from the east, and lead to the point that they were taken of', () => {
  const angles = [
    { x: 5, y: 0 },
    { x: 0, y: 5 },
    { x: 0, y: -5 },
  ].map((end) => tiles.angle2(origin, end));
  expect(angles).toEqual([0, PI / 2, (3 * PI) / 2]);
  // Cosine 0.6 and sine 0.8 give 4.3 and 5.4, floored to 4 and 5; the half keeps rounding errors
  // away from whole numbers.
  expect(tiles.getRayPoint(1, 1, tiles.angle2(origin, { x: 3, y: 4 }), 5.5, true)).toEqual({ x: 4, y: 5 });
});

test('a curve begins and ends at its points, and bends towards the third', () => {
  const at = (t: number) => tiles.bezier(t, origin, { x: 10, y: 20 }, { x: 20, y: 0 });
  // Halfway the weights are 0.25, 0.5 and 0.25, so y is half of 20.
  expect([0, 0.5, 1].map(at)).toEqual([origin, { x: 10, y: 10 }, { x: 20, y: 0 }]);
});

test('random points lie on their circle and within their arc', () => {
  for (let i = 0; i < 50; i++) {
    const onCircle = tiles.getRandomXYInCircle(3, 4, 10);
    expect(Math.hypot(onCircle.x - 3, onCircle.y - 4)).toBeCloseTo(10);
    const above = tiles.getRandomXYInfan(3, 4, 10, PI / 4, (3 * PI) / 4);
    // On this arc the sine is at least √½; 1e-9 allows for rounding.
    expect(4 - above.y).toBeGreaterThanOrEqual(10 * Math.SQRT1_2 - 1e-9);
  }
});
