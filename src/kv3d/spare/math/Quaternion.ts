import { md5W } from '../../char/Pose';
import { Matrix3D } from '../../math/Matrix3D';
import { Vector3D } from '../../math/Vector3D';
import { matrixToTurn, turnToEuler, turnToMatrix } from './rotation';

/** A rotation in space. `rotation.ts` does the same with plain records. */
export class Quaternion {
  constructor(
    public x = 0,
    public y = 0,
    public z = 0,
    public w = 1,
  ) {}

  normalize(length = 1) {
    const scale = length / Math.hypot(this.x, this.y, this.z, this.w);
    this.setTo(this.x * scale, this.y * scale, this.z * scale, this.w * scale);
  }

  /** The angle is in radians; the axis must have the length 1. */
  fromAxisAngle(axis: Vector3D, angle: number) {
    const sin = Math.sin(angle / 2);
    this.setTo(axis.x * sin, axis.y * sin, axis.z * sin, Math.cos(angle / 2));
    this.normalize();
  }

  toMatrix3D(target = new Matrix3D()) {
    turnToMatrix(this, target.m);
    return target;
  }

  /** Takes the rotation of the upper-left 3 x 3, which must hold nothing else. */
  fromMatrix(matrix: Matrix3D) {
    matrixToTurn(matrix.m, this);
  }

  /** Radians, for rotations applied about x, then y, then z. */
  toEulerAngles(target = new Vector3D()) {
    turnToEuler(this, target);
    return target;
  }

  /** Derives the w that engine files leave out. */
  setMd5W() {
    this.w = md5W(this.x, this.y, this.z);
  }

  /** Interpolates along the shorter arc; this may be one of the two. */
  slerp(a: Quaternion, b: Quaternion, t: number) {
    const dot = a.w * b.w + a.x * b.x + a.y * b.y + a.z * b.z;
    const sign = dot < 0 ? -1 : 1;
    if (dot * sign < 0.95) {
      const angle = Math.acos(dot * sign);
      const sin = Math.sin(angle);
      this.blend(a, Math.sin((1 - t) * angle) / sin, b, (sign * Math.sin(t * angle)) / sin);
    } else {
      this.blend(a, 1 - t, b, sign * t);
      this.normalize();
    }
  }

  print() {
    alert(`${this.x} ${this.y} ${this.z} ${this.w}`);
  }

  private setTo(x: number, y: number, z: number, w: number) {
    this.x = x;
    this.y = y;
    this.z = z;
    this.w = w;
  }

  private blend(a: Quaternion, s: number, b: Quaternion, t: number) {
    this.setTo(a.x * s + b.x * t, a.y * s + b.y * t, a.z * s + b.z * t, a.w * s + b.w * t);
  }
}
