import { Vector3D } from './Vector3D';

const DEGREE = Math.PI / 180;
const IDENTITY = [1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1];

/** The nine elements of the rotation that `turn` worked out last, column by column. */
const r = new Float64Array(9);

/** The degrees for `turn`. As an argument of a long function, a fraction would take memory. */
const angle = new Float64Array(1);

/** Fills `r`; false for an axis too short to turn about. */
function turn(axis: Vector3D) {
  const length = axis.length;
  if (length < 0.000001) return false;
  const x = axis.x / length;
  const y = axis.y / length;
  const z = axis.z / length;
  const s = Math.sin(angle[0]! * DEGREE);
  const c = Math.cos(angle[0]! * DEGREE);
  const t = 1 - c;
  r[0] = x * x * t + c;
  r[1] = y * x * t + z * s;
  r[2] = z * x * t - y * s;
  r[3] = x * y * t - z * s;
  r[4] = y * y * t + c;
  r[5] = z * y * t + x * s;
  r[6] = x * z * t + y * s;
  r[7] = y * z * t - x * s;
  r[8] = z * z * t + c;
  return true;
}

/**
 * A 4 x 4 matrix, column by column, that acts on column vectors: M times v.
 * `append` adds a step after the others, `prepend` before them. Angles are in degrees.
 */
export class Matrix3D {
  readonly m = new Float32Array(IDENTITY);
  /** Kept by the matrix's owner, who clears it on loading other values; no operation here touches it. */
  isIdentity = true;

  /** out = a x b; out may be a or b. */
  static mul(out: Float32Array, a: Float32Array, b: Float32Array) {
    const a0 = a[0]!;
    const a1 = a[1]!;
    const a2 = a[2]!;
    const a3 = a[3]!;
    const a4 = a[4]!;
    const a5 = a[5]!;
    const a6 = a[6]!;
    const a7 = a[7]!;
    const a8 = a[8]!;
    const a9 = a[9]!;
    const a10 = a[10]!;
    const a11 = a[11]!;
    const a12 = a[12]!;
    const a13 = a[13]!;
    const a14 = a[14]!;
    const a15 = a[15]!;
    for (let c = 0; c < 16; c += 4) {
      const x = b[c]!;
      const y = b[c + 1]!;
      const z = b[c + 2]!;
      const w = b[c + 3]!;
      out[c] = a0 * x + a4 * y + a8 * z + a12 * w;
      out[c + 1] = a1 * x + a5 * y + a9 * z + a13 * w;
      out[c + 2] = a2 * x + a6 * y + a10 * z + a14 * w;
      out[c + 3] = a3 * x + a7 * y + a11 * z + a15 * w;
    }
  }

  get x() {
    return this.m[12]!;
  }
  get y() {
    return this.m[13]!;
  }
  get z() {
    return this.m[14]!;
  }

  get position() {
    return new Vector3D(this.m[12], this.m[13], this.m[14], this.m[15]);
  }

  clone(target = new Matrix3D()) {
    target.m.set(this.m);
    return target;
  }

  copyTo(target: Matrix3D) {
    target.m.set(this.m);
  }

  identity() {
    const { m } = this;
    m.fill(0);
    m[0] = m[5] = m[10] = m[15] = 1;
  }

  /** Scale, turns about x, y and z, then a move, beginning anew. */
  compose(position: Vector3D, rotation: Vector3D, scale: Vector3D) {
    this.identity();
    this.appendScale(scale.x, scale.y, scale.z);
    this.appendRotation(rotation.x, Vector3D.X_AXIS);
    this.appendRotation(rotation.y, Vector3D.Y_AXIS);
    this.appendRotation(rotation.z, Vector3D.Z_AXIS);
    this.appendTranslation(position.x, position.y, position.z);
  }

  /** Leaves a matrix that has no inverse as it is. */
  invert() {
    this.invertToMatrix(this);
  }

  invertToMatrix(target: Matrix3D) {
    const { m } = this;
    const a0 = m[0]!;
    const a1 = m[1]!;
    const a2 = m[2]!;
    const a3 = m[3]!;
    const a4 = m[4]!;
    const a5 = m[5]!;
    const a6 = m[6]!;
    const a7 = m[7]!;
    const a8 = m[8]!;
    const a9 = m[9]!;
    const a10 = m[10]!;
    const a11 = m[11]!;
    const a12 = m[12]!;
    const a13 = m[13]!;
    const a14 = m[14]!;
    const a15 = m[15]!;
    const b0 = a0 * a5 - a1 * a4;
    const b1 = a0 * a6 - a2 * a4;
    const b2 = a0 * a7 - a3 * a4;
    const b3 = a1 * a6 - a2 * a5;
    const b4 = a1 * a7 - a3 * a5;
    const b5 = a2 * a7 - a3 * a6;
    const b6 = a8 * a13 - a9 * a12;
    const b7 = a8 * a14 - a10 * a12;
    const b8 = a8 * a15 - a11 * a12;
    const b9 = a9 * a14 - a10 * a13;
    const b10 = a9 * a15 - a11 * a13;
    const b11 = a10 * a15 - a11 * a14;
    const determinant = b0 * b11 - b1 * b10 + b2 * b9 + b3 * b8 - b4 * b7 + b5 * b6;
    if (!determinant) return;
    const d = 1 / determinant;
    const out = target.m;
    out[0] = (a5 * b11 - a6 * b10 + a7 * b9) * d;
    out[1] = (a2 * b10 - a1 * b11 - a3 * b9) * d;
    out[2] = (a13 * b5 - a14 * b4 + a15 * b3) * d;
    out[3] = (a10 * b4 - a9 * b5 - a11 * b3) * d;
    out[4] = (a6 * b8 - a4 * b11 - a7 * b7) * d;
    out[5] = (a0 * b11 - a2 * b8 + a3 * b7) * d;
    out[6] = (a14 * b2 - a12 * b5 - a15 * b1) * d;
    out[7] = (a8 * b5 - a10 * b2 + a11 * b1) * d;
    out[8] = (a4 * b10 - a5 * b8 + a7 * b6) * d;
    out[9] = (a1 * b8 - a0 * b10 - a3 * b6) * d;
    out[10] = (a12 * b4 - a13 * b2 + a15 * b0) * d;
    out[11] = (a9 * b2 - a8 * b4 - a11 * b0) * d;
    out[12] = (a5 * b7 - a4 * b9 - a6 * b6) * d;
    out[13] = (a0 * b9 - a1 * b7 + a2 * b6) * d;
    out[14] = (a13 * b1 - a12 * b3 - a14 * b0) * d;
    out[15] = (a8 * b3 - a9 * b1 + a10 * b0) * d;
  }

  prepend(b: Matrix3D) {
    Matrix3D.mul(this.m, this.m, b.m);
  }

  append(b: Matrix3D) {
    Matrix3D.mul(this.m, b.m, this.m);
  }

  prependTranslation(x: number, y: number, z: number) {
    const { m } = this;
    for (let i = 0; i < 4; i++) m[12 + i] = m[i]! * x + m[4 + i]! * y + m[8 + i]! * z + m[12 + i]!;
  }

  appendTranslation(x: number, y: number, z: number) {
    const { m } = this;
    for (let c = 0; c < 16; c += 4) {
      const w = m[c + 3]!;
      m[c] = m[c]! + x * w;
      m[c + 1] = m[c + 1]! + y * w;
      m[c + 2] = m[c + 2]! + z * w;
    }
  }

  prependRotation(degrees: number, axis: Vector3D) {
    angle[0] = degrees;
    if (turn(axis)) this.prependTurn();
  }

  /** The same for an angle that changes in every frame: read out of its owner, it takes no memory. */
  prependRotationBy(degrees: { readonly num: number }, axis: Vector3D, sign = 1) {
    angle[0] = degrees.num * sign;
    if (turn(axis)) this.prependTurn();
  }

  private prependTurn() {
    const { m } = this;
    for (let i = 0; i < 4; i++) {
      const x = m[i]!;
      const y = m[4 + i]!;
      const z = m[8 + i]!;
      m[i] = x * r[0]! + y * r[1]! + z * r[2]!;
      m[4 + i] = x * r[3]! + y * r[4]! + z * r[5]!;
      m[8 + i] = x * r[6]! + y * r[7]! + z * r[8]!;
    }
  }

  appendRotation(degrees: number, axis: Vector3D) {
    angle[0] = degrees;
    if (turn(axis)) this.appendTurn();
  }

  private appendTurn() {
    const { m } = this;
    for (let c = 0; c < 16; c += 4) {
      const x = m[c]!;
      const y = m[c + 1]!;
      const z = m[c + 2]!;
      m[c] = r[0]! * x + r[3]! * y + r[6]! * z;
      m[c + 1] = r[1]! * x + r[4]! * y + r[7]! * z;
      m[c + 2] = r[2]! * x + r[5]! * y + r[8]! * z;
    }
  }

  prependScale(x: number, y: number, z: number) {
    const { m } = this;
    for (let i = 0; i < 4; i++) {
      m[i] = m[i]! * x;
      m[4 + i] = m[4 + i]! * y;
      m[8 + i] = m[8 + i]! * z;
    }
  }

  appendScale(x: number, y: number, z: number) {
    const { m } = this;
    for (let c = 0; c < 16; c += 4) {
      m[c] = m[c]! * x;
      m[c + 1] = m[c + 1]! * y;
      m[c + 2] = m[c + 2]! * z;
    }
  }

  /** All four components; nothing is divided by w. */
  transformVector(v: Vector3D, target = new Vector3D()) {
    const { m } = this;
    const { x, y, z, w } = v;
    target.x = m[0]! * x + m[4]! * y + m[8]! * z + m[12]! * w;
    target.y = m[1]! * x + m[5]! * y + m[9]! * z + m[13]! * w;
    target.z = m[2]! * x + m[6]! * y + m[10]! * z + m[14]! * w;
    target.w = m[3]! * x + m[7]! * y + m[11]! * z + m[15]! * w;
    return target;
  }

  identityPostion() {
    this.m[12] = this.m[13] = this.m[14] = 0;
  }

  /** The upper-left 3 x 3, column by column. */
  getRotaion(target: number[] | Float32Array) {
    const { m } = this;
    for (let c = 0; c < 3; c++) {
      target[c * 3] = m[c * 4]!;
      target[c * 3 + 1] = m[c * 4 + 1]!;
      target[c * 3 + 2] = m[c * 4 + 2]!;
    }
  }

  /** Changes the two elements that map depth, and nothing else. */
  setClipPlan(near: number, far: number) {
    this.m[10] = far / (far - near);
    this.m[14] = (near * far) / (near - far);
  }

  /** Depth runs from 0 to 1; the angle is in radians. */
  perspectiveFieldOfViewLH(fovY: number, aspect: number, near: number, far: number) {
    const { m } = this;
    m.fill(0);
    m[5] = 1 / Math.tan(fovY / 2);
    m[0] = m[5] / aspect;
    m[11] = 1;
    this.setClipPlan(near, far);
  }

  /** Becomes the rotation that turns one direction onto the other; both have the length 1. */
  fromVtoV(from: Vector3D, to: Vector3D) {
    this.identity();
    const dot = Math.min(Math.max(from.dot(to), -1), 1);
    let axis = from.cross(to);
    // Opposite directions leave the axis open; any one across them gives the half turn.
    if (dot < 0 && axis.length < 0.000001) {
      axis = from.cross(Math.abs(from.x) < 0.9 ? Vector3D.X_AXIS : Vector3D.Y_AXIS);
    }
    this.prependRotation(Math.acos(dot) / DEGREE, axis);
  }
}
