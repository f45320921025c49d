/*
 * Checks which points an area holds and which hit boxes it meets, and then the plain point tests
 * of SkillUtils. Areas are built around 0,0 with the caster at the same place, unless a case
 * overrides it. Distances upwards count double for the circle, and a case mostly pairs a point
 * just inside with one just outside.
 */
import { expect, test } from 'vitest';
import { SkillUtils } from '../spare/SkillUtils';
import { type AreaOptions, HitArea } from './HitArea';

const origin = { x: 0, y: 0 };
/**
 * The extra options are spread last, so a case can replace the caster or add a facing.
 */
const area = (shape: string, sizes: number[], aim: [number, number], more: Partial<AreaOptions> = {}) =>
  new HitArea({ shape, sizes, origin, caster: origin, aim: { x: aim[0], y: aim[1] }, ...more });

const circle = area('circle', [100], [1, 0]);
/**
 * An opening of 40 leaves 20 degrees on each side: [60, 15] is about 14 degrees off the axis, [60,
 * 25] nearly 23.
 */
const fan = area('sector', [100, 40], [50, 0]);

test.each<[string, HitArea, [number, number], [number, number]]>([
  ['a circle reaches its radius sideways', circle, [100, 0], [101, 0]],
  ['and half of it upwards', circle, [0, -50], [0, -51]],
  ['a sector opens across the direction of 0 degrees', fan, [60, 15], [60, 25]],
  [
    'a sector at its caster goes the way that he looks',
    area('sector', [100, 40], [0, 0], { facing: 90 }),
    [60, 0],
    [-60, 0],
  ],
  ['a rectangle reaches its length sideways', area('rect', [40, 200], [9, 0]), [200, 40], [201, 0]],
  ['upwards half of it, at its full width', area('rect', [40, 200], [0, -9]), [40, -100], [0, -101]],
  [
    'an area elsewhere keeps the direction of its caster',
    area('rect', [5, 90], [-500, 0], { caster: { x: -600, y: 0 } }),
    [80, 0],
    [-80, 0],
  ],
])('%s', (_name, area, inside, outside) => {
  expect([area.contains(...inside), area.contains(...outside)]).toEqual([true, false]);
});

test('a hit box is met by a corner, along an edge, or around the origin', () => {
  // The centre is outside the radius of 100, but the box still reaches back over the rim; from 113
  // it no longer does.
  expect(circle.meets({ x: 105, y: 0 })).toBe(true);
  expect(circle.meets({ x: 113, y: 0 })).toBe(false);
  // It passes between the corners.
  expect(area('rect', [5, 200], [1, 0]).meets({ x: 100, y: 0 })).toBe(true);
  // A circle of radius 0 holds none of the corners, yet the box lies around its origin.
  expect(area('circle', [0], [1, 0]).meets({ x: 5, y: 5 })).toBe(true);
  // That of a player reaches further up.
  expect([false, true].map((isPlayer) => circle.meets({ x: 0, y: 70 }, isPlayer))).toEqual([false, true]);
});

test('a point is asked for without an area', () => {
  // A centre away from 0,0 shows that the origin is really subtracted.
  const centre = { x: 100, y: 100 };
  const at = (x: number, y: number) => ({ x: centre.x + x, y: centre.y + y });
  const inCircle = [at(50, 0), at(0, 50), at(0, -25)].map((point) =>
    SkillUtils.pointCircleArea(point, 50, centre),
  );
  // The point 50 below is out, as the radius of 50 reaches only 25 that way.
  expect(inCircle).toEqual([true, false, true]);
  // A sector around 0 degrees reaches below it, too.
  const inSector = [at(40, 10), at(40, -10), at(-40, 0)].map((point) =>
    SkillUtils.pointSectorArea(point, 60, 50, 0, centre),
  );
  expect(inSector).toEqual([true, true, false]);
  // A square of 9 by 9, whose edge at 9 still belongs to it.
  const corners = [at(0, 0), at(9, 0), at(9, 9), at(0, 9)];
  expect([at(9, 4), at(10, 4)].map((point) => SkillUtils.pointRectArea(point, corners))).toEqual([
    true,
    false,
  ]);
  // The way is 5 long, which a distance of 5 just covers and 4 does not.
  expect([5, 4].map((distance) => SkillUtils.checkSkillNeedMove(0, 0, 3, 4, distance))).toEqual([
    false,
    true,
  ]);
  // The offset is added to the distance: 4 + 1 covers the 5.
  expect(SkillUtils.checkSkillNeedMove(0, 0, 3, 4, 4, 1)).toBe(false);
  // Six characters are still a prefix, seven are not.
  expect(['110100', '1101001'].map((id) => SkillUtils.isIDPrefix(id))).toEqual([true, false]);
});
