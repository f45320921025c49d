/*
 * Pins down the two pure functions behind the joystick: steer turns a finger's offset into a knob
 * position and one of eight steps, and stretch finds how far a step can be followed over the
 * tiles.
 */
import { expect, test } from 'vitest';
import { steer, stretch } from './steer';

const at = (degrees: number, length = 40) => {
  const angle = (degrees * Math.PI) / 180;
  return steer(Math.cos(angle) * length, Math.sin(angle) * length, 52);
};

// Since y grows downwards, 90 degrees points down. The first two rows enclose the border between a
// straight step and a diagonal one.
test.each([
  [19, 1, 0],
  [20, 1, 1],
  [90, 0, 1],
  [200, -1, -1],
  [270, 0, -1],
])('a finger at %i degrees steers to %i, %i', (degrees, stepX, stepY) => {
  expect(at(degrees)).toMatchObject({ stepX, stepY });
});

test('the knob stays on its ring, and the first pixel counts', () => {
  const far = at(45, 500);
  expect(Math.hypot(far.x, far.y)).toBeCloseTo(52);
  expect(steer(1, 0, 52)).toMatchObject({ stepX: 1, stepY: 0 });
  expect(steer(0, 0, 52)).toMatchObject({ x: 0, y: 0, stepX: 0, stepY: 0 });
});

test('the way goes straight on, along a wall until that ends, and never round an obstacle', () => {
  const ground = ['..........', '..######..', '..........', '#.........', '.#........', '..........'];
  const isFree = (x: number, y: number) => ground[y]?.[x] === '.';
  const end = (x: number, y: number, dx: number, dy: number) => {
    const { x: toX, y: toY } = stretch({ x, y }, { x: dx, y: dy }, isFree) ?? {};
    return [toX, toY];
  };
  expect(end(0, 0, 1, 0)).toEqual([9, 0]);
  // The wall above blocks the diagonal, so he slides right and stops at column 8, where the tile
  // above is free again.
  expect(end(3, 2, 1, -1)).toEqual([8, 2]);
  expect(end(4, 0, 0, 1)).toEqual([undefined, undefined]);
  // The tile aimed at is free, but both tiles beside the diagonal are blocked, so he can't slip
  // between them.
  expect(end(1, 3, -1, 1)).toEqual([undefined, undefined]);
  expect(end(0, 5, 1, -1)).toEqual([2, 5]);
  // Past a corner, but not along a wall that stands across.
  expect(end(1, 1, 1, 0)).toEqual([1, 2]);
  expect(end(2, 2, 0, -1)).toEqual([1, 2]);
  // Off a blocked tile.
  expect(end(2, 1, 0, 1)).toEqual([2, 5]);
});
