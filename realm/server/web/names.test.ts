/*
 * Fixes `Math.random`, so that the whole name is known beforehand.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { randomName } from './names';

afterEach(() => void vi.restoreAllMocks());

// Only 0 lies below 0.25 and so gets a two-character family.
test.each([
  [0, '欧阳云飞', '欧阳清歌'],
  [0.5, '余凌霄', '余晚晴'],
  [0.9999, '文啸天', '文初晴'],
])('a name drawn with %f is one for a man or one for a woman', (drawn, man, woman) => {
  vi.spyOn(Math, 'random').mockReturnValue(drawn);
  expect(['1', '2'].map(randomName)).toEqual([man, woman]);
});
