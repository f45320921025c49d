import { Vector2D } from '../../math/Vector2D';

/** Tells whether a point lies in a triangle: then the three triangles that it makes with the sides add up to it. */
export class TestTriangle {
  /** For whoever tests many, one after another. */
  static readonly baseTri = new TestTriangle();

  /** The precision is an area. */
  constructor(
    public p1 = new Vector2D(),
    public p2 = new Vector2D(),
    public p3 = new Vector2D(),
    public precision = 0.1,
  ) {}

  static getAreaByPoints(p1: Vector2D, p2: Vector2D, p3: Vector2D) {
    return Math.abs((p2.x - p1.x) * (p3.y - p1.y) - (p2.y - p1.y) * (p3.x - p1.x)) / 2;
  }

  setAllPoint(p1: Vector2D, p2: Vector2D, p3: Vector2D) {
    Object.assign(this, { p1, p2, p3 });
  }

  getArea() {
    return TestTriangle.getAreaByPoints(this.p1, this.p2, this.p3);
  }

  /** A triangle without an area holds nothing. */
  checkPointIn(point: Vector2D) {
    const { p1, p2, p3 } = this;
    const { getAreaByPoints: area } = TestTriangle;
    const whole = this.getArea();
    const excess = Math.abs(area(point, p1, p2) + area(point, p2, p3) + area(point, p3, p1) - whole);
    return whole > 0 && (excess === 0 || excess < this.precision);
  }
}
