/*
 * Checks plane geometry on worked numbers, then the queries that need a mesh, then the number
 * generator that picks where a search starts. Expected values follow from simple figures such as
 * 3-4-5 triangles, so they can be recomputed by hand. Operations that find several points append
 * flat numbers to a list, and the order of those numbers is part of what is checked.
 */
import { describe, expect, test } from 'vitest';
import { Geom2D } from '../spare/Geom2D';
import { NavConstants } from './NavConstants';
import { NavEdge } from './NavEdge';
import { NavGeom2D } from './NavGeom2D';
import { NavPoint2D } from './NavPoint2D';
import { NavRandGenerator } from './NavRandGenerator';
import { NavRectMeshFactory } from './NavRectMeshFactory';
import { NavVertex } from './NavVertex';

/**
 * Compares to six decimals, for results that pass through roots or divisions.
 */
const near = (numbers: number[]) => numbers.map((value) => expect.closeTo(value, 6));

/** Collects what an operation appends. */
function append(operation: (result: number[]) => unknown) {
  const result: number[] = [];
  operation(result);
  return result;
}

describe('NavGeom2D', () => {
  test('tells the sides of a line as seen on the screen, exactly or with a tolerance', () => {
    const off = NavConstants.EPSILON / 2;
    // With y downward, a negative y is above the line, which is the left of someone walking
    // towards larger x.
    expect(NavGeom2D.getDirection(0, 0, 10, 0, 5, -off)).toBe(1);
    expect(NavGeom2D.getDirection(0, 0, 10, 0, 5, off)).toBe(-1);
    // Half of EPSILON off the line counts as on it here, while the exact test above still tells
    // the side.
    expect(NavGeom2D.getDirection2(0, 0, 10, 0, 5, off)).toBe(0);
    expect(NavGeom2D.getDirection2(0, 0, 10, 0, 5, 1)).toBe(-1);
  });

  test('crosses segments at their ends too, but never parallel ones', () => {
    const position = new NavPoint2D();
    const places: number[] = [];
    expect(NavGeom2D.intersections2segments(0, 0, 4, 4, 0, 4, 2, 2, position, places)).toBe(true);
    // The crossing is halfway along the first segment and at the very end of the second, so an end
    // counts as a meeting.
    expect([position.x, position.y, ...places]).toEqual([2, 2, 0.5, 1]);
    expect(NavGeom2D.intersections2segments(0, 0, 4, 0, 2, 0, 9, 0)).toBe(false);
    expect(NavGeom2D.intersections2segments(0, 0, 1, 0, 5, 1, 5, 2)).toBe(false);
    // As whole lines they cross at (5, 0), which is at 5 along the first segment and at -1 along
    // the second, both outside 0 to 1.
    expect(NavGeom2D.intersections2segments(0, 0, 1, 0, 5, 1, 5, 2, position, null, true)).toBe(true);
    expect(position).toMatchObject({ x: 5, y: 0 });
  });

  test('a path is as long as its pieces', () => {
    expect([
      Geom2D.pathLength([]),
      Geom2D.pathLength([9, 9]),
      Geom2D.pathLength([0, 0, 3, 4, 3, 10]),
    ]).toEqual([0, 0, 11]);
  });

  test('finds where circles, segments and tangents touch', () => {
    // The centres are 8 apart, so the circles cross at x = 4, where 5² - 4² leaves 3 to either
    // side.
    expect(append((to) => Geom2D.intersections2Circles(0, 0, 5, 8, 0, 5, to))).toEqual([4, -3, 4, 3]);
    // The segment only touches the circle, which gives one point, followed by its place along the
    // segment.
    expect(append((to) => Geom2D.intersectionsSegmentCircle(0, 5, 9, 5, 5, 0, 5, to))).toEqual(
      near([5, 5, 5 / 9]),
    );
    // Both ends lie inside the circle, so the segment never meets its rim; the whole line does, at
    // 3 and -2 segment lengths from the start.
    expect(Geom2D.intersectionsSegmentCircle(4, 0, 6, 0, 5, 0, 5)).toBe(false);
    expect(append((to) => Geom2D.intersectionsLineCircle(4, 0, 6, 0, 5, 0, 5, to))).toEqual(
      near([10, 0, 3, 0, 0, -2]),
    );
    // The tangent is 4 long, since 5² - 3² = 4², and touches at x = 4 * 4 / 5 = 3.2 and y = 4 * 3
    // / 5 = 2.4 to either side.
    expect(append((to) => Geom2D.tangentsPointToCircle(0, 0, 5, 0, 3, to))).toEqual(
      near([3.2, -2.4, 3.2, 2.4]),
    );
    expect(append((to) => Geom2D.tangentsPointToCircle(4, 0, 5, 0, 3, to))).toEqual([]);
    expect(append((to) => Geom2D.tangentsParalCircleToCircle(2, 0, 0, 10, 0, to))).toEqual(
      near([0, -2, 0, 2, 10, 2, 10, -2]),
    );
    expect(append((to) => Geom2D.tangentsCrossCircleToCircle(3, 0, 0, 10, 0, to))).toEqual(
      near([1.8, -2.4, 1.8, 2.4, 8.2, 2.4, 8.2, -2.4]),
    );
    // Circles of radius 3 whose centres are only 5 apart overlap, and no line can pass between
    // them.
    expect(append((to) => Geom2D.tangentsCrossCircleToCircle(3, 0, 0, 5, 0, to))).toEqual([]);
  });

  test('clips a segment by a triangle', () => {
    const [a, b] = [new NavPoint2D(), new NavPoint2D()];
    const triangle = [0, 0, 0, 10, 10, 0] as const;
    // Both points are reused by the next call, so their numbers are copied out at once.
    const clip = (x1: number, y1: number, x2: number, y2: number) =>
      Geom2D.clipSegmentByTriangle(x1, y1, x2, y2, ...triangle, a, b) && [a.x, a.y, b.x, b.y];
    expect(clip(1, 1, 2, 2)).toEqual([1, 1, 2, 2]);
    expect(clip(-5, 2, 20, 2)).toEqual(near([0, 2, 8, 2]));
    // The ends don't keep the segment's direction: the point where it leaves comes first, the
    // start inside second.
    expect(clip(2, 2, 2, -5)).toEqual(near([2, 0, 2, 2]));
    expect(clip(-5, 2, -1, 9)).toBe(false);
    // The long side runs along x + y = 10; this segment stays beyond it, with sums from 15 to 22.
    expect(clip(6, 9, 20, 2)).toBe(false);
    const meets = (x1: number, y1: number, x2: number, y2: number) =>
      Geom2D.isSegmentIntersectingTriangle(x1, y1, x2, y2, ...triangle);
    expect([meets(1, 1, 2, 2), meets(-5, 2, 20, 2), meets(-5, 2, -1, 9), meets(6, 9, 20, 2)]).toEqual([
      true,
      true,
      false,
      false,
    ]);
  });

  test('tells where two faces can share their other diagonal: not where a corner would lie on it', () => {
    type Spot = readonly [x: number, y: number];
    const [left, right]: Spot[] = [
      [0, 10],
      [20, 10],
    ];
    const isConvex = (a: Spot, b: Spot) => {
      const at = ([x, y]: Spot) => ({ pos: { x, y } });
      // The edge runs down the screen from a to b, so its left-hand neighbour is the spot on the
      // right of the screen.
      const nextLeftEdge = { destinationVertex: at(right) };
      const oppositeEdge = { nextLeftEdge: { destinationVertex: at(left) } };
      const edge = { originVertex: at(a), destinationVertex: at(b), nextLeftEdge, oppositeEdge };
      return NavGeom2D.isConvex(edge as unknown as NavEdge);
    };
    expect(isConvex([9, 3], [12, 18])).toBe(true);
    // A corner on the line y = 10 between the two spots gives direction 0, which isn't strictly
    // convex; the pairs after it lie past that line.
    expect([isConvex([9, 10], [12, 18]), isConvex([9, 3], [12, 10])]).toEqual([false, false]);
    expect([isConvex([9, 11], [12, 18]), isConvex([9, 3], [12, 9])]).toEqual([false, false]);
  });

  test('locates positions in faces, on edges and at vertices', () => {
    const mesh = NavRectMeshFactory.buildRectangle(100, 60);
    // The centre of the rectangle lies on the diagonal that its two triangles share, whichever way
    // that runs.
    expect(NavGeom2D.locatePosition(50, 30, mesh)).toBeInstanceOf(NavEdge);
    expect(NavGeom2D.locatePosition(0.005, 60, mesh)).toBeInstanceOf(NavVertex);
    const face = NavGeom2D.locatePosition(30, 20, mesh);
    // Not `toContain`, which prints the whole mesh, with all its circles, even when it holds.
    expect(mesh.faces.vector.some((one) => one === face)).toBe(true);
    expect(NavGeom2D.locatePosition(-50, 20, mesh)).toBeNull();
    // NaN is never less than 0, so the walk stops in its first face, and never at least 0, so that
    // face doesn't hold it either.
    expect(NavGeom2D.locatePosition(NaN, 20, mesh)).toBeNull();
  });

  test('sees walls within a radius, even such that lie wholly inside it', () => {
    const mesh = NavRectMeshFactory.buildRectangle(400, 400);
    mesh.insertConstraintShape([190, 210, 195, 210]);
    const meets = (x: number, y: number, radius: number) =>
      NavGeom2D.isCircleIntersectingAnyConstraint(x, y, radius, mesh);
    // The nearest wall end, (195, 210), is 5 across and 10 down from the centre, about 11.18 away.
    // Radius 50 takes in the whole wall without its line ever crossing the rim.
    expect([meets(200, 200, 50), meets(200, 200, 11), meets(200, 200, 12)]).toEqual([true, false, true]);
    expect([meets(0, 200, 0), meets(200, 400, 0), meets(193, 210, 0), meets(100, 200, 0)]).toEqual([
      true,
      true,
      true,
      false,
    ]);
  });
});

describe('NavRandGenerator', () => {
  test('cuts each number out of the square of the one before', () => {
    const states = new NavRandGenerator(1234, 0, 99999);
    // The square of 1234 is 1522756, which yields 15227; the square of that is 231861529, which
    // yields 31861.
    expect([1, 2, 3, 4, 5].map(() => states.next())).toEqual([15227, 31861, 1512, 22861, 22625]);
    const indexes = new NavRandGenerator(1800, 0, 7);
    expect([indexes.next(), indexes.next()]).toEqual([2, 0]);
  });

  test('stays in its range from any seed', () => {
    const random = new NavRandGenerator(0, 0, 7);
    // The vertex search seeds with 10 * x + 4 * y, which may be fractional or negative, and uses
    // the draws as array indexes, so each must be a whole number within the range.
    for (const seed of [0, 0.00025, 17.5, 1234.625, -80, 1e12]) {
      random.seed = seed;
      const drawn = Array.from({ length: 500 }, () => random.next());
      expect(drawn.every((value) => Number.isInteger(value) && value >= 0 && value <= 7)).toBe(true);
    }
  });
});
