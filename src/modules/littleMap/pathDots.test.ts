/*
 * Checks the dots that pathDots lays along a walk, in rounded map pixels.
 */
import { expect, test } from 'vitest';
import { pathDots } from './pathDots';

const walker = { x: 12, y: 12 };

// 200 pixels over 80 round to 3 dots, 66.7 apart; 25 pixels round to none.
test.each([
  [
    'a stretch is divided evenly, and its end left to the next',
    [{ x: 8, y: 0 }],
    ['12,12', '79,12', '145,12'],
  ],
  ['a short one gets no dot', [{ x: 1, y: 0 }], []],
  [
    'the first corner is not cut',
    [
      { x: 4, y: 0 },
      { x: 4, y: 6 },
    ],
    ['12,12', '112,12', '112,87'],
  ],
])('%s', (_name, tiles, dots) => {
  expect(pathDots(walker, tiles).map(({ x, y }) => `${Math.round(x)},${Math.round(y)}`)).toEqual(dots);
});
