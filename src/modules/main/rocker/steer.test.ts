import { expect, test } from 'vitest';
import { steer } from './steer';

const at = (degrees: number, length = 40) => {
  const angle = (degrees * Math.PI) / 180;
  return steer(Math.cos(angle) * length, Math.sin(angle) * length, 52);
};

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
