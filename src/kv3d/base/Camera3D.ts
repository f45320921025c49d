import { Matrix3D } from '../math/Matrix3D';
import { Vector3D } from '../math/Vector3D';
import { Object3D } from './Object3D';

export class Camera3D extends Object3D {
  /** From the point it looks at. */
  distance = 500;
  /** How far a shake has moved it. */
  readonly offset = new Vector3D();
  readonly cameraMatrix = new Matrix3D();
}
