import type { Place } from '../helpers/tiles';

/** Bézier curves through any number of control points. */
export class BezierUtils {
  /** So many points of the curve, from its start on; its end is not among them. */
  static createBezierPoints(controls: readonly Place[], count = 3): Place[] {
    return Array.from({ length: count }, (_, i) => this.multiPointBezier(controls, i / count));
  }

  static multiPointBezier(controls: readonly Place[], t: number): Place {
    const point = { x: 0, y: 0 };
    const last = controls.length - 1;
    controls.forEach(({ x, y }, i) => {
      const weight = (1 - t) ** (last - i) * t ** i * this.erxiangshi(last, i);
      point.x += x * weight;
      point.y += y * weight;
    });
    return point;
  }

  /** How many ways there are to take k out of n. */
  static erxiangshi(n: number, k: number): number {
    let ways = 1;
    for (let i = 0; i < k; i++) ways = (ways * (n - i)) / (i + 1);
    return ways;
  }
}
