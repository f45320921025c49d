/** A circle of the plane, which knows what lies in it. */
export class Circle {
  constructor(
    public x = 0,
    public y = 0,
    public radius = 0,
  ) {}

  setData(x: number, y: number, radius: number) {
    this.setPos(x, y);
    this.setRadius(radius);
  }

  setPos(x: number, y: number) {
    this.x = x;
    this.y = y;
  }

  setRadius(radius: number) {
    this.radius = radius;
  }

  /** Its edge doesn't belong to it. */
  testPoint({ x, y }: { x: number; y: number }) {
    return Math.hypot(x - this.x, y - this.y) < this.radius;
  }
}
