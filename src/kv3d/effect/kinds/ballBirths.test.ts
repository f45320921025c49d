/*
 * Checks random births by drawing many of them and testing a property that each must have. Where a
 * range has to be reached as well as kept, the number of draws makes a miss practically
 * impossible.
 */
import { expect, test } from 'vitest';
import type { BallHead } from '../../files/effectKinds';
import { Vector3D } from '../../math/Vector3D';
import { ball, vector } from '../../testing/makeEffect';
import * as ColorTransition from '../ColorTransition';
import { flightDirection, randomColor, shapePoint } from './ballBirths';

const many = <T>(make: () => T) => Array.from({ length: 300 }, make);
const near = (a: number, b: number) => Math.abs(a - b) < 0.005;

test.each<[string, Partial<BallHead>, (point: Vector3D) => boolean]>([
  [
    'the upper half of a box',
    { halfCircle: true },
    ({ x, y, z }) => Math.abs(x) <= 2 && y >= 0 && y <= 4 && Math.abs(z) <= 6,
  ],
  ['a dome', { closeSurface: true, halfCircle: true }, (point) => near(point.length, 6) && point.y >= 0],
  [
    'the wall of a cylinder',
    { isEven: true, closeSurface: true },
    ({ x, y, z }) => near(Math.hypot(x, z), 6) && Math.abs(y) <= 4,
  ],
  ['no shape', { isRandom: false }, (point) => point.length === 0],
])('particles are born in %s', (_, shape, holds) => {
  // The fourth number scales the other three, so the half sizes are 2, 4 and 6.
  const head = ball({ isRandom: true, round: vector(1, 2, 3, 2), ...shape });
  expect(many(() => shapePoint(head)).filter((point) => !holds(point))).toEqual([]);
});

test("a cone's angle is divided by the length of its axis", () => {
  // An axis of length 2 halves the 30 degrees, so no direction is more than 15 from x. Of 300
  // draws, some will pass 12.
  const head = ball({ shootAngly: vector(2, 0, 0, 30) });
  const widest = Math.max(
    ...many(() => (Math.acos(flightDirection(head, new Vector3D()).x) * 180) / Math.PI),
  );
  expect(widest).toBeGreaterThan(12);
  expect(widest).toBeLessThan(16);
});

test('random colours lie on the gradient between their stops', () => {
  const stops = [
    { alpha: 1, color: 0xff0000, pos: 64 },
    { alpha: 0, color: 0x0000ff, pos: 192 },
  ];
  const colours = many(() => randomColor(ColorTransition.getImageData(stops)));
  // Red fades out as blue and transparency come in, so red plus blue stays 1 and alpha equals red.
  expect(colours.every(([r, g, b, a]) => near(r! + b!, 1) && g === 0 && near(a!, r!))).toBe(true);
  // Red doubled and rounded must give 0, 1 and 2, which proves that both ends and the middle are
  // drawn.
  expect(new Set(colours.map(([red]) => Math.round(red! * 2)))).toEqual(new Set([0, 1, 2]));
});
