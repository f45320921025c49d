import { expect, test } from 'vitest';
import { BezierUtils } from '../spare/BezierUtils';
import { GameMathUtils } from '../spare/GameMathUtils';
import { Tools } from '../spare/Tools';
import { Vector2D2 } from '../spare/Vector2D2';

test('lists are sorted by their fields, equal records keeping their order', () => {
  const list = [
    { id: 3, lv: 1 },
    { id: 1, lv: 2 },
    { id: 2, lv: 2 },
    { id: 1, lv: 1 },
  ];
  const ids = (sorted: typeof list) => sorted.map(({ id, lv }) => `${id}/${lv}`).join(' ');
  expect(ids(Tools.sortIn([...list], 'lv', false))).toBe('1/2 2/2 3/1 1/1');
  expect(ids(Tools.sortOn([...list], ['lv', 'id']))).toBe('1/1 3/1 1/2 2/2');
  const byFlags = [...list];
  Tools.sortOnNew(byFlags, ['lv', 'id'], [false, true]);
  expect(ids(byFlags)).toBe('1/2 2/2 1/1 3/1');
  expect(Tools.sortArrayRandom([1, 2, 3]).sort()).toEqual([1, 2, 3]);
});

test('texts become lists and numbers', () => {
  expect(Tools.StringToArrays('a,b;c')).toEqual([['a', 'b'], ['c']]);
  expect(Tools.StringToArrays('a|b;c', ';_|')).toEqual([['a', 'b'], ['c']]);
  expect(Tools.ArrayStrToNum(Tools.StringToArrays('1,2;3'))).toEqual([[1, 2], [3]]);
  expect(
    Object.keys(
      Tools.ArrayToObject(
        [
          { id: 1, lv: 2 },
          { id: 1, lv: 3 },
        ],
        'id_lv',
      ),
    ),
  ).toEqual(['1_2', '1_3']);
  expect([Tools.ObjectToArray({}), Tools.ObjectToArray({ a: 1 }, undefined, () => false)]).toEqual([
    undefined,
    [],
  ]);
  expect([0, '', NaN, false, null].map(Tools.isEmpty)).toEqual([false, true, true, false, true]);
  expect([
    Tools.addDecimals(0.1, 0.2),
    Tools.addDecimals(2.71828, 0),
    Tools.addDecimals(-1, 0.33335),
  ]).toEqual([0.3, 2.7182, -0.6667]);
});

test('tiles, pixels and directions', () => {
  expect([Tools.tile2world(0, 0), Tools.world2tile(12, 12, true), Tools.world2tile(37.5, 37.5)]).toEqual([
    { x: 12, y: 12 },
    { x: 0, y: 0 },
    { x: 1, y: 1 },
  ]);
  const vectors = [
    [0, -1],
    [1, -1],
    [1, 0],
    [1, 1],
    [0, 1],
    [-1, 1],
    [-1, 0],
    [-1, -1],
    [0, 0],
  ];
  expect(vectors.map(([dx, dy]) => Tools.getDirByDistance(dx, dy))).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 2]);
  expect(Tools.getDistance(0, 0, 3, -1)).toBe(3);
  expect([49, 50].map((x) => Tools.checkInEcllipse(0, 0, x, 0, 2))).toEqual([true, false]);
});

test('angles and points of the map', () => {
  const zero = { x: 0, y: 0 };
  const around = [
    { x: 9, y: 0 },
    { x: 0, y: -9 },
    { x: -9, y: 0 },
    { x: 0, y: 9 },
  ];
  expect(around.map((to) => GameMathUtils.getAngelByPoins(zero, to))).toEqual([0, 90, 180, 270]);
  expect(around.map(({ x, y }) => GameMathUtils.getTowPointsAngle2(0, 0, x, y))).toEqual([0, 270, 180, 90]);
  expect([-30, 725, 360].map(GameMathUtils.fixAngle)).toEqual([330, 5, 0]);
  expect({ ...GameMathUtils.fixMousePoint2(3, 0, 0, 0, 5) }).toEqual({ x: 3, y: 0 });
  expect({ ...GameMathUtils.fixMousePoint2(3, 0, 0, 0, 1) }).toEqual({ x: 1, y: 0 });
  expect(GameMathUtils.getRectByValue(zero, { x: 2, y: 0 }, 10, 3)).toEqual([
    { x: 0, y: 3 },
    { x: 10, y: 3 },
    { x: 10, y: -3 },
    { x: 0, y: -3 },
  ]);
  expect(GameMathUtils.getRectByValue(zero, zero, 10, 3)).toBeNull();
  expect(BezierUtils.createBezierPoints([zero, { x: 10, y: 20 }, { x: 20, y: 0 }], 2)).toEqual([
    zero,
    { x: 10, y: 10 },
  ]);
});

test('vectors', () => {
  const vector = Vector2D2.fromString('3:4')!;
  expect([vector.length, Vector2D2.fromString('3:4:5'), Vector2D2.fromString('a:1')]).toEqual([
    5,
    null,
    null,
  ]);
  vector.length = 10;
  expect([vector.x, vector.y].map(Math.round)).toEqual([6, 8]);
  expect(vector.rotateAbout(90, { x: 6, y: 0 }).x).toBeCloseTo(-2);
  expect(new Vector2D2().normalize().equalsZero()).toBe(true);
});
