import type { Point } from '../../kit/display/Node';

/** A curve from one point to another that a third one bends. */
export interface Curve {
  readonly from: Point;
  readonly control: Point;
  readonly to: Point;
}

/** Puts something on the curve, at a share of its way. */
export function placeOn({ from, control, to }: Curve, share: number, what: Point) {
  const [a, b, c] = [(1 - share) ** 2, 2 * share * (1 - share), share * share];
  what.x = a * from.x + b * control.x + c * to.x;
  what.y = a * from.y + b * control.y + c * to.y;
}

/** The curve that passes through a point halfway. */
export function curveThrough(from: Point, middle: Point, to: Point): Curve {
  const control = { x: 2 * middle.x - (from.x + to.x) / 2, y: 2 * middle.y - (from.y + to.y) / 2 };
  return { from, control, to };
}
