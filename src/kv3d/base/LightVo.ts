/*
 * Keeps a direction and two colours as arrays of three floats, which setData overwrites in place,
 * so a reference taken earlier sees the new values.
 */
import type { Vector3D } from '../math/Vector3D';

export class LightVo {
  readonly sunDirect = new Float32Array([0, 1, 0]);
  readonly sunColor = new Float32Array([2, 0, 0]);
  readonly ambientColor = new Float32Array(3);

  setData(sunDirect: Vector3D, sunColor: Vector3D, ambientColor: Vector3D) {
    this.sunDirect.set([sunDirect.x, sunDirect.y, sunDirect.z]);
    this.sunColor.set([sunColor.x, sunColor.y, sunColor.z]);
    this.ambientColor.set([ambientColor.x, ambientColor.y, ambientColor.z]);
  }
}
