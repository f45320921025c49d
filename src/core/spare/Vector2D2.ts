/*
 * Does plane geometry on a changeable pair of x and y. Most plain operations clone the vector and
 * run their "Equals" twin on the copy, so the arithmetic stands in one place. The twins write
 * through one private method that returns the vector, which allows chains such as the one in
 * rotateAbout. Angles are in radians, except for the rotate methods, which take degrees.
 */
import type { Place } from '../helpers/tiles';

/** Stands for a length or divisor of 0. */
const TINY = 0.0001;

/** A vector of the plane. Methods that end in "Equals" change it and return it; the others leave it as it is. */
export class Vector2D2 {
  constructor(
    public x = 0,
    public y = 0,
  ) {}

  /** The unit vector of an angle in radians. */
  static forAngle(angle: number): Vector2D2 {
    return new Vector2D2(Math.cos(angle), Math.sin(angle));
  }

  static createVectorArray(count: number): Vector2D2[] {
    // The callback makes a separate vector for each place; a filled array would share a single
    // one.
    return Array.from({ length: count }, () => new Vector2D2());
  }

  /** Of "3:4"; null for anything else. */
  static fromString(text: string | null | undefined): Vector2D2 | null {
    const parts = text?.split(':') ?? [];
    // Number('') is 0, so a blank part is turned into NaN by hand; otherwise ":4" would pass as
    // 0:4.
    const [x, y] = parts.map((part) => (part.trim() ? Number(part) : NaN));
    return parts.length === 2 && !isNaN(x) && !isNaN(y) ? new Vector2D2(x, y) : null;
  }

  toString(): string {
    return `${this.x}:${this.y}`;
  }

  toPoint(): Place {
    return { x: this.x, y: this.y };
  }

  clone(): Vector2D2 {
    return new Vector2D2(this.x, this.y);
  }

  setTo(x: number, y: number) {
    this.x = x;
    this.y = y;
  }

  copy({ x, y }: Place) {
    this.setTo(x, y);
  }

  get length(): number {
    return Math.hypot(this.x, this.y);
  }

  set length(value: number) {
    // The direction has to be read before x and y are overwritten. A zero vector has angle 0, so
    // setting its length to 5 gives (5, 0); a negative length turns the vector round.
    const { vAngle } = this;
    this.setTo(Math.cos(vAngle) * value, Math.sin(vAngle) * value);
  }

  get magnitude(): number {
    return this.length;
  }

  get lengthSQ(): number {
    return this.x ** 2 + this.y ** 2;
  }

  /** Its direction in radians. */
  get vAngle(): number {
    return Math.atan2(this.y, this.x);
  }

  /**
   * Keeps the length, so a zero vector stays zero whatever the angle.
   */
  set vAngle(angle: number) {
    const { length } = this;
    this.setTo(Math.cos(angle) * length, Math.sin(angle) * length);
  }

  forAngleEquals(angle: number) {
    this.setTo(Math.cos(angle), Math.sin(angle));
  }

  plus(other: Place): Vector2D2 {
    return this.clone().plusEquals(other);
  }
  plusEquals({ x, y }: Place): this {
    return this.become(this.x + x, this.y + y);
  }

  minus(other: Place): Vector2D2 {
    return this.clone().minusEquals(other);
  }
  minusEquals({ x, y }: Place): this {
    return this.become(this.x - x, this.y - y);
  }

  mult(factor: number): Vector2D2 {
    return this.clone().multEquals(factor);
  }
  multEquals(factor: number): this {
    return this.become(this.x * factor, this.y * factor);
  }

  times(other: Place): Vector2D2 {
    return this.clone().timesEquals(other);
  }
  timesEquals({ x, y }: Place): this {
    return this.become(this.x * x, this.y * y);
  }

  div(divisor: number): Vector2D2 {
    return this.clone().divEquals(divisor);
  }
  divEquals(divisor: number): this {
    // Dividing by 0 multiplies by 10000 instead of giving Infinity or NaN.
    return this.multEquals(1 / (divisor || TINY));
  }

  distance(other: Place): number {
    return this.minus(other).length;
  }

  normalize(): Vector2D2 {
    return this.clone().normalizeEquals();
  }
  /**
   * A zero vector stays zero, as 0 is divided by the small substitute.
   */
  normalizeEquals(): this {
    return this.divEquals(this.length);
  }

  leftHandNormal(): Vector2D2 {
    // (1, 0) becomes (0, -1) here and (0, 1) in the method below.
    return new Vector2D2(this.y, -this.x);
  }
  rightHandNormal(): Vector2D2 {
    return new Vector2D2(-this.y, this.x);
  }

  /** Scales itself down to that length when it is longer. */
  clampMax(max: number): this {
    const { length } = this;
    // With a maximum of 5, (6, 8) has length 10 and is halved to (3, 4).
    return length > max ? this.multEquals(max / length) : this;
  }

  abs(): Vector2D2 {
    return new Vector2D2(Math.abs(this.x), Math.abs(this.y));
  }

  /** Moves by a share of the way to the other. */
  interpEquals(share: number, { x, y }: Place): this {
    // Share 0 stays, 1 arrives, and values outside that range overshoot, as nothing is clamped.
    return this.become(this.x + share * (x - this.x), this.y + share * (y - this.y));
  }

  projectOnto(other: Vector2D2): Vector2D2 {
    // (3, 4) onto (2, 0) is a factor of 6 / 4 = 1.5, hence (3, 0). Onto a zero vector the result
    // is zero.
    return other.mult(this.dot(other) / (other.lengthSQ || TINY));
  }

  dot({ x, y }: Place): number {
    return this.x * x + this.y * y;
  }

  cross({ x, y }: Place): number {
    return this.x * y - this.y * x;
  }

  /** From this one to the other, in radians and with its sign. */
  angle(other: Place): number {
    // From (1, 0) to (0, 1) the cross product is 1 and the dot product 0, which gives a quarter
    // turn, positive. Swapping the two vectors flips the sign.
    return Math.atan2(this.cross(other), this.dot(other));
  }

  toGameAngle(): number {
    // The angle towards the x axis, negated, is the angle from that axis: (0, 1) gives half of pi.
    return -this.angle({ x: 1, y: 0 });
  }

  rotateByVector({ x, y }: Place): Vector2D2 {
    // Multiplies the two as complex numbers, so the angles add up and the lengths multiply; only a
    // unit vector turns without scaling.
    return new Vector2D2(this.x * x - this.y * y, this.x * y + this.y * x);
  }

  rotate(degrees: number): Vector2D2 {
    return this.clone().rotateEquals(degrees);
  }
  rotateEquals(degrees: number): this {
    const { x, y } = this.rotateByVector(Vector2D2.forAngle((degrees * Math.PI) / 180));
    return this.become(x, y);
  }

  /** Turns itself around a point. */
  rotateAbout(degrees: number, point: Place): this {
    // The point is read a second time after this vector has changed, so it must not be the vector
    // itself.
    return this.minusEquals(point).rotateEquals(degrees).plusEquals(point);
  }

  equalsZero(): boolean {
    // An exact comparison; a tiny remainder from rounding is not zero.
    return this.x === 0 && this.y === 0;
  }

  private become(x: number, y: number): this {
    this.setTo(x, y);
    return this;
  }
}
