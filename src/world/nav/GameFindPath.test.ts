/*
 * Tests the path finder on maps drawn as text, some random and some made for a single case.
 * Helpers that share nothing with the search judge the random ones: a flood fill tells whether a
 * way exists, a geometric check whether a leg touches a wall, and a search by single steps how
 * long the way needs to be. Seeded numbers repeat the same maps with each run. The finder refills
 * one list per call, so a path has to be read before the next search.
 */
import { describe, expect, test } from 'vitest';
import type { Place } from '../../core/helpers/tiles';
import { DynamicBlockAreas } from './DynamicBlockAreas';
import { GameFindPath } from './GameFindPath';
import { configOf, isBlocked, type Picture, randomMap, seededRandom } from './testing';

function finderOn(map: Picture) {
  const finder = new GameFindPath(25);
  finder.init(configOf(map));
  return finder;
}

const isSame = (a: Place, b: Place) => a.x === b.x && a.y === b.y;

/** Whether the straight line between the middles of two tiles touches a blocked tile, be it at a corner. */
function meetsWall(map: Picture, a: Place, b: Place) {
  // Tells on which side of the line a corner lies, by the sign of a cross product; 0 is on the
  // line. The 0.5 moves from a tile's corner to its middle.
  const side = (x: number, y: number) =>
    Math.sign((x - a.x - 0.5) * (b.y - a.y) - (y - a.y - 0.5) * (b.x - a.x));
  for (let y = Math.min(a.y, b.y); y <= Math.max(a.y, b.y); y++) {
    for (let x = Math.min(a.x, b.x); x <= Math.max(a.x, b.x); x++) {
      if (!isBlocked(map, x, y)) continue;
      const sides = [side(x, y), side(x + 1, y), side(x, y + 1), side(x + 1, y + 1)];
      // A tile is missed when its four corners lie strictly on one side. From 0, 0 to 1, 1 the
      // corners of tile 1, 0 give 1, 1, 0 and 1: the zero makes it a touch.
      if (!sides.every((value) => value > 0) && !sides.every((value) => value < 0)) return true;
    }
  }
  return false;
}

/** Numbers the connected pieces of free ground; 0 is blocked. */
function labelGround(map: Picture) {
  const labels = map.map((line) => [...line].map(() => 0));
  let label = 0;
  map.forEach((line, row) =>
    [...line].forEach((_, column) => {
      const queue = [[column, row]];
      if (labels[row][column] === 0 && !isBlocked(map, column, row)) label++;
      // The list grows while it is being walked, which makes this a flood fill. Only the four
      // sides count as neighbours, since a step between two tiles that meet at a corner would
      // touch the walls beside it. No bounds are checked here: `isBlocked` has to answer true
      // outside the map.
      for (const [x, y] of queue) {
        if (isBlocked(map, x, y) || labels[y][x] !== 0) continue;
        labels[y][x] = label;
        queue.push([x + 1, y], [x - 1, y], [x, y + 1], [x, y - 1]);
      }
    }),
  );
  return labels;
}

/** How far the free tiles are from one of them, by steps to any of the eight around. */
function distancesFrom(map: Picture, from: Place) {
  const distances = map.map((line) => [...line].map(() => Infinity));
  distances[from.y][from.x] = 0;
  const queue = [from];
  for (const { x, y } of queue) {
    for (const [dx, dy] of [-1, 0, 1].flatMap((step) => [-1, 0, 1].map((other) => [step, other]))) {
      // A diagonal step needs both tiles beside it free as well, so that it cuts no corner.
      const isFree = [
        [dx, dy],
        [dx, 0],
        [0, dy],
      ].every(([right, down]) => !isBlocked(map, x + right, y + down));
      const distance = distances[y][x] + Math.hypot(dx, dy);
      // A tile is queued again whenever a shorter way to it turns up. The small margin keeps
      // rounding from passing as an improvement, and also drops the step of 0, 0.
      if (!isFree || distance >= distances[y + dy][x + dx] - 1e-9) continue;
      distances[y + dy][x + dx] = distance;
      queue.push({ x: x + dx, y: y + dy });
    }
  }
  return distances;
}

const lengthOf = (path: readonly Place[]) =>
  path.reduce((sum, tile, i) => sum + (i && Math.hypot(tile.x - path[i - 1].x, tile.y - path[i - 1].y)), 0);

describe('GameFindPath', () => {
  test('on random maps it finds a way exactly when there is one, and never through a wall', () => {
    const random = seededRandom(2024);
    const faults: string[] = [];
    let found = 0;
    for (let round = 0; round < 60; round++) {
      const map = randomMap(random, 45, 35);
      const labels = labelGround(map);
      const finder = finderOn(map);
      const pick = (): Place => {
        // Draws until it hits free ground, so the map must have some.
        for (;;) {
          const tile = { x: Math.floor(random() * 45), y: Math.floor(random() * 35) };
          if (!isBlocked(map, tile.x, tile.y)) return tile;
        }
      };
      for (let i = 0; i < 80; i++) {
        const [start, over] = [pick(), pick()];
        const path = finder.findPath(start, over);
        const isReachable = labels[start.y][start.x] === labels[over.y][over.x];
        const isWhole = path.length > 0 && isSame(path[0], start) && isSame(path.at(-1)!, over);
        const isFree = path.every((tile, step) => step === 0 || !meetsWall(map, path[step - 1], tile));
        // Both directions count: a way that is missing although the ground is connected, and one
        // that arrives although it is not. Touching a wall is a fault even if the way ends short.
        if (isWhole !== isReachable || !isFree) {
          faults.push(`from ${start.x}, ${start.y} to ${over.x}, ${over.y} in round ${round}`);
        }
        if (isWhole) found++;
      }
    }
    expect(faults).toEqual([]);
    // Of 4800 searches enough must succeed, or the check for walls would have had little to look
    // at.
    expect(found).toBeGreaterThan(2000);
  });

  test('takes no long way round', () => {
    const random = seededRandom(7);
    let worst = 0;
    for (let round = 0; round < 60; round++) {
      // Pillars in a hall, as on many maps.
      const map = Array.from({ length: 40 }, () => Array.from({ length: 40 }, () => '.'));
      for (let i = 0; i < 12; i++) {
        // Pillars start at 2 to 33 and are four tiles wide, so the rim stays free and a start in
        // row 0 is never blocked.
        const [left, top] = [2 + Math.floor(random() * 32), 2 + Math.floor(random() * 32)];
        for (let y = top; y < top + 4; y++) map[y].fill('#', left, left + 4);
      }
      const hall = map.map((line) => line.join(''));
      const finder = finderOn(hall);
      const start = { x: Math.floor(random() * 40), y: 0 };
      const distances = distancesFrom(hall, start);
      for (let i = 0; i < 20; i++) {
        const over = { x: Math.floor(random() * 40), y: Math.floor(random() * 40) };
        const shortest = distances[over.y][over.x];
        // Leaves out targets that can't be reached, and near ones, where a small bend weighs too
        // much in the ratio.
        if (shortest < 10 || shortest === Infinity) continue;
        worst = Math.max(worst, lengthOf(finder.findPath(start, over)) / shortest);
      }
    }
    expect(worst).toBeLessThan(1.25);
  });

  test('keeps a tile away from walls where there is room, and squeezes through where there is none', () => {
    const finder = finderOn([
      '.....##.....',
      '.....##.....',
      '.....##.....',
      '............',
      '............',
      '............',
      '............',
    ]);
    const lowest = (over: Place) => Math.max(...finder.findPath({ x: 2, y: 1 }, over).map((tile) => tile.y));
    // The wall ends at the lower edge of row 2. With room on both sides the way turns a full tile
    // below it; tile 7 has its middle only half a tile from the wall, and there the way passes
    // through row 3.
    expect(lowest({ x: 9, y: 1 })).toBe(4);
    expect(lowest({ x: 7, y: 1 })).toBe(3);

    const narrow = finderOn(['.....', '##.##', '.....']);
    expect(narrow.findPath({ x: 0, y: 0 }, { x: 4, y: 2 })).toEqual([
      { x: 0, y: 0 },
      { x: 2, y: 0 },
      { x: 2, y: 2 },
      { x: 4, y: 2 },
    ]);
  });

  test('goes through a gap rather than far around', () => {
    const open = '.'.repeat(33);
    const finder = finderOn([open, open, open, `#####.${'#'.repeat(24)}...`, open, open, open]);
    // From column 7 the gap at column 5 is near, while the wide opening starts at column 30. From
    // column 29 that opening is the near one, and column 31 keeps a tile away from its wall.
    const furthest = (x: number) =>
      Math.max(...finder.findPath({ x, y: 1 }, { x, y: 5 }).map((tile) => tile.x));
    expect([furthest(7), furthest(29)]).toEqual([7, 31]);
  });

  test('fills one and the same list with each call', () => {
    const finder = finderOn(['...', '.#.', '...']);
    const first = finder.findPath({ x: 0, y: 0 }, { x: 2, y: 0 });
    expect(first.length).toBeGreaterThan(1);
    // The second call empties the list behind `first` and fills it with the one tile that is both
    // start and target.
    expect(finder.findPath({ x: 0, y: 0 }, { x: 0, y: 0 })).toBe(first);
    expect(first).toEqual([{ x: 0, y: 0 }]);
  });

  // For 100 the target corner is 475, 75 and the walker goes from 87.5 in steps of 25. At 362.5 he
  // is still 113 pixels away, at 387.5 about 88, which is tile 15. The target's own middle is 17.7
  // from that corner, so 10 is never reached and the way stays whole; with 9999 no point is far,
  // and nothing is cut either.
  test.each([
    { distance: 0, end: 19 },
    // Steps of one tile from the start's middle; the distance counts to the target tile's corner.
    { distance: 100, end: 15 },
    { distance: 10, end: 19 },
    { distance: 9999, end: 19 },
  ])('ends at tile $end for a stand distance of $distance', ({ distance, end }) => {
    const finder = finderOn(Array.from({ length: 7 }, () => '.'.repeat(22)));
    expect(finder.findPath({ x: 3, y: 3 }, { x: 19, y: 3 }, distance).at(-1)).toEqual({ x: end, y: 3 });
  });

  test('leads around dynamic areas while they last', () => {
    const finder = finderOn(['.......', '.......', '.......', '.......', '.......']);
    const coordinates = [[75, 0, 75, 125]];
    const areas = new DynamicBlockAreas({
      // A getter, because `init` replaces the mesh: a copied value would tie the areas to the
      // first map.
      get mesh() {
        return finder.mesh;
      },
      coordinates,
    });
    const find = () => finder.findPath({ x: 1, y: 2 }, { x: 5, y: 2 }).length;
    const free = find();

    // This line leaves the lowest row of tiles open; outline 0 runs the full height of 125 and
    // closes the map.
    areas.setSolidsByDynamicBlock('trap', true, [75, 0, 75, 100]);
    const area = areas.getDynamicBlockArea('trap');
    // The same id with the longer outline must change nothing, or the next search would find no
    // way.
    areas.addDynamicBlockArea('trap', coordinates[0]);
    expect(areas.getDynamicBlockArea('trap')).toBe(area);
    expect(find()).toBeGreaterThan(free);

    areas.addDynamicBlockArea(0);
    expect(find()).toBe(0);
    // There is no outline 1, so nothing is blocked and the id stays unknown.
    areas.addDynamicBlockArea(1);
    expect(areas.hasDynamicBlock(1)).toBe(false);

    areas.removeDynamicBlockArea(0);
    areas.setSolidsByDynamicBlock('trap', false);
    // Removing an area that is already gone does nothing.
    areas.removeDynamicBlockArea('trap');
    expect(find()).toBe(free);

    // What was put into the mesh of an earlier map neither counts nor disturbs on the next.
    areas.addDynamicBlockArea(0);
    finder.init(configOf(['.......', '.......', '.......', '.......', '.......']));
    expect(areas.hasDynamicBlock(0)).toBe(false);
    // The area remembers its own mesh, so the removal goes to the old one and leaves the new map
    // alone.
    areas.removeDynamicBlockArea(0);
    expect(find()).toBe(free);
  });
});
