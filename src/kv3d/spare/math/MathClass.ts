import { Scene_data } from '../../base/Scene_data';
import { halfView, cameraTurn, turn } from '../../math/MathClass';
import { Vector3D } from '../../math/Vector3D';

export * from '../../math/MathClass';

/** The corners of the view at some distance, as `GetViewHitBoxDataCopy` left them. */
export const viewBoxVecItem: Vector3D[] = [];

/** Four fifths of the view: from its lower left corner round to the upper left one. */
export function GetViewHitBoxDataCopy(distance: number) {
  const { x, y, z } = Scene_data.cam3D;
  const { width, height } = halfView(distance);
  cameraTurn();
  for (let i = 0; i < 4; i++) {
    const corner = (viewBoxVecItem[i] ??= new Vector3D());
    corner.setTo(width * (i === 1 || i === 2 ? 0.8 : -0.8), height * (i < 2 ? -0.8 : 0.8), distance);
    turn.transformVector(corner, corner).addByNum(x, y, z);
  }
}

export function math_distance(x1: number, y1: number, x2: number, y2: number) {
  return Math.hypot(x2 - x1, y2 - y1);
}
