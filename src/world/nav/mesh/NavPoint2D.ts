/** A position in map pixels. */
export class NavPoint2D {
  constructor(
    public x = 0,
    public y = 0,
  ) {}

  setTo(x: number, y: number) {
    this.x = x;
    this.y = y;
  }
}
