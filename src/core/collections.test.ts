/*
 * Covers a dictionary and the readers of byte streams. `keys` and `values` are taken once, before
 * anything is set, so the checks also need both arrays to be changed in place.
 */
import { expect, test } from 'vitest';
import { ByteStream } from '../kit/bytes/ByteStream';
import { Dictionary } from './Dictionary';
import { ByteUtils } from './spare/ByteUtils';

test('a dictionary keeps the order of its keys and tells 5 from "5"', () => {
  const map = new Dictionary<unknown, string>();
  const { keys, values } = map;
  for (const [key, value] of [
    [5, 'a'],
    ['5', 'b'],
    [6, 'c'],
    [5, 'd'],
  ])
    map.set(key, String(value));
  expect([keys, values]).toEqual([
    [5, '5', 6],
    ['d', 'b', 'c'],
  ]);
  // Removing 5 moves 6 from index 2 to 1.
  expect([map.remove(5), map.remove(5), map.indexOf(6), map.get('5')]).toEqual([true, false, 1, 'b']);
  map.clear();
  expect([keys, map.get('5')]).toEqual([[], undefined]);
});

test('large numbers and lists in bytes', () => {
  // The high word comes first: 1 × 2^32 + 2.
  const bytes = new ByteStream(Uint8Array.of(0, 0, 0, 1, 0, 0, 0, 2), false);
  expect(ByteUtils.readQword(bytes)).toBe(2 ** 32 + 2);
  bytes.clear();
  bytes.writeString('1,2;3');
  bytes.position = 0;
  expect(ByteUtils.readStringArray(bytes)).toEqual([['1', '2'], ['3']]);
});
