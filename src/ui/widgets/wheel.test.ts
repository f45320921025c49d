/*
 * Checks that a pointer only turns forward: from 90 to 45 is 720 + 315 further, so 1125.
 */
import { expect, test } from 'vitest';
import { turnedTo } from './wheel';

test.each([
  [90, 45, 1125],
  [270, 90, 1170],
  [90, 90, 810],
  [0, -45, 1035],
])('a pointer at %i goes forward to %i', (from, angle, end) => {
  expect(turnedTo(from, angle, 2)).toBe(end);
});
