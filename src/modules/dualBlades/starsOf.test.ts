/*
 * Runs starsOf for a player at level 2, with ten stars in two colours.
 */
import { expect, test } from 'vitest';
import { starsOf } from './starsOf';

// Star 6 falls in group floor(5 / 5) = 1: prefix b, 6 - 5 = 1 lit.
test.each([
  [2, 0, { prefix: 'a', lit: 0 }],
  [2, 5, { prefix: 'a', lit: 5 }],
  [2, 6, { prefix: 'b', lit: 1 }],
  [2, 10, { prefix: 'b', lit: 5 }],
  [1, 1, { prefix: 'b', lit: 5 }],
  [3, 10, undefined],
])('the cell of level %i, for a player at star %i of level 2', (lv, star, shown) => {
  expect(starsOf(lv, { level: 2, star }, { icon: ['a', 'b'], advanced: 10 })).toEqual(shown);
});
