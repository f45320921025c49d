/*
 * Checks point arithmetic and the places beside a player or target against a stubbed walk grid.
 * The stub reads two variables at each call, so a test reshapes the ground by assigning them and
 * asks again. The grid sits in a static field that outlives a test, hence the fresh setup before
 * each one.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { PointUtils } from './PointUtils';
import { PointUtils as Points } from './spare/PointUtils';

let blocked: string[];
let isWalled: boolean;

beforeEach(() => {
  blocked = [];
  isWalled = false;
  PointUtils.ground = {
    editorCfg: { width: 1700 },
    isSolid: (x, y) => blocked.includes(`${x},${y}`),
    getGroundWalkableTile: (tile) => tile,
    isStraightWay: (from, to) => !isWalled || to.x > from.x,
  };
});

describe('PointUtils', () => {
  test('calculates with points and writes into the one given', () => {
    const result = { x: 0, y: 0 };
    expect(Points.interpolate({ x: 0, y: 0 }, { x: 8, y: 4 }, 0.25, result)).toBe(result);
    // The fraction is the first point's share: 8 * 0.75 = 6 and 4 * 0.75 = 3.
    expect(result).toEqual({ x: 6, y: 3 });
    expect(Points.mult({ x: 10, y: 20 }, 5)).toEqual({ x: 2, y: 4 });
    const moved = Points.subtract(Points.add({ x: 1, y: 2 }, { x: 5, y: 6 }), { x: 3, y: 4 });
    expect([moved, Points.getLength(moved)]).toEqual([{ x: 3, y: 4 }, 5]);
    const copy = Points.clone(moved);
    expect([copy, copy === moved, Points.clone(moved, moved) === moved]).toEqual([moved, false, true]);
    expect(Points.getBlock(801, 499)).toBe(1);
    expect(Points.getBlock(799, 500)).toBe(3);
  });

  test('lets companions follow on free ground', () => {
    expect(PointUtils.getPetPoint(10, 10, 0)).toEqual({ x: 5, y: 8 });
    blocked = ['5,8'];
    expect(PointUtils.getPetPoint(10, 10, 0)).toEqual({ x: 15, y: 8 });
    blocked.push('15,8');
    // Math.round takes -2.5 to -2, so half of the offset (-5, -2) gives 10 - 2 = 8 and 10 - 1 = 9.
    expect(PointUtils.getPetPoint(10, 10, 0)).toEqual({ x: 8, y: 9 });
    blocked.push('8,9');
    expect(PointUtils.getPetPoint(10, 10, 0)).toEqual({ x: 10, y: 10 });
    blocked = [];
    isWalled = true;
    expect(PointUtils.getPetPoint(10, 10, 0)).toEqual({ x: 15, y: 8 });
    // The wall still stands, so both may change sides, but the rows stay apart: 8 for one, 12 for
    // the other.
    for (let direction = 0; direction < 8; direction++) {
      expect(PointUtils.getElvesPoint(10, 10, direction)).not.toEqual(
        PointUtils.getPetPoint(10, 10, direction),
      );
    }
  });

  test('steps aside from a target as far as the ground is free', () => {
    const [from, target] = [
      { x: 500, y: 250 },
      { x: 250, y: 250 },
    ];
    expect(PointUtils.calcD(from, target, 25)).toEqual({ x: 0, y: 0 });
    const free = PointUtils.calcD(from, target, 101)!;
    expect(free.x).toBe(10);
    expect(Math.abs(free.y - 10)).toBeGreaterThan(2);
    // The first step already lands on one of these rows, so the loop breaks before it writes a
    // result.
    blocked = ['10,9', '10,8', '10,7', '10,6'];
    expect(PointUtils.calcD(from, target, 101)).toEqual({ x: 0, y: 0 });
    expect(PointUtils.calcD(target, target, 101)).toBeNull();
  });
});
