import { expect, test } from 'vitest';
import { placeNames } from './placeNames';

test('names of one spot go round it, and the one too many is left out', () => {
  const spot = { x: 100, y: 100, width: 60 };
  const corners = placeNames([{ ...spot, width: 0 }, spot, spot, spot, spot, spot, { ...spot, x: 300 }]);
  expect(corners.map((corner) => corner && `${corner.x},${corner.y}`)).toEqual([
    undefined,
    '70,73',
    '70,109',
    '109,91',
    '31,91',
    undefined,
    '270,73',
  ]);
});
