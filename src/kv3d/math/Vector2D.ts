/**
 * A plane vector that can be read and written as x and y or as length and angle. Just x and y are
 * stored, and the polar setters recompute both. Scaling and the setters change the vector itself,
 * while add, sub and subtract return new ones.
 */
export class Vector2D {
  constructor(
    public x = 0,
    public y = 0,
  ) {}

  static distance(a: Vector2D, b: Vector2D) {
    return Math.hypot(a.x - b.x, a.y - b.y);
  }

  get length() {
    return Math.hypot(this.x, this.y);
  }

  /** Keeps the angle. */
  set length(length: number) {
    // A new Vector2D has angle 0, so length 5 makes it (5, 0).
    this.setPolar(length, this.vAngle);
  }

  /** Radians from +x towards +y. */
  get vAngle() {
    return Math.atan2(this.y, this.x);
  }

  /** Keeps the length. */
  set vAngle(angle: number) {
    this.setPolar(this.length, angle);
  }

  normalize() {
    const length = this.length;
    // The zero vector stays zero; a factor of 1 / 0 would turn it into NaN.
    if (length) this.scaleBy(1 / length);
  }

  scaleBy(factor: number) {
    this.x *= factor;
    this.y *= factor;
  }

  add(v: Vector2D) {
    return new Vector2D(v.x + this.x, v.y + this.y);
  }

  /** The argument minus this vector. */
  sub(v: Vector2D) {
    return new Vector2D(v.x - this.x, v.y - this.y);
  }

  /** This vector minus the argument. */
  subtract(v: Vector2D) {
    return new Vector2D(this.x - v.x, this.y - v.y);
  }

  toString() {
    return `Vector2D(${this.x},${this.y})`;
  }

  private setPolar(length: number, angle: number) {
    this.x = Math.cos(angle) * length;
    this.y = Math.sin(angle) * length;
  }
}
