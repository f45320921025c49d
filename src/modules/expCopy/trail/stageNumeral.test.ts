/*
 * Checks stageNumeral where its form changes, around 1, 10 and 20, and at both ends, 0 and 99.
 */
import { expect, test } from 'vitest';
import { stageNumeral } from './stageNumeral';

test('stages are written in the glyphs of Chinese numerals', () => {
  const written = [0, 1, 3, 10, 11, 20, 21, 25, 99].map(stageNumeral);
  expect(written.join(' ')).toBe('@0# @0# @2# @9# @90# @19# @190# @194# @898#');
});
