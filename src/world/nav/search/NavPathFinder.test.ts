/*
 * Runs the path finder on small meshes and compares its paths with points worked out by hand, then
 * with the distance to walls on seeded random maps. `finderOn` turns a picture into a mesh and a
 * `find` function that the tests share. The last test checks the heap behind the search by itself,
 * against a plain sort.
 */
import { describe, expect, test } from 'vitest';
import { Geom2D } from '../mesh/Geom2D';
import { NavRectMeshFactory } from '../mesh/NavRectMeshFactory';
import { configOf, type Picture, randomMap, seededRandom } from '../testing';
import { NavPathFinder } from './NavPathFinder';
import { OpenList } from './OpenList';

type Point = [x: number, y: number];

function finderOn(map: Picture) {
  const { columns, rows, coordinates } = configOf(map);
  const mesh = NavRectMeshFactory.buildRectangle(columns * 25, rows * 25);
  for (const outline of coordinates) mesh.insertConstraintShape(outline);
  const finder = new NavPathFinder<Point>((x, y) => [x, y]);
  finder.mesh = mesh;
  const find = (from: Point, to: Point, radius: number) => {
    // A leftover point, so that an expected empty path also proves that `findPath` clears the
    // list.
    const path: Point[] = [[1, 1]];
    finder.findPath(...from, ...to, path, radius);
    return path;
  };
  return { mesh, find };
}

describe('NavPathFinder', () => {
  // Cells are 25 pixels wide, so the map measures 200 by 150 and the block spans x 50 to 150 and y
  // 50 to 100.
  const { find } = finderOn(['........', '........', '..####..', '..####..', '........', '........']);

  test('goes straight where nothing is in the way', () => {
    expect(find([10, 10], [190, 20], 5)).toEqual([
      [10, 10],
      [190, 20],
    ]);
  });

  test('bends at the corners, or around them at a distance', () => {
    expect(find([25, 85], [175, 85], 0)).toEqual([
      [25, 85],
      [50, 100],
      [150, 100],
      [175, 85],
    ]);
    const path = find([25, 85], [175, 85], 10);
    // The two ends are left out, as they lie on no arc.
    for (const [x, y] of path.slice(1, -1)) {
      expect(Math.hypot(x - (x < 100 ? 50 : 150), y - 100)).toBeCloseTo(10);
    }
    // The points of an arc lie on the sixteenths of the circle, in the walker's direction.
    const eighth = 10 * Math.SQRT1_2;
    // Counted in steps of 22.5 degrees, this arc runs from about -6.3 to -4, so only samples -6
    // and -5 lie inside it; the points before and after them are where the straight lines touch
    // the circle.
    expect(path.slice(2, 4)).toEqual([
      [expect.closeTo(50 - eighth), expect.closeTo(100 + eighth)],
      [expect.closeTo(50 - 10 * Math.sin(Math.PI / 8)), expect.closeTo(100 + 10 * Math.cos(Math.PI / 8))],
    ]);
  });

  test.each([
    { name: 'a gap that just fits', gap: 50, radius: 25, isOpen: true },
    { name: 'a gap a little too narrow', gap: 50, radius: 25.1, isOpen: false },
  ])('$name', ({ gap, radius, isOpen }) => {
    const mesh = NavRectMeshFactory.buildRectangle(400, 400);
    // Two walls in one line, four numbers each, leave the gap between x 100 and 150.
    mesh.insertConstraintShape([0, 200, 100, 200, 100 + gap, 200, 400, 200]);
    const finder = new NavPathFinder<Point>((x, y) => [x, y]);
    finder.mesh = mesh;
    const path: Point[] = [];
    finder.findPath(300, 50, 300, 350, path, radius);
    expect(path.length > 0).toBe(isOpen);
  });

  test('finds nothing at walls, on the border and behind walls', () => {
    // The wall at y 100 is only 10 away from this target, less than the radius.
    expect(find([10, 10], [100, 110], 11)).toEqual([]);
    expect(find([10, 10], [200, 50], 0)).toEqual([]);
    expect(find([10, 10], [100, 75], 0)).toEqual([]);
    expect(() => new NavPathFinder(() => 0).findPath(0, 0, 1, 1, [])).toThrow('Mesh missing');
  });

  test('keeps its distance from every wall on random maps', () => {
    const random = seededRandom(77);
    for (let round = 0; round < 8; round++) {
      const { mesh, find: findOn } = finderOn(randomMap(random, 40, 30));
      const walls = mesh.edges.vector
        .filter((edge) => edge.isConstrained)
        .map((edge) => edge.originVertex.pos);
      for (let i = 0; i < 30; i++) {
        const place = (): Point => [
          Math.floor(random() * 40) * 25 + 12.5,
          Math.floor(random() * 30) * 25 + 12.5,
        ];
        const path = findOn(place(), place(), 12);
        // Stays infinite when no path is found, and such a pair passes.
        let nearest = Infinity;
        for (let step = 1; step < path.length; step++) {
          for (const { x, y } of walls) {
            const off = Geom2D.distanceSquaredPointToSegment(x, y, ...path[step - 1], ...path[step]);
            nearest = Math.min(nearest, off);
          }
        }
        // An arc's chords cut a little into its circle.
        expect(Math.sqrt(nearest)).toBeGreaterThan(12 * 0.95);
      }
    }
  });
});

test('OpenList gives out the cheapest first, of equals the latest', () => {
  const list = new OpenList();
  const random = seededRandom(3);
  for (let round = 0; round < 20; round++) {
    list.reset(100);
    const costs = Array.from({ length: 100 }, () => Math.floor(random() * 20));
    // Odd items go in 50 too dear and are lowered afterwards, which must not change their age.
    costs.forEach((cost, item) => list.add(item, cost + (item % 2) * 50));
    costs.forEach((cost, item) => item % 2 && list.lower(item, cost));
    // Items are added in rising order, so among equal costs the higher number is the later one.
    const order = costs.map((_, item) => item).sort((a, b) => costs[a] - costs[b] || b - a);
    expect(order.map(() => list.take())).toEqual(order);
    expect(list.isEmpty).toBe(true);
  }
});
