/** A point (w = 1) or a direction (w = 0); length, dot and distance ignore the w. */
export class Vector3D {
  // Shared rotation axes; nobody changes them.
  static readonly X_AXIS = new Vector3D(1, 0, 0);
  static readonly Y_AXIS = new Vector3D(0, 1, 0);
  static readonly Z_AXIS = new Vector3D(0, 0, 1);

  // Numbers from the start: a field that was ever undefined takes memory for each fraction written to it.
  x = 0;
  y = 0;
  z = 0;
  w = 1;

  constructor(x = 0, y = 0, z = 0, w = 1) {
    this.x = x;
    this.y = y;
    this.z = z;
    this.w = w;
  }

  static distance(a: Vector3D, b: Vector3D) {
    return a.subtract(b).length;
  }

  get length() {
    // Not hypot, which takes memory for its arguments.
    return Math.sqrt(this.x * this.x + this.y * this.y + this.z * this.z);
  }

  /** Divides all four components by the length of the first three. */
  normalize() {
    const length = this.length;
    if (length) this.scaleBy(1 / length);
  }

  scaleBy(factor: number) {
    this.x *= factor;
    this.y *= factor;
    this.z *= factor;
    this.w *= factor;
  }

  scaleByW() {
    this.x *= this.w;
    this.y *= this.w;
    this.z *= this.w;
  }

  divideScalar(divisor: number) {
    if (divisor) this.setTo(this.x / divisor, this.y / divisor, this.z / divisor);
    else this.setTo(0, 0, 0);
  }

  add(v: Vector3D) {
    return new Vector3D(this.x + v.x, this.y + v.y, this.z + v.z);
  }

  subtract(v: Vector3D) {
    return new Vector3D(this.x - v.x, this.y - v.y, this.z - v.z);
  }

  addByNum(x: number, y: number, z: number, w = 0) {
    this.x += x;
    this.y += y;
    this.z += z;
    this.w += w;
  }

  setTo(x: number, y: number, z: number) {
    this.x = x;
    this.y = y;
    this.z = z;
  }

  setByte(byte: { readFloat(): number }) {
    this.x = byte.readFloat();
    this.y = byte.readFloat();
    this.z = byte.readFloat();
  }

  cross(v: Vector3D) {
    return new Vector3D(
      this.y * v.z - this.z * v.y,
      this.z * v.x - this.x * v.z,
      this.x * v.y - this.y * v.x,
    );
  }

  dot(v: Vector3D) {
    return this.x * v.x + this.y * v.y + this.z * v.z;
  }

  /** A copy with w = 1, whatever this w is. */
  clone() {
    return new Vector3D(this.x, this.y, this.z);
  }

  /** The plain distance, despite the name: callers compare it with lengths. */
  distanceToSquared(v: Vector3D) {
    return Vector3D.distance(this, v);
  }

  toString() {
    return `Vector3D(${this.x},${this.y},${this.z},${this.w})`;
  }
}
