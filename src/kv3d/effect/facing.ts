import { Scene_data } from '../base/Scene_data';
import { Matrix3D } from '../math/Matrix3D';
import { Vector3D } from '../math/Vector3D';

const matrix = new Matrix3D();
const angles = new Vector3D();

/** The turn that makes an upright card face the viewer. Its z axis is the direction of the view. */
export function facing() {
  const { rotationX, rotationY } = Scene_data.cam3D;
  if (rotationX !== angles.x || rotationY !== angles.y) {
    angles.setTo(rotationX, rotationY, 0);
    matrix.identity();
    matrix.prependRotation(-rotationY, Vector3D.Y_AXIS);
    matrix.prependRotation(-rotationX, Vector3D.X_AXIS);
  }
  return matrix;
}
