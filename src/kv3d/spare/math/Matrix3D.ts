/*
 * Adds a 3 x 3 copy of the rotation, a left-handed view matrix and Euler angles to the base
 * matrix.
 */
import { Matrix3D as Used } from '../../math/Matrix3D';
import { Vector3D } from '../../math/Vector3D';
import { matrixToTurn, turnToEuler } from './rotation';

/** `Matrix3D` with what only the engine's own scenes ask. */
export class Matrix3D extends Used {
  tomat3() {
    const target = new Float32Array(9);
    this.getRotaion(target);
    return target;
  }

  buildLookAtLH(eye: Vector3D, target: Vector3D, up: Vector3D) {
    const zAxis = target.subtract(eye);
    zAxis.normalize();
    const xAxis = up.cross(zAxis);
    xAxis.normalize();
    const yAxis = zAxis.cross(xAxis);
    const { m } = this;
    // The axes become rows of a column-major matrix, and the last column moves the eye to the
    // origin. With the eye at (0, 0, -5) looking at the origin, m[14] is 5, so the target lies at
    // depth 5.
    [xAxis, yAxis, zAxis].forEach((axis, row) => {
      m[row] = axis.x;
      m[4 + row] = axis.y;
      m[8 + row] = axis.z;
      m[12 + row] = -axis.dot(eye);
    });
    m[3] = m[7] = m[11] = 0;
    m[15] = 1;
  }

  /** Radians, for rotations applied about x, then y, then z. */
  toEulerAngles(target = new Vector3D()) {
    const q = { x: 0, y: 0, z: 0, w: 1 };
    matrixToTurn(this.m, q);
    turnToEuler(q, target);
    return target;
  }
}
