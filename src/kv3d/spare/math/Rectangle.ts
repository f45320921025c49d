/** A rectangle of the plane, from its corner with the least values on. */
export class Rectangle {
  constructor(
    public x = 0,
    public y = 0,
    public width = 1,
    public height = 1,
  ) {}

  sets(x: number, y: number, width: number, height: number) {
    this.x = x;
    this.y = y;
    this.width = width;
    this.height = height;
  }

  setRec(r: Rectangle) {
    this.sets(r.x, r.y, r.width, r.height);
  }

  /** All four edges belong to the rectangle. */
  isHitByPoint(x: number, y: number) {
    return x >= this.x && x <= this.x + this.width && y >= this.y && y <= this.y + this.height;
  }
}
