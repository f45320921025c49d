/*
 * Pins down by example how the small helpers behave: lists, texts, tiles and items first, then the
 * angles and curves of the map, then vectors. The expected values are mostly literal results, so a
 * changed rounding, order or direction shows up here. The test on selling items first puts a stub
 * store and stub item records in the shared places that the helpers read.
 */
import { expect, test, vi } from 'vitest';
import { contributions } from '../contributions';
import { BezierUtils } from '../spare/BezierUtils';
import { GameMathUtils } from '../spare/GameMathUtils';
import { Tools } from '../spare/Tools';
import { Vector2D2 } from '../spare/Vector2D2';
import { giveModels } from '../testModels';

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
  // The result is not used, since this one sorts the given array in place. The flags say ascending
  // for each field: the level falls, and within a level the id rises.
  Tools.sortOnNew(byFlags, ['lv', 'id'], [false, true]);
  expect(ids(byFlags)).toBe('1/2 2/2 1/1 3/1');
  // With the draw fixed at 0 the shuffle is predictable: swapping the last with the first gives
  // 3,2,1, then the second with the first gives 2,3,1.
  const random = vi.spyOn(Math, 'random').mockReturnValue(0);
  expect(Tools.sortArrayRandom([1, 2, 3])).toEqual([2, 3, 1]);
  random.mockRestore();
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
  // Four decimals are kept and the rest is cut downwards, not towards zero: 2.71828 gives 2.7182,
  // but -0.66665 gives -0.6667.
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
  // y grows downwards, so 0/-1 is up. The numbers go clockwise from there, and no movement at all
  // counts as 2, to the right.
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
  // The same four points, but measured clockwise on the screen, where the function above measures
  // against the clock, so one can't stand in for the other.
  expect(around.map(({ x, y }) => GameMathUtils.getTowPointsAngle2(0, 0, x, y))).toEqual([0, 270, 180, 90]);
  expect([-30, 725, 360].map(GameMathUtils.fixAngle)).toEqual([330, 5, 0]);
  expect({ ...GameMathUtils.fixMousePoint2(8, 12, 2, 4, 11) }).toEqual({ x: 8, y: 12 });
  // From 2/4 to 8/12 is 6/8, a length of 10. A limit of 11 leaves the point alone, while 5 halves
  // the way to 3/4 and ends at 5/8.
  expect({ ...GameMathUtils.fixMousePoint2(8, 12, 2, 4, 5) }).toEqual({ x: 5, y: 8 });
  // The second point gives just the direction. The length of 10 starts at the first point, and 3
  // is half the width.
  expect(GameMathUtils.getRectByValue(zero, { x: 2, y: 0 }, 10, 3)).toEqual([
    { x: 0, y: 3 },
    { x: 10, y: 3 },
    { x: 10, y: -3 },
    { x: 0, y: -3 },
  ]);
  expect(GameMathUtils.getRectByValue(zero, zero, 10, 3)).toBeNull();
  // The two points stand at the start and at half of the curve; its end, 20/0, is not among them.
  expect(BezierUtils.createBezierPoints([zero, { x: 10, y: 20 }, { x: 20, y: 0 }], 2)).toEqual([
    zero,
    { x: 10, y: 10 },
  ]);
});

test('directions and depths of the map lead back to where they came from', () => {
  const from = Tools.tile2world(4, 4);
  // The expected number below is taken from 12, not 4, so that 5 to 7 don't turn negative:
  // direction 5 gives 7, not -1.
  for (let direction = 0; direction < 8; direction++) {
    const to = GameMathUtils.getPostionByDirDistance(from, direction, 50);
    expect(Math.hypot(to.x - from.x, to.y - from.y)).toBeCloseTo(50);
    // There 0 is down and it goes against the clock; here 0 is up and it goes with it.
    expect(Tools.getDirByPoint(from.x, from.y, to.x, to.y)).toBe((12 - direction) % 8);
  }
  expect(GameMathUtils.getMapYFrom3dZ(GameMathUtils.get3dZFromMapY(70))).toBeCloseTo(70);
  const turned = [0, 90, 180, 270].map((angle) => GameMathUtils.getAngelThreeByAngleTwo(angle));
  expect(turned.map(Math.round)).toEqual([-90, 180, 90, 0]);
  expect(GameMathUtils.absNum(-3)).toBe(3);
});

test('small questions about lists', () => {
  expect(Tools.ArrayMultipleValue([['I1', '2']], 3)).toEqual([['I1', 6]]);
  expect([[], [1, 'a'], [1, '']].map(Tools.isAllTrue)).toEqual([true, true, false]);
  expect(Tools.getArrayByObject({ b: 1, a: 2 })).toEqual([1, 2]);
  expect(Tools.getGID()).not.toBe(Tools.getGID());
});

test('who can sell an item, and whether there is a way to it', () => {
  const getOffer = (key: string) => (key === 'FASTBUY_I1' ? {} : undefined);
  contributions.store = { getOffer } as unknown as typeof contributions.store;
  giveModels({ props: { getPropVoByID: (id: string) => ({ I1: { way: [] }, I2: { way: [5] } })[id] } });
  const ids = ['I1', 'I2', 'I3'];
  expect(ids.map(Tools.canFastBuy)).toEqual([true, false, false]);
  // An empty list of ways counts as none, and I3, which has no record, gives false instead of
  // throwing.
  expect(ids.map(Tools.canObtain)).toEqual([false, true, false]);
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
  // The angle is in degrees. Seen from 6/0 the vector is 0/8; a quarter turn makes it -8/0, and
  // adding 6/0 back gives x = -2.
  expect(vector.rotateAbout(90, { x: 6, y: 0 }).x).toBeCloseTo(-2);
  expect(
    [new Vector2D2().normalize(), new Vector2D2(0, 3), new Vector2D2(3, 0)].map((one) => one.equalsZero()),
  ).toEqual([true, false, false]);
  expect(vector.projectOnto(new Vector2D2()).equalsZero()).toBe(true);
});

test('vectors are added, measured and turned', () => {
  const [east, south, long] = [new Vector2D2(1, 0), new Vector2D2(0, 2), new Vector2D2(3, 4)];
  const text = (vector: Vector2D2) => new Vector2D2(Math.round(vector.x), Math.round(vector.y)).toString();
  // What has no "Equals" in its name leaves the vector as it was.
  const made = [
    long.plus(south).minus(south),
    long.mult(2).div(2),
    long.times({ x: -2, y: 1 }).abs(),
    long.rotate(90),
    long.leftHandNormal(),
    long.rightHandNormal(),
    long.projectOnto(south),
    long.mult(2).clampMax(5),
    long.clone().clampMax(6),
  ];
  expect(made.map(text)).toEqual(['3:4', '3:4', '6:4', '-4:3', '4:-3', '-4:3', '0:4', '3:4', '3:4']);
  expect(long.toPoint()).toEqual({ x: 3, y: 4 });
  expect([long.magnitude, long.lengthSQ, long.distance({ x: 3, y: 1 })]).toEqual([5, 25, 3]);
  // A divisor of 0 acts like 0.0001, so 3 becomes 30000 and not Infinity.
  expect(long.div(0).x).toBe(30_000);
  expect([east.angle(south), south.angle(east), south.toGameAngle()]).toEqual([
    Math.PI / 2,
    -Math.PI / 2,
    Math.PI / 2,
  ]);

  const moving = Vector2D2.createVectorArray(2)[1];
  moving.copy(long);
  expect(text(moving)).toBe('3:4');
  moving.vAngle = 0;
  expect(text(moving)).toBe('5:0');
  // A fifth of the way from 5/0 to 0/10 is 4/2. These steps change `moving` itself, so their order
  // matters.
  expect(text(moving.interpEquals(0.2, { x: 0, y: 10 }))).toBe('4:2');
  moving.forAngleEquals(Math.PI / 2);
  expect(text(moving)).toBe('0:1');
});
