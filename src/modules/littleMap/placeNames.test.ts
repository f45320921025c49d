/*
 * Checks which corner each name gets, written as "x,y", or undefined where it gets none.
 */
import { expect, test } from 'vitest';
import { placeNames } from './placeNames';

const spot = { x: 100, y: 100, width: 60 };
const told = (corners: ReturnType<typeof placeNames>) =>
  corners.map((corner) => corner && `${corner.x},${corner.y}`);

test('names of one spot go round it, and the one too many is left out', () => {
  // A width of 0 is an icon without a name.
  const names = [{ ...spot, width: 0 }, spot, spot, spot, spot, spot, { ...spot, x: 300 }];
  expect(told(placeNames(names))).toEqual([
    undefined,
    '70,73',
    '70,109',
    '109,91',
    '31,91',
    undefined,
    '270,73',
  ]);
});

test("a name covers nobody else's icon, and stays in the picture", () => {
  // This icon blocks the place above; below, 109 + 18 passes the height of 120, so the right
  // remains.
  const nameless = { width: 0, y: 82 };
  expect(told(placeNames([spot, { ...nameless, x: 110 }], 120))).toEqual(['109,91', undefined]);
  expect(told(placeNames([{ ...spot, y: 12 }]))).toEqual(['70,21']);
});
