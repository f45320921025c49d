/*
 * Checks both forms of a place's value against a small set of texts put in place of the real ones.
 */
import { expect, test } from 'vitest';
import { Lang } from '../../core/Lang';
import { placeValue } from './placeValue';

test('a value fills its text with its parts, or follows it in ten-thousands', () => {
  Lang.all = { 1: '{turn}转{level}级', 2: '战力：', 3331: '万' };
  expect(placeValue(1, '3;10', 0)).toBe('3转10级');
  // 25000 without decimals is cut to 2万, not rounded up; an empty value counts as 0.
  const cases = [
    ['25000', 0, '2万'],
    ['25000', 1, '2.5万'],
    ['9000', 1, '9000'],
    ['', 1, '0'],
  ] as const;
  for (const [value, decimals, shown] of cases) expect(placeValue(2, value, decimals)).toBe(`战力：${shown}`);
});
