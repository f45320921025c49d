/*
 * Plays small timelines and checks where one point ends up, so timing, animation formulas and
 * matrix order are tested together. Most cases go through `places`, which advances a `TimeLine`
 * and pushes the point through the matrix it builds. A timeline keeps its state between calls, so
 * times must ascend until `reset`. The expected numbers take 60 frames as 1000 ms.
 */
import { expect, test } from 'vitest';
import { AnimType, type ItemCommon, type KeyFrameFile } from '../../files/effectCommon';
import { Matrix3D } from '../../math/Matrix3D';
import { Vector3D } from '../../math/Vector3D';
import { common, key, vector } from '../../testing/makeEffect';
import { TimeLine } from './TimeLine';
import { TimeLineData } from './TimeLineData';

const { SELF_ROTATION, AXIS_ROTATION, AXIS_MOVE, SCALE_ANIM, SCALE_CHANGE, SCALE_NOISE } = AnimType;

const timelineOf = (...keys: KeyFrameFile[]) => new TimeLine(new TimeLineData(keys));

/** Where the point (1, 1, 0) is after each of some advances. */
function places(timeline: TimeLine, times: number[], own: Partial<ItemCommon> = {}) {
  return times.map((time) => {
    // Each time needs a fresh matrix, because the timeline only prepends to what it is given. The
    // self rotation is prepended last and so reaches the point first.
    const matrix = new Matrix3D();
    timeline.updateTime(time);
    timeline.updateMatrix(matrix, { common: common(own), fixedRotation: null });
    timeline.applySelfRotation(matrix, Vector3D.Z_AXIS);
    const { x, y } = matrix.transformVector(new Vector3D(1, 1, 0));
    return [x, y].map((value) => Math.round(value * 100) / 100 + 0).join(' ');
  });
}

test('shows its item from after the first key up to the last', () => {
  const seen = (timeline: TimeLine) =>
    [0, 1, 999, 1001].map((time) => (timeline.updateTime(time), timeline.visible));
  // A key is entered only once its time is strictly past, hence hidden at 0. The last key only
  // hides, so a lone key never shows anything.
  expect(seen(timelineOf(key(0), key(30), key(60)))).toEqual([false, true, true, false]);
  expect(seen(timelineOf(key(0)))).not.toContain(true);
  expect(seen(timelineOf())).not.toContain(true);
});

test.each<[string, KeyFrameFile, number[], string[]]>([
  [
    'a spin waits, runs and holds',
    key(0, { [SELF_ROTATION]: [100, 280, 10, 0] }),
    [100, 190, 500],
    ['1 1', '-1 1', '-1 -1'],
  ],
  ['a base value alone holds', key(0, {}, { [SELF_ROTATION]: 90 }), [1, 900], ['-1 1', '-1 1']],
  ['a move gets faster', key(0, { [AXIS_MOVE]: [0, -1, vector(0, 5), 1, 2] }), [10, 100], ['1 2.2', '1 31']],
  [
    'a turn about no axis is none',
    key(0, { [AXIS_ROTATION]: [0, -1, vector(), vector(), 10, 0] }),
    [90],
    ['1 1'],
  ],
  [
    'a scale stops at its bound',
    key(0, { [SCALE_CHANGE]: [0, -1, 1, 50, 200] }),
    [500, 1500],
    ['1.5 1.5', '2 2'],
  ],
  [
    'a scale adds its base value',
    key(0, { [SCALE_CHANGE]: [50, -1, 0, 0, 200] }, { [SCALE_CHANGE]: 0.5 }),
    [1, 50],
    ['1 1', '1.5 1.5'],
  ],
  ['noise swings above 1', key(0, { [SCALE_NOISE]: [0, -1, 0.5, 1] }), [157, 471], ['2 2', '1 1']],
  [
    'points begin after one advance',
    key(0, { [SCALE_ANIM]: [0, -1, 0, 2, 2, 100, 1, 100] }),
    [1, 51, 151, 900],
    ['1 1', '1 1', '1.5 1.5', '1 1'],
  ],
  [
    'a point without a duration is a step',
    key(0, { [SCALE_ANIM]: [0, -1, 1, 2, 3, 0, 5, 0] }),
    [1, 2, 900],
    ['1 1', '5 5', '5 5'],
  ],
  ['no points leave the scale', key(0, { [SCALE_ANIM]: [0, -1, 3, 0] }), [1, 50], ['1 1', '1 1']],
  [
    'a scale change comes before noise',
    key(0, { [SCALE_NOISE]: [0, -1, 9, 1] }, { [SCALE_CHANGE]: 3 }),
    [157],
    ['3 3'],
  ],
])('%s', (_, first, times, expected) => {
  // The key at frame 600 keeps the first one visible for 10 seconds. In the spin row, speed 10
  // means 1 degree per ms: 190 ms less the wait of 100 gives 90 degrees, and the end at 280 holds
  // it at 180.
  expect(places(timelineOf(first, key(600)), times)).toEqual(expected);
});

test('scales, then shifts to the centre, turns about the axis and moves', () => {
  const anims = {
    [AXIS_ROTATION]: [0, -1, vector(0, 0, 1), vector(), 10, 0],
    [AXIS_MOVE]: [0, -1, vector(1), 10, 0],
  };
  const timeline = timelineOf(key(0, anims, { [SCALE_CHANGE]: 2 }), key(600));
  // The fixed width leaves x alone: (1, 1) scales to (1, 2), shifts to (11, 2), turns 90 degrees
  // to (-2, 11) and moves 90 along x.
  expect(places(timeline, [90], { center: vector(10), widthFixed: true })).toEqual(['88 11']);
});

test('a key ends what it does not name, a skipped key does nothing, and a replay is like the first play', () => {
  const move = key(0, { [AXIS_MOVE]: [0, -1, vector(1), 1, 0] });
  const timeline = timelineOf(
    move,
    key(6, {}, { [SELF_ROTATION]: 90 }),
    key(12, {}, { [SCALE_CHANGE]: 2 }),
    key(60),
  );
  // The jump from 50 to 300 passes the keys at 100 and 200 ms at once, so the turn is never
  // entered. The move stands still at 5 and the scale of 2 gives (7, 2).
  expect(places(timeline, [50, 300])).toEqual(['6 1', '7 2']);
  timeline.reset();
  expect(places(timeline, [50, 300])).toEqual(['6 1', '7 2']);
  // Who comes late sees it as those who were there: moved, turned and grown.
  timeline.reset();
  // Stopping between the keys enters each of them: the move reaches 10 at 100 ms, and the turned,
  // doubled point (-2, 2) lands on (8, 2).
  const seen = places(timeline, [50, 100, 150, 200, 201, 300]).at(-1);
  timeline.reset();
  timeline.catchUp(300);
  expect(places(timeline, [300])).toEqual([seen]);
});

test('refuses a scale animation that would stall the page', () => {
  // The samples are computed while the key data is built, so the constructor must throw before
  // anything plays.
  expect(() => timelineOf(key(0, { [SCALE_ANIM]: [0, -1, 1, 1, 2, 1e12] }))).toThrow(/scale animation/);
});
