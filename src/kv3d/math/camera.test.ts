/*
 * Checks how points pass between the map, the world and the stage, along with the helpers for
 * angles, colours and the ground. The functions under test work on Scene_data, which outlives a
 * single test, so beforeEach sets the size, tilt and distance anew and then places the camera.
 * Tests that go further change that same state themselves.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Scene_data } from '../base/Scene_data';
import * as Engine from '../Engine';
import * as Groundposition from '../spare/math/Groundposition';
import * as MathUtil from '../spare/math/MathUtil';
import { CanvasPostionModel, SCENE_2D_ROTATION_45 } from './CanvasPostionModel';
import { getCamView, mathDisplay2Dto3DWorldPos, updateVp } from './MathClass';
import { Vector2D } from './Vector2D';
import { Vector3D } from './Vector3D';

beforeEach(() => {
  CanvasPostionModel.getInstance().tureMoveV2d = new Vector2D(100, 50);
  Engine.resetSize(1280, 720);
  Scene_data.focus3D.rotationX = -SCENE_2D_ROTATION_45;
  Scene_data.cam3D.distance = 250;
  // Comes last, because the camera is placed from the values set above.
  getCamView(Scene_data.cam3D, Scene_data.focus3D);
});

// The stage shows a map point moved by the offset (100, 50). Height lifts it by its share at 45
// degrees: 350 - 50 * cos 45° = 314.64.
test.each([
  { map: [0, 0, 0], stage: [100, 50] },
  { map: [640, 300, 0], stage: [740, 350] },
  { map: [300, 300, 50], stage: [400, 314.64] },
])('a point at $map of the map is seen at $stage of the stage', ({ map: [x, y, height], stage }) => {
  const seen = MathUtil.math3DWorldtoDisplay2DPos(new Vector3D(x, height, -y! * Scene_data.SCALE_Z));
  expect(seen.x).toBeCloseTo(stage[0]!, 1);
  expect(seen.y).toBeCloseTo(stage[1]!, 1);
});

test('a size that is no number is the one of the page', () => {
  vi.stubGlobal('document', { body: { clientWidth: 800, clientHeight: 600 } });
  const sizes = [
    [NaN, 500],
    [900, NaN],
  ].map(([width, height]) => {
    Engine.resetSize(width!, height!);
    return [Scene_data.stageWidth, Scene_data.stageHeight];
  });
  // Ahead of the assertions, so that a failing one does not leave the stub to later tests.
  vi.unstubAllGlobals();
  expect(sizes).toEqual([
    [800, 500],
    [900, 600],
  ]);
  expect(Scene_data.viewMatrx3D.m[5]).toBeCloseTo(2 / 600);
});

test('the camera stands behind and above what it looks at', () => {
  const { cam3D, focus3D } = Scene_data;
  // The middle of the stage, 1280 / 2, less the map's offset of 100.
  expect(focus3D.x).toBe(540);
  // A distance of 250 at 45 degrees splits into two equal parts: 250 * sin 45° = 176.78.
  expect(cam3D.y - focus3D.y).toBeCloseTo(176.78, 2);
  expect(cam3D.z - focus3D.z).toBeCloseTo(-176.78, 2);
  expect(cam3D.cameraMatrix.m[10]).toBeCloseTo(-1 / 998, 6);
});

// The y of the stage runs down, so (0, 10) lies at 90 and (10, -10), up to the right, at 315. Two
// equal points give 0.
test('tells directions clockwise, as the stage counts them', () => {
  const to = (x: number, y: number) => MathUtil.getTowPointsAngle2(0, 0, x, y);
  expect([to(10, 0), to(0, 10), to(-10, 0), to(0, -10), to(10, -10), to(0, 0)]).toEqual([
    0, 90, 180, 270, 315, 0,
  ]);
});

test('packs colours', () => {
  // 1 * 256 + 2 = 258. A full alpha sets the top bit, and the result is a signed 32-bit number,
  // hence negative.
  expect([MathUtil.argbToHex(0, 0, 1, 2), MathUtil.argbToHex(255, 0, 0, 0)]).toEqual([258, -(2 ** 24)]);
  // The same 32 bits, read as signed and as unsigned.
  for (const white of [-1, 2 ** 32 - 1]) {
    expect(MathUtil.hexToArgb(white)).toEqual(new Vector3D(255, 255, 255, 255));
  }
});

test('finds the ground below a point of the stage', () => {
  expect(Groundposition.getGroundPos(300, 300)!.y).toBeCloseTo(-500);
});

test('with perspective, a point of the stage lies before what is seen there', () => {
  const { cam3D, viewMatrx3D, sceneViewHW } = Scene_data;
  Scene_data.sceneViewHW = 1280;
  viewMatrx3D.perspectiveFieldOfViewLH(0.85, 1280 / 720, 20, 4000);
  Object.assign(cam3D, { x: 70, y: 200, z: -90, rotationX: -38, rotationY: 25 });
  const { cameraMatrix } = cam3D;
  cameraMatrix.identity();
  cameraMatrix.prependRotation(cam3D.rotationX, Vector3D.X_AXIS);
  cameraMatrix.prependRotation(cam3D.rotationY, Vector3D.Y_AXIS);
  // Prepended last, so it acts first: a point is moved relative to the camera before it is turned
  // about y and then x.
  cameraMatrix.prependTranslation(-cam3D.x, -cam3D.y, -cam3D.z);
  updateVp();
  const seen = MathUtil.math3DWorldtoDisplay2DPos(mathDisplay2Dto3DWorldPos({ x: 300, y: 500 }, 700));
  // Put back before the assertion, so that a failing one does not carry these values into other
  // tests.
  cam3D.rotationY = 0;
  Scene_data.sceneViewHW = sceneViewHW;
  expect([seen.x, seen.y].map(Math.round)).toEqual([300, 500]);
});
