/*
 * Checks the walk grid on small maps drawn as text, where each string is a row and the first one
 * lies farthest away. Cells, heights, lines of sight, routes and temporary blocks are tried in
 * turn. `AstarUtil` keeps its state in static fields, so each test sets its own grid first.
 */
import { expect, test } from 'vitest';
import { Vector2D } from '../../math/Vector2D';
import { Vector3D } from '../../math/Vector3D';
import { makeGrid } from '../../testing/makeScene';
import { AstarUtil } from './AstarUtil';

const at = (x: number, y: number) => AstarUtil.getWorldPosByStart2D(new Vector2D(x, y));
const cells = (text: string) => text.split(' ').map((cell) => new Vector2D(...cell.split(',').map(Number)));
/**
 * A missing route gives undefined, which the table of routes expects where no way exists.
 */
const textOf = (path: Vector2D[] | null) => path?.map(({ x, y }) => `${x},${y}`).join(' ');

test('cells count rows from the far side, and heights from the near one', () => {
  AstarUtil.setData(makeGrid('...', '.8.', '.4.'));
  expect(at(1, 2)).toEqual(new Vector3D(15, 3, 5));
  expect(AstarUtil.getGrapIndexByPos(at(1, 2))).toEqual(new Vector2D(1, 2));
  // Rows are 3 - z / 10, cut to a whole number: 9.5 gives 2.05 and so row 2, 10.5 gives 1.95 and
  // so row 1.
  const rows = [0.5, 9.5, 10.5, 29.5].map((z) => AstarUtil.getGrapIndexByPos(new Vector3D(15, 0, z))?.y);
  expect(rows).toEqual([2, 2, 1, 0]);
  // The border itself counts as outside, so x = 0 finds no cell.
  expect(AstarUtil.getGrapIndexByPos(new Vector3D(0, 0, 5))).toBeNull();
  const heights = [
    [5, 5],
    [10, 5],
    [5, 0],
    [15, 5],
    [-5, 5],
    [16, 5],
  ].map(([x, z]) => AstarUtil.getHeightByPos(new Vector3D(x, 0, z)));
  // Heights sit on the middles of cells. At 10, 5 the point is halfway between 8 and 0, which
  // gives 4; at 5, 0 it is halfway between 4 and 8, which gives 6.
  expect(heights).toEqual([8, 4, 6, 0, -500, -500]);
});

test.each([
  { what: 'straight where it can', to: [0, 3], way: '0,1 0,3' },
  { what: 'around a wall without cutting its corner', to: [3, 1], way: '0,1 0,2 1,3 2,3 3,3 3,2 3,1' },
  { what: 'up to a blocked goal', to: [2, 1], way: '0,1 1,1' },
  { what: 'not into a closed yard', to: [5, 1], way: undefined },
  { what: 'not onto a jump cell', to: [1, 4], way: undefined },
])('a route leads $what', ({ to: [x, y], way }) => {
  // For the blocked goal 2,1 the point steps from x = 25 towards the walker until x = 19, which
  // lies in the free cell 1,1.
  AstarUtil.setData(makeGrid('..#.#.', '..#.#.', '..#.##', '......', '.j....'));
  expect(textOf(AstarUtil.findPath3D(at(0, 1), at(x!, y!)))).toBe(way);
});

test('a straight way leads past no blocked corner', () => {
  AstarUtil.setData(makeGrid('..#.', '.#..', '....', '....'));
  const isStraight = (way: string) => {
    const [from, to] = cells(way);
    return AstarUtil.findStraightLine(from!, to!);
  };
  // The first two pass between two blocked corners, and 0,1 to 3,3 touches the blocked cell 1,1 on
  // its way. The last has no steps, so it counts as straight although its cell is blocked.
  expect(['1,0 2,1', '2,1 1,0', '0,1 1,2', '0,2 1,3', '0,1 3,3', '1,1 1,1'].map(isStraight)).toEqual([
    false,
    false,
    false,
    true,
    false,
    true,
  ]);
});

test('without a grid, cells are where they are going to be, whatever grid there was before', () => {
  AstarUtil.setData({ ...makeGrid('..', '..'), midu: 40 });
  AstarUtil.forget();
  // Plain cells have a side of 10 and rows that are not flipped: 3,5 has its middle at 35, 55.
  expect([AstarUtil.midu, at(3, 5)]).toEqual([10, new Vector3D(35, 0, 55)]);
  expect(AstarUtil.getGrapIndexByPos(at(3, 5))).toEqual(new Vector2D(3, 5));
});

test('shortens ways', () => {
  AstarUtil.setData(makeGrid('....', '###.', '###.'));
  const way = cells('0,0 1,0 2,0 3,0 3,1 3,2');
  expect(textOf(AstarUtil.simplifyAstar(way))).toBe('0,0 3,0 3,2');
  expect(textOf(AstarUtil.turnLineAstar(way))).toBe('0,0 3,0 3,2');
});

test('blocks that overlap, and those that others replace, leave the grid as it was', () => {
  AstarUtil.setData(makeGrid('....', '.#..', '....'));
  const map = () =>
    AstarUtil.graphData!.grid.map((row) => row.map(({ weight }) => (weight ? '.' : '#')).join(''));
  AstarUtil.blockAry([[0, 2, 9, 3]]);
  AstarUtil.blockAry([
    [0, 0, 2, 2],
    [3, 1, 1, 0],
  ]);
  // The first block is gone from the last row. Cell 1,0 lies in both new blocks, so its second
  // backup holds 0, and only undoing them backwards brings its weight back.
  expect(map()).toEqual(['###.', '##..', '....']);
  AstarUtil.unblock();
  expect(map()).toEqual(['....', '.#..', '....']);
});

test('a grid that is set aside comes back when it is wanted', () => {
  AstarUtil.setData(makeGrid('...', '..#', '...'));
  const way = () => textOf(AstarUtil.findPath(at(0, 1), at(2, 2)));
  const before = way();
  expect(before).toMatch(/^0,1 .*2,2$/);
  AstarUtil.clear();
  // False restores nothing but keeps the grid that was set aside, so the next call can still bring
  // it back.
  AstarUtil.porcessBak(false);
  expect(AstarUtil.navmeshData).toBeNull();
  AstarUtil.porcessBak(true);
  expect(way()).toBe(before);
});
