import { Geom2D as Used } from '../mesh/Geom2D';
import { NavConstants } from '../mesh/NavConstants';
import { NavPoint2D } from '../mesh/NavPoint2D';

/** `Geom2D` with circles, tangents and triangles. */
export class Geom2D extends Used {
  /** Appends the two points where the circles meet, first the one left of the way from centre 1 to centre 2. */
  static intersections2Circles(
    c1x: number,
    c1y: number,
    r1: number,
    c2x: number,
    c2y: number,
    r2: number,
    result: number[] | null = null,
  ): boolean {
    const dx = c2x - c1x;
    const dy = c2y - c1y;
    const squared = dx * dx + dy * dy;
    if (squared === 0 || squared > (r1 + r2) ** 2 || squared < (r1 - r2) ** 2) return false;
    if (result) {
      const along = (r1 * r1 - r2 * r2) / (2 * squared);
      const baseX = (c1x + c2x) / 2 + dx * along;
      const baseY = (c1y + c2y) / 2 + dy * along;
      const aside = Math.sqrt(((r1 + r2) ** 2 - squared) * (squared - (r2 - r1) ** 2)) / (2 * squared);
      result.push(baseX + aside * dy, baseY - aside * dx, baseX - aside * dy, baseY + aside * dx);
    }
    return true;
  }

  /**
   * Whether the circle's outline touches the segment; one that lies wholly inside the circle doesn't. Appends x, y and
   * the place along the segment for each point.
   */
  static intersectionsSegmentCircle(
    x0: number,
    y0: number,
    x1: number,
    y1: number,
    cx: number,
    cy: number,
    radius: number,
    result: number[] | null = null,
  ): boolean {
    return lineCircle(x0, y0, x1, y1, cx, cy, radius, result, 0, 1);
  }

  /** The same for the whole line through both points. */
  static intersectionsLineCircle(
    x0: number,
    y0: number,
    x1: number,
    y1: number,
    cx: number,
    cy: number,
    radius: number,
    result: number[] | null = null,
  ): boolean {
    return lineCircle(x0, y0, x1, y1, cx, cy, radius, result, -Infinity, Infinity);
  }

  /**
   * Appends the two points where tangents from a point touch a circle, first the one left of the way to the centre;
   * nothing when the point lies inside.
   */
  static tangentsPointToCircle(
    px: number,
    py: number,
    cx: number,
    cy: number,
    radius: number,
    result: number[],
  ) {
    const half = Math.hypot(cx - px, cy - py) / 2;
    Geom2D.intersections2Circles((px + cx) / 2, (py + cy) / 2, half, cx, cy, radius, result);
  }

  /**
   * Appends the touching points t1, t2 (circle 1) and t3, t4 (circle 2) of the tangents that cross between two circles
   * of one radius: t1 to t3 starts on the left, t2 to t4 on the right. False when the circles overlap.
   */
  static tangentsCrossCircleToCircle(
    radius: number,
    c1x: number,
    c1y: number,
    c2x: number,
    c2y: number,
    result: number[],
  ): boolean {
    const quarter = Math.hypot(c2x - c1x, c2y - c1y) / 4;
    const start = result.length;
    const middleX = c1x + (c2x - c1x) / 4;
    const middleY = c1y + (c2y - c1y) / 4;
    if (!Geom2D.intersections2Circles(c1x, c1y, radius, middleX, middleY, quarter, result)) return false;
    const [t1x, t1y, t2x, t2y] = result.slice(start);
    result.push(c1x + c2x - t1x, c1y + c2y - t1y, c1x + c2x - t2x, c1y + c2y - t2y);
    return true;
  }

  /**
   * Appends the touching points t1, t2 (circle 1) and t3, t4 (circle 2) of the outer tangents of two circles of one
   * radius: t1 to t4 runs on the left, t2 to t3 on the right.
   */
  static tangentsParalCircleToCircle(
    radius: number,
    c1x: number,
    c1y: number,
    c2x: number,
    c2y: number,
    result: number[],
  ) {
    const scale = radius / Math.hypot(c2x - c1x, c2y - c1y);
    const x = scale * (c2y - c1y);
    const y = -scale * (c2x - c1x);
    result.push(c1x + x, c1y + y, c1x - x, c1y - y, c2x - x, c2y - y, c2x + x, c2y + y);
  }

  /**
   * The part of a segment that lies in a triangle with its corners counter-clockwise on the screen. False when they
   * share no more than a side's line.
   */
  static clipSegmentByTriangle(
    s1x: number,
    s1y: number,
    s2x: number,
    s2y: number,
    t1x: number,
    t1y: number,
    t2x: number,
    t2y: number,
    t3x: number,
    t3y: number,
    result1: NavPoint2D,
    result2: NavPoint2D,
  ): boolean {
    const sides = [
      [t1x, t1y, t2x, t2y],
      [t2x, t2y, t3x, t3y],
      [t3x, t3y, t1x, t1y],
    ] as const;
    const first = sides.map((side) => Geom2D.getDirection(...side, s1x, s1y));
    const second = sides.map((side) => Geom2D.getDirection(...side, s2x, s2y));
    if (first.some((direction, i) => direction <= 0 && second[i] <= 0)) return false;
    const firstInside = first.every((direction) => direction >= 0);
    const secondInside = second.every((direction) => direction >= 0);

    const ends: NavPoint2D[] = [];
    if (firstInside) ends.push(new NavPoint2D(s1x, s1y));
    if (secondInside) ends.push(new NavPoint2D(s2x, s2y));
    if (ends.length < 2) {
      const crossings: NavPoint2D[] = [];
      for (const side of sides) {
        const crossing = new NavPoint2D();
        if (!Geom2D.intersections2segments(s1x, s1y, s2x, s2y, ...side, crossing)) continue;
        if (!crossings.some((other) => isSamePlace(other, crossing))) crossings.push(crossing);
      }
      if (crossings.length === 0) return false;
      ends.unshift(...crossings);
      if (ends.length < 2) return false;
    }
    result1.setTo(ends[0].x, ends[0].y);
    result2.setTo(ends[1].x, ends[1].y);
    return true;
  }

  /** Whether a segment reaches into a triangle with its corners counter-clockwise on the screen. */
  static isSegmentIntersectingTriangle(
    s1x: number,
    s1y: number,
    s2x: number,
    s2y: number,
    t1x: number,
    t1y: number,
    t2x: number,
    t2y: number,
    t3x: number,
    t3y: number,
  ): boolean {
    const sides = [
      [t1x, t1y, t2x, t2y],
      [t2x, t2y, t3x, t3y],
      [t3x, t3y, t1x, t1y],
    ] as const;
    const first = sides.map((side) => Geom2D.getDirection(...side, s1x, s1y) > 0);
    const second = sides.map((side) => Geom2D.getDirection(...side, s2x, s2y) > 0);
    if (first.some((left, i) => !left && !second[i])) return false;
    if (first.every(Boolean) || second.every(Boolean)) return true;
    const isCornerLeft = (x: number, y: number) => Geom2D.getDirection(s1x, s1y, s2x, s2y, x, y) > 0;
    return sides.some(
      ([ax, ay, bx, by], i) => first[i] !== second[i] && isCornerLeft(ax, ay) !== isCornerLeft(bx, by),
    );
  }

  /** The length of a path given as x0, y0, x1, y1, … */
  static pathLength(path: readonly number[]) {
    let length = 0;
    for (let i = 2; i < path.length; i += 2) {
      length += Math.hypot(path[i] - path[i - 2], path[i + 1] - path[i - 1]);
    }
    return length;
  }
}
function isSamePlace(a: NavPoint2D, b: NavPoint2D) {
  return Math.abs(a.x - b.x) <= NavConstants.EPSILON && Math.abs(a.y - b.y) <= NavConstants.EPSILON;
}

function lineCircle(
  x0: number,
  y0: number,
  x1: number,
  y1: number,
  cx: number,
  cy: number,
  radius: number,
  result: number[] | null,
  from: number,
  to: number,
): boolean {
  const dx = x1 - x0;
  const dy = y1 - y0;
  const a = dx * dx + dy * dy;
  const b = 2 * (dx * (x0 - cx) + dy * (y0 - cy));
  const c = (x0 - cx) ** 2 + (y0 - cy) ** 2 - radius * radius;
  const delta = b * b - 4 * a * c;
  if (!(delta >= 0)) return false;
  const root = Math.sqrt(delta);
  let found = false;
  for (const t of delta > 0 ? [(-b + root) / (2 * a), (-b - root) / (2 * a)] : [-b / (2 * a)]) {
    if (t < from || t > to) continue;
    result?.push(x0 + t * dx, y0 + t * dy, t);
    found = true;
  }
  return found;
}
