import { Scene_data } from '../../base/Scene_data';
import { mathDisplay2Dto3DWorldPos } from '../../math/MathClass';
import { Vector3D } from '../../math/Vector3D';
import { calPlaneLineIntersectPoint } from '../math/Calculation';

const onGround = new Vector3D(0, -500, 500);
const down = new Vector3D(0, -1, 0);

/** The point of the ground, at height -500, that is seen at a point of the stage. */
export function getGroundPos(x: number, y: number) {
  const { cam3D } = Scene_data;
  const ahead = mathDisplay2Dto3DWorldPos({ x, y }, 500);
  return calPlaneLineIntersectPoint(down, onGround, ahead, new Vector3D(cam3D.x, cam3D.y, cam3D.z));
}
