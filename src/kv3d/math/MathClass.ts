import type { Camera3D } from '../base/Camera3D';
import type { Object3D } from '../base/Object3D';
import { Scene_data } from '../base/Scene_data';
import { Matrix3D } from './Matrix3D';
import { Vector3D } from './Vector3D';

/** Places the camera behind and above the focus and works out the view's matrices. */
export function getCamView(camera: Camera3D, focus: Object3D) {
  const { distance, cameraMatrix } = camera;
  const { x, y, z, rotationX } = focus;
  const sin = Math.sin((rotationX * Math.PI) / 180);
  const cos = Math.cos((rotationX * Math.PI) / 180);
  camera.x = x;
  camera.y = y - distance * sin;
  camera.z = z - distance * cos;
  camera.rotationX = rotationX;

  // A move of the focus to the origin, then the turn about x.
  cameraMatrix.identity();
  const { m } = cameraMatrix;
  m[5] = cos;
  m[6] = sin;
  m[9] = -sin;
  m[12] = -x;
  m[13] = sin * z - cos * y;
  // Depth then follows a point's height and its place on the map, not its distance from the focus.
  cameraMatrix.setClipPlan(999, 1);
  updateVp();
}

export function updateVp() {
  const { vpMatrix, viewMatrx3D, cam3D } = Scene_data;
  Matrix3D.mul(vpMatrix.m, viewMatrx3D.m, cam3D.cameraMatrix.m);
}

const scratch = new Vector3D();
const half = { width: 0.5, height: 0.5 };
export const turn = new Matrix3D();

/** Half the view's width and height at a distance from the camera. The next call writes over the answer. */
export function halfView(distance: number) {
  const { viewMatrx3D, stageWidth, stageHeight, sceneViewHW } = Scene_data;
  scratch.setTo(500, 0, 500);
  scratch.w = 1;
  const u = viewMatrx3D.transformVector(scratch, scratch);
  const scale = distance / (sceneViewHW / 2) / (u.x / u.w);
  half.width = (stageWidth / 2) * scale;
  half.height = (stageHeight / 2) * scale;
  return half;
}

export function cameraTurn() {
  turn.identity();
  turn.prependRotation(-Scene_data.cam3D.rotationY, Vector3D.Y_AXIS);
  turn.prependRotation(-Scene_data.cam3D.rotationX, Vector3D.X_AXIS);
  return turn;
}

/** A point seen from the camera, as a point of the world. */
export function gettempPos(point: Vector3D, matrix: Matrix3D) {
  const { x, y, z } = Scene_data.cam3D;
  return matrix.transformVector(point).add(new Vector3D(x, y, z));
}

export function mathDisplay2Dto3DWorldPos(point: { x: number; y: number }, distance = 300) {
  const { width, height } = halfView(distance);
  const x = -width + (point.x / Scene_data.stageWidth) * width * 2;
  const y = height - (point.y / Scene_data.stageHeight) * height * 2;
  return gettempPos(new Vector3D(x, y, distance), cameraTurn());
}
