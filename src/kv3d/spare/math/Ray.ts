import { Vector3D } from '../../math/Vector3D';

/** A stretch of a line: from `o`, `baseT` units along `d`. */
export class Ray {
  readonly o = new Vector3D();
  readonly d = new Vector3D();
  baseT = 500;

  setPos(x: number, y: number, z: number) {
    this.o.setTo(x, y, z);
  }

  setTarget(x: number, y: number, z: number) {
    this.d.setTo(x - this.o.x, y - this.o.y, z - this.o.z);
    this.d.normalize();
  }
}
