/*
 * Checks the questions that can be asked of a walk grid, and the helpers built on them, with small
 * maps drawn as text. The first tests ask a `MapEditorConfig` directly; later ones hand the same
 * grid to the shared `MapModel`, where the cell questions look for their ground. That model keeps
 * its map from one test to the next, so what is expected without a map has to be asked before the
 * first `build`.
 */
import { expect, test } from 'vitest';
import { GameMapUtils } from './GameMapUtils';
import { CellType } from './MapConfigFile';
import { MapEditorConfig } from './MapEditorConfig';
import { MapModel } from './MapModel';
import * as cells from './spare/cells';
import { testGrid } from './testGrid';

const grid = new MapEditorConfig(
  testGrid('..........', '...####...', '...#..#...', '...#..#~..', '...####...', '..........'),
);

test('what lies outside the grid is blocked', () => {
  // Unchecked, the first two would land on free tiles of a neighbouring row: 5 * 10 - 1 is 49,
  // tile 9, 4, and 0 * 10 + 10 is tile 0, 1.
  const places = [
    [-1, 5],
    [10, 0],
    [0, 6],
    [Number.NaN, 0],
  ] as const;
  for (const [column, row] of places) {
    expect([grid.isSolid(column, row), grid.getCellType(column, row)]).toEqual([true, CellType.NORMAL_STOP]);
    expect(grid.isTransparent(column, row)).toBe(false);
  }
  expect(() => grid.getTileArea(10, 0)).toThrow('区域超出索引');
});

test('every question is about the column and row that it names, whatever fraction they carry', () => {
  const config = testGrid('...', '..~');
  // Index 5 is tile 2, 1, the sandy one. Fractions must go before the row is multiplied: 1.9 * 3 +
  // 2.9 would point at 8.6.
  const at = 1 * 3 + 2;
  config.pathAreas[at] = 7;
  config.clientAreas[at] = 8;
  config.serverAreas[at] = 9;
  config.transparents[at] = 1;
  const other = new MapEditorConfig(config);
  const answers = (column: number, row: number) => [
    other.getTileArea(column, row),
    other.getClientArea(column, row),
    other.getServerArea(column, row),
    other.getCellType(column, row),
    other.isTransparent(column, row),
  ];
  expect(answers(2.9, 1.9)).toEqual([7, 8, 9, CellType.SANDY_CANGO, true]);
  expect(answers(1, 1)).toEqual([1, 0, 0, CellType.NORMAL_CANGO, false]);
});

test('ground without a path area is blocked, whatever its kind', () => {
  const config = testGrid('..');
  config.pathAreas[1] = -1;
  const other = new MapEditorConfig(config);
  expect([other.isSolid(0, 0), other.isSolid(1, 0)]).toEqual([false, true]);
});

test('finds the nearest walkable tile', () => {
  const free = { x: 8, y: 1 };
  expect(grid.getGroundWalkableTile(free)).toBe(free);
  // The free tiles above and below are equally near; this pins the choice of the lower one, inside
  // the house.
  expect(grid.getGroundWalkableTile({ x: 5, y: 1 })).toEqual({ x: 5, y: 2 });
  expect(grid.getGroundWalkableTile({ x: -1, y: 0 })).toBeNull();
  const closed = new MapEditorConfig(testGrid('####', '####', '####', '###.'));
  expect(closed.getGroundWalkableTile({ x: 0, y: 0 })).toEqual({ x: 3, y: 3 });
  expect(new MapEditorConfig(testGrid('##', '##')).getGroundWalkableTile({ x: 0, y: 0 })).toBeNull();
});

// The corner case runs along x + y = 4 and so through 3, 1, the corner of a wall tile. The last
// case stands on a wall, yet a line without length meets nothing.
test.each([
  [[0, 0, 9, 0], false],
  [[0, 2, 9, 2], true],
  [[9, 2, 0, 2], true],
  [[5, 0, 5, 5], true],
  // Past the corner of the house: touching it counts.
  [[1, 2, 3, 0], true],
  [[0, 2, 2, 0], false],
  [[3, 3, 3, 3], false],
] as const)('a line over the tiles %j meets a wall: %s', ([sx, sy, ex, ey], isMet) => {
  expect(grid.hasBarrier(sx, sy, ex, ey)).toBe(isMet);
});

test('finds ground of a kind under a line', () => {
  expect(grid.hasCellType(7, 0, 7, 5, CellType.SANDY_CANGO)).toBe(true);
  expect(grid.hasCellType(8, 0, 8, 5, CellType.SANDY_CANGO)).toBe(false);
});

test('the ground of the shown map is asked by tile and by pixel, also when there is none', () => {
  expect([cells.isNormal(0, 0), cells.hasCellType(7, 0, 7, 5, CellType.SANDY_CANGO)]).toEqual([false, false]);
  MapModel.instance.build({ config: grid, miniMap: '', trigger: null });
  const kinds = [
    [0, 0],
    [7, 3],
    [3, 1],
    [-1, 0],
  ].map(([column, row]) => [cells.isNormal(column, row), cells.isDeepWaters(column, row)]);
  expect(kinds).toEqual([
    [true, false],
    [false, false],
    [false, false],
    [false, false],
  ]);
  // Sand fills column 7, pixels 175 to 199, so the neighbours on both sides must miss it.
  const below = [174, 175, 199, 200].map((x) => cells.checkCellType(x, 20, x, 125, CellType.SANDY_CANGO));
  expect(below).toEqual([false, true, true, false]);
});

test('a straight way ends before the wall, or with `crossBlock` at its far side; beside one it still leads towards it', () => {
  MapModel.instance.build({ config: grid, miniMap: '', trigger: null });
  const reach = (...way: [number, number, number, number, boolean?]) => {
    const { x, y } = GameMapUtils.getRayWalkablePixel(...way);
    return [x, y];
  };
  expect(reach(10, 10, 240, 12)).toEqual([240, 12]);
  // The wall begins at x = 75, and the way ends 5.5 pixels before it. A start at 72.5, already
  // nearer than that, still gains one pixel.
  expect(reach(12.5, 62.5, 237.5, 62.5)).toEqual([69.5, 62.5]);
  expect(reach(12.5, 62.5, 237.5, 62.5, true)).toEqual([171.5, 62.5]);
  expect(reach(72.5, 62.5, 237.5, 62.5)).toEqual([73.5, 62.5]);
  // Along its foot the way is free.
  expect(reach(12.5, 12.5, 237.5, 20)).toEqual([237.5, 20]);
});

test('the borders of view blocks lie half a tile early', () => {
  // The border is at 787.5, which is 800 less half a tile of 12.5.
  const blocks = [787, 788].map((x) => ({ ...GameMapUtils.getBlockByPixel(x, 0) }));
  expect(blocks).toEqual([
    { x: 0, y: 0 },
    { x: 1, y: 0 },
  ]);
});

test('a ring of tiles and its outlines', () => {
  // Tiles come row by row: five on top, two in each of three rows, five at the bottom.
  const ring = GameMapUtils.getPointsByLayer({ x: 5, y: 5 }, 2);
  expect([ring.length, ring[0], ring[5], ring[15]]).toEqual([
    16,
    { x: 3, y: 3 },
    { x: 3, y: 4 },
    { x: 7, y: 7 },
  ]);
  // Four numbers per side, from corner to corner around the tile, the form that
  // `addDynamicBlockArea` takes.
  expect(GameMapUtils.getCoordinates([{ x: 1, y: 0 }])).toEqual([
    25, 0, 50, 0, 50, 0, 50, 25, 50, 25, 25, 25, 25, 25, 25, 0,
  ]);
});
