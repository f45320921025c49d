/*
 * Checks the way from a curve in a file to the values that a material gets. Curves are read at
 * single frames, sampled from control points, and spread over the columns of a ramp. The last test
 * runs a whole `MaterialParam` and reads the constants back from the material.
 */
import { expect, test } from 'vitest';
import { Scene_data } from '../../base/Scene_data';
import type { CurveFile } from '../../files/effectCommon';
import { pictureMaterial } from '../../files/MaterialFile';
import { Material } from '../../res/Material';
import { curve, vector } from '../../testing/makeEffect';
import { Curve } from './Curve';
import { rampBytes } from './DynamicTexItem';
import { makeCurveData } from './makeCurveData';
import { MaterialParam } from './MaterialParam';

test('a curve holds its ends, multiplies a colour by its alpha, and is all ones without samples', () => {
  const rising = new Curve(curve([[1, 2, 3]], 10));
  expect([5, 11, 30].map((frame) => rising.getValue(frame))).toEqual([[1], [2], [3]]);
  // Frame 8 is within `maxFrame`, but there are only two samples, so the last one holds.
  expect(new Curve({ ...curve([[1, 2]]), maxFrame: 9 }).getValue(8)).toEqual([2]);
  expect(new Curve(curve([[1], [0.5], [0], [0.5]])).getValue(0)).toEqual([0.5, 0.25, 0, 0.5]);
  expect(new Curve({ ...curve([[7]]), items: [] }).getValue(0)).toEqual([1, 1, 1, 1]);
});

test('an old curve is sampled from its control points', () => {
  const point = (frame: number, x: number, angle = 0, before = 0) => ({
    frame,
    vec3: vector(x),
    rotation: vector(angle),
    rotationLeft: vector(before),
  });
  const first = (...points: CurveFile['items']) =>
    makeCurveData(points)[0]!.map((value) => +value.toFixed(3));
  // The first sample lies a third of the way along the segment: 3 × (1/3)² × (2/3) + (1/3)³ = 7/27
  // of the rise.
  expect(first(point(0, 0), point(1, 27))).toEqual([7, 27]);
  // Two points in one frame make a jump, and the later one gives that frame its value.
  expect(first(point(0, 2), point(3, 2), point(3, 5))).toEqual([2, 2, 2, 5]);
  // The handle bends it downwards: 3 × (2/3)² × (1/3) × 0.5 / 10.
  expect(first(point(0, 0, 90), point(1, 0))).toEqual([-0.022, 0]);
  // That of its end bends it upwards, half as much so early.
  expect(first(point(0, 0), point(1, 0, 0, 90))).toEqual([0.011, 0]);
  expect(() => first(point(0, 0), point(2 ** 30, 1))).toThrow(/frames/);
});

test('a ramp is spread over the life, clamped, and made at once for an endless one', () => {
  const red = new Curve(
    curve(
      [
        [1.2, -0.01, 0.2],
        [0, 0, 0],
        [0, 0, 0],
        [1, 1, 1],
      ],
      1,
    ),
  );
  // With a life of 4 these columns fall on frames 0 to 3. The curve starts at frame 1, so the
  // first two share its first sample; 1.2 and -0.01 are clamped, and 0.2 gives 51.
  const reds = (life: number) => [0, 16, 32, 63].map((column) => rampBytes(red, life)[column * 4]);
  expect(reds(4)).toEqual([255, 255, 0, 51]);
  // Every column but the first lies far behind the curve and takes its last sample.
  expect(reds(Scene_data.MAX_NUMBER)).toEqual([255, 51, 51, 51]);
  expect(reds(0)).toEqual([0, 0, 0, 0]);
});

/** A material with the time in its first slot, and "a" and "b" in the first and third float of its second. */
function constantsAt(frame: number, life: number) {
  const slot = { id: 1, value: vector(9, 9, 9, 9), paramName0: 'a', param0Type: 1, param0Index: 0 };
  const others = {
    paramName1: '',
    param1Type: 0,
    param1Index: 0,
    paramName3: '',
    param3Type: 0,
    param3Index: 0,
  };
  const constList = [{ ...slot, ...others, paramName2: 'b', param2Type: 1, param2Index: 2 }];
  const material = new Material('m', {
    ...pictureMaterial(''),
    hasTime: true,
    timeSpeed: 0.06,
    fcNum: 2,
    constList,
  });
  const conAry = [{ type: 1, indexID: 0, paramName: 'b', curve: curve([[2, 3, 4, 5]]) }];
  new MaterialParam(material, { materialUrl: '', texAry: [], conAry }, life).update({
    time: frame * Scene_data.frameTime,
  });
  return [material.fcData[1], ...material.fcData.slice(4)];
}

test('constants come round with the life, not at all without one, and leave their neighbours alone', () => {
  // Frame 31.5 is 1.5 into the second round of 30, so "b" takes sample 1, which is 3. Without a
  // life the curve has run out and holds 5. "a" has no curve and gets 1, and the nines belong to
  // no parameter.
  expect(constantsAt(31.5, 30)).toEqual([1.5, 1, 9, 3, 9]);
  expect(constantsAt(31.5, 0)).toEqual([31.5, 1, 9, 5, 9]);
});
