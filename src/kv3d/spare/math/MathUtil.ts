import { Scene_data } from '../../base/Scene_data';
import { Vector2D } from '../../math/Vector2D';
import { Vector3D } from '../../math/Vector3D';
import { hexToArgb as toArgb } from '../base/Util';
import { float2int } from '../base/Util';
import { Matrix3D } from './Matrix3D';

export { gettempPos, mathDisplay2Dto3DWorldPos } from '../../math/MathClass';

/** Where a point of the world is seen on the stage, from its top left. */
export function math3DWorldtoDisplay2DPos(pos: Vector3D) {
  const { viewMatrx3D, cam3D, stageWidth, stageHeight } = Scene_data;
  const p = viewMatrx3D.transformVector(cam3D.cameraMatrix.transformVector(pos));
  return new Vector2D(((p.x / p.w + 1) * stageWidth) / 2, ((1 - p.y / p.w) * stageHeight) / 2);
}

/** A signed 32-bit number. Parts above 255 spill into their neighbours. */
export function argbToHex(a: number, r: number, g: number, b: number) {
  return (a << 24) | (r << 16) | (g << 8) | b;
}

/** Red, green, blue and alpha as x, y, z and w, each from 0 to 255. */
export function hexToArgb(colour: number) {
  return toArgb(float2int(colour));
}

export function getLineAndPlaneIntersectPoint(a: Vector3D, b: Vector3D, point: Vector3D, normal: Vector3D) {
  const line = a.subtract(b);
  line.normalize();
  const t = point.subtract(a).dot(normal) / line.dot(normal);
  line.scaleBy(t);
  return a.add(line);
}

export function lookAt(eye: Vector3D, target: Vector3D) {
  const view = new Matrix3D();
  view.buildLookAtLH(eye, target, Vector3D.Y_AXIS);
  return view;
}

interface Point {
  x: number;
  y: number;
}

/** The direction from one point to another, clockwise on the stage: 0 is right, 90 is down. */
export function getTowPointsAngle(from: Point, to: Point) {
  const angle = Math.atan2(to.y - from.y, to.x - from.x);
  return ((angle < 0 ? angle + 2 * Math.PI : angle) * 180) / Math.PI;
}

/** The same in whole degrees. */
export function getTowPointsAngle2(x1: number, y1: number, x2: number, y2: number) {
  return Math.trunc(getTowPointsAngle({ x: x1, y: y1 }, { x: x2, y: y2 }));
}

/** The plain distance, not its square. */
export function getDisSquare(x1: number, y1: number, x2: number, y2: number) {
  return Math.hypot(x1 - x2, y1 - y2);
}
