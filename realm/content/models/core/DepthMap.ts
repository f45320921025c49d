/** How near the nearest surface is on each dot of a picture. */
export class DepthMap {
  readonly nearness: Float32Array;

  constructor(
    private readonly _width: number,
    private readonly _height: number,
  ) {
    this.nearness = new Float32Array(_width * _height).fill(-Infinity);
  }

  /**
   * Adds a triangle: the place on the picture and the nearness of each corner. `seen` is told of the dots on which it
   * is the nearest by now, and how much of the second and of the third corner they have.
   */
  add(corners: ArrayLike<number>, seen?: (at: number, second: number, third: number) => void) {
    const { nearness, _width: width, _height: height } = this;
    const ax = corners[0]!;
    const ay = corners[1]!;
    const az = corners[2]!;
    const bx = corners[3]!;
    const by = corners[4]!;
    const bz = corners[5]!;
    const cx = corners[6]!;
    const cy = corners[7]!;
    const cz = corners[8]!;
    const area = (bx - ax) * (cy - ay) - (by - ay) * (cx - ax);
    if (Math.abs(area) < 1e-9) return;
    const left = Math.max(Math.ceil(Math.min(ax, bx, cx) - 0.5), 0);
    const right = Math.min(Math.floor(Math.max(ax, bx, cx) - 0.5), width - 1);
    const top = Math.max(Math.ceil(Math.min(ay, by, cy) - 0.5), 0);
    const bottom = Math.min(Math.floor(Math.max(ay, by, cy) - 0.5), height - 1);
    for (let y = top; y <= bottom; y++) {
      for (let x = left; x <= right; x++) {
        const px = x + 0.5 - ax;
        const py = y + 0.5 - ay;
        const b = (px * (cy - ay) - py * (cx - ax)) / area;
        const c = ((bx - ax) * py - (by - ay) * px) / area;
        if (b < 0 || c < 0 || b + c > 1) continue;
        const z = az + (bz - az) * b + (cz - az) * c;
        const at = y * width + x;
        if (z <= nearness[at]!) continue;
        nearness[at] = z;
        seen?.(at, b, c);
      }
    }
  }
}
