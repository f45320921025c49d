/*
 * Puts walls into a navigation mesh, takes them out again and checks what is left. A fresh mesh is
 * built before each test, so walls from one test can't reach the next. Two long runs with seeded
 * random shapes look for damage after every step, with null from `findFault` taken as sound. The
 * smaller tests pin down how crossing, overlapping, clipped and impossible walls turn into edges.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Trace } from '../../../core/Trace';
import { seededRandom } from '../testing';
import { outlineToSegments } from '../traceOutlines';
import { findFault } from './findFault';
import type { NavMesh } from './NavMesh';
import { NavRectMeshFactory } from './NavRectMeshFactory';

let mesh: NavMesh;

beforeEach(() => {
  mesh = NavRectMeshFactory.buildRectangle(1000, 800);
});

/** The frame's corners and the map's own. */
const EMPTY = 8;

const box = (x: number, y: number, w: number, h: number) =>
  outlineToSegments([x, y, x + w, y, x + w, y + h, x, y + h], 1);

describe('NavMesh', () => {
  test('starts as the map rectangle in a frame', () => {
    expect(findFault(mesh)).toBeNull();
    expect(mesh.vertices.length).toBe(EMPTY);
    expect(mesh.vertices[0].pos).toMatchObject({ x: -10, y: -10 });
  });

  test.each([
    {
      name: 'boxes on the tile grid',
      outline: (random: () => number) => {
        const tiles = (limit: number) => Math.floor(random() * limit) * 25;
        // Left sides reach 35 * 25 = 875 and widths 250, so a box can end at x = 1125 and be
        // clipped at 1000.
        return box(tiles(36), tiles(28), 25 + tiles(10), 25 + tiles(10));
      },
    },
    {
      name: 'slanting polygons, partly off the map',
      outline: (random: () => number) => {
        const corners = Array.from({ length: 5 }, () => [random() * 1100 - 50, random() * 900 - 50]);
        // The modulo closes the outline by joining the fifth corner to the first. Sides may cross
        // each other.
        return corners.flatMap((corner, i) => [...corner, ...corners[(i + 1) % corners.length]]);
      },
    },
  ])(
    'stays sound while $name cross, overlap, come and go',
    ({ outline }) => {
      const random = seededRandom(5);
      for (let round = 0; round < 4; round++) {
        const shapes = [];
        for (let i = 0; i < 50; i++) {
          if (shapes.length > 3 && random() < 0.4) {
            // Shapes leave in random order, so walls often go while later ones still cross or
            // overlap them.
            mesh.deleteConstraintShape(shapes.splice(Math.floor(random() * shapes.length), 1)[0]);
          } else {
            shapes.push(mesh.insertConstraintShape(outline(random)));
          }
          expect(findFault(mesh), `step ${i} of round ${round}`).toBeNull();
        }
        for (const shape of shapes) mesh.deleteConstraintShape(shape);
        // The mesh is kept between rounds, so a vertex left behind by a deletion would show here.
        expect(mesh.vertices.length).toBe(EMPTY);
      }
    },
    30_000,
  );

  test('a wall that crosses another splits it, and mends it when it goes', () => {
    const across = mesh.insertConstraintSegment(100, 400, 900, 400)!;
    const down = mesh.insertConstraintSegment(500, 100, 500, 700)!;
    expect([across.edges.length, down.edges.length]).toEqual([2, 2]);
    const crossing = across.edges[0].destinationVertex;
    expect(crossing.pos).toMatchObject({ x: 500, y: 400 });
    expect(crossing.fromConstraintSegments).toEqual([across, down]);

    mesh.deleteConstraintSegment(down);
    // The crossing vertex is no end of `across`, so deleting it joins the two halves into one edge
    // again.
    expect(across.edges.length).toBe(1);
    expect(findFault(mesh)).toBeNull();
  });

  test('walls share an edge where they overlap, whatever their directions', () => {
    const there = mesh.insertConstraintSegment(100, 100, 500, 100)!;
    const back = mesh.insertConstraintSegment(700, 100, 300, 100)!;
    // The walls cut each other at 300 and 500: `there` runs 100-300-500, `back` 700-500-300, so
    // the second piece of each is the same stretch.
    const shared = there.edges[1];
    expect(back.edges[1]).toBe(shared.oppositeEdge);
    expect(shared.fromConstraintSegments).toEqual([there, back]);

    mesh.deleteConstraintSegment(there);
    expect(back.edges).toHaveLength(1);
    expect(back.edges[0].isConstrained).toBe(true);
    expect(findFault(mesh)).toBeNull();
  });

  test('cuts walls at the border of the map', () => {
    const [edge, ...others] = mesh.insertConstraintSegment(-500, 300, 2000, 300)!.edges;
    expect(others).toEqual([]);
    // The map covers the wall from 500 / 2500 = 0.2 to 1500 / 2500 = 0.6 of its length, giving x =
    // 0 and x = 1000.
    expect([edge.originVertex.pos.x, edge.destinationVertex.pos.x]).toEqual([0, 1000]);
  });

  test.each([
    ['beyond one side', [1100, 100, 1200, 700]],
    ['past a corner', [-100, 50, 50, -100]],
    ['without length', [300, 300, 300, 300]],
    ['of no numbers', [NaN, 0, 10, 10]],
    ['without end', [0, 0, Infinity, 10]],
  ])('makes nothing of a wall %s', (_, [x1, y1, x2, y2]) => {
    // Clipping rejects the first two and NaN; the wall without length has one vertex for both
    // ends, and the infinite one clips to NaN, which `insertVertex` refuses.
    expect(mesh.insertConstraintSegment(x1, y1, x2, y2)).toBeNull();
    expect(findFault(mesh)).toBeNull();
  });

  test('ends a wall that can get no further, and says so', () => {
    const warn = vi.spyOn(Trace, 'warn').mockImplementation(() => {});
    // Walls less than a pixel apart along most of their length leave no room for one more crossing.
    mesh.insertConstraintShape([55, 503, 880, 503, 89, 502, 814, 501, 135, 500, 976, 501, 51, 501, 975, 501]);
    // Null here means that the walk stopped before its first edge; a wall stopped later would keep
    // the pieces already laid.
    expect(mesh.insertConstraintSegment(275, 500, 953, 502)).toBeNull();
    expect(warn).toHaveBeenCalledOnce();
    expect(findFault(mesh)).toBeNull();
    warn.mockRestore();
  });
});
