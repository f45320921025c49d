/** A position in map pixels. */
export class NavPoint2D {
  private static INC = 0;
  readonly id = NavPoint2D.INC++;

  constructor(
    public x = 0,
    public y = 0,
  ) {}

  setTo(x: number, y: number) {
    this.x = x;
    this.y = y;
  }

  clone() {
    return new NavPoint2D(this.x, this.y);
  }

  get length() {
    return Math.sqrt(this.x * this.x + this.y * this.y);
  }
}
