import { NavConstants } from './NavConstants';
import { NavPoint2D } from './NavPoint2D';

/**
 * Plane geometry in map pixels, y downward. "Left" and "right" are as seen on the screen by someone who walks along
 * the line. Operations that find several points append plain numbers to a list of the caller's.
 */
export class Geom2D {
  /** On which side of the line from point 1 to point 2 point 3 lies: 1 left, -1 right, 0 on it. */
  static getDirection(x1: number, y1: number, x2: number, y2: number, x3: number, y3: number) {
    return Math.sign((x3 - x1) * (y2 - y1) - (y3 - y1) * (x2 - x1));
  }

  /** The same, but within EPSILON of the line counts as on it. */
  static getDirection2(x1: number, y1: number, x2: number, y2: number, x3: number, y3: number) {
    const direction = Geom2D.getDirection(x1, y1, x2, y2, x3, y3);
    if (direction === 0) return 0;
    const distance = Geom2D.distanceSquaredPointToLine(x3, y3, x1, y1, x2, y2);
    return distance <= NavConstants.EPSILON_SQUARED ? 0 : direction;
  }

  /** The centre of the circle through three points; not finite when they lie on one line. */
  static getCircumcenter(
    x1: number,
    y1: number,
    x2: number,
    y2: number,
    x3: number,
    y3: number,
    result = new NavPoint2D(),
  ): NavPoint2D {
    const m1 = (x1 + x2) / 2;
    const m2 = (y1 + y2) / 2;
    const m3 = (x1 + x3) / 2;
    const m4 = (y1 + y3) / 2;
    const t =
      (m1 * (x1 - x3) + (m2 - m4) * (y1 - y3) + m3 * (x3 - x1)) /
      (x1 * (y3 - y2) + x2 * (y1 - y3) + x3 * (y2 - y1));
    result.setTo(m1 + t * (y2 - y1), m2 - t * (x2 - x1));
    return result;
  }

  /**
   * Whether the segments p1-p2 and p3-p4 meet, ends included; parallel ones never do. The crossing goes into
   * `position`, its places along both segments (0 to 1) into `parameters`. With `infiniteLines` the segments are
   * taken as whole lines.
   */
  static intersections2segments(
    p1x: number,
    p1y: number,
    p2x: number,
    p2y: number,
    p3x: number,
    p3y: number,
    p4x: number,
    p4y: number,
    position: NavPoint2D | null = null,
    parameters: number[] | null = null,
    infiniteLines = false,
  ): boolean {
    const divisor = (p1x - p2x) * (p3y - p4y) + (p2y - p1y) * (p3x - p4x);
    if (divisor === 0) return false;
    const t1 = (p1x * (p3y - p4y) + p1y * (p4x - p3x) + p3x * p4y - p3y * p4x) / divisor;
    const t2 = (p1x * (p3y - p2y) + p1y * (p2x - p3x) - p2x * p3y + p2y * p3x) / divisor;
    if (!infiniteLines && !(t1 >= 0 && t1 <= 1 && t2 >= 0 && t2 <= 1)) return false;
    position?.setTo(p1x + t1 * (p2x - p1x), p1y + t1 * (p2y - p1y));
    parameters?.push(t1, t2);
    return true;
  }

  /** The foot of the perpendicular from a point to the line through a and b, which may lie beyond both. */
  static projectOrthogonalyOnSegment(
    px: number,
    py: number,
    ax: number,
    ay: number,
    bx: number,
    by: number,
    result: NavPoint2D,
  ) {
    const t = ((px - ax) * (bx - ax) + (py - ay) * (by - ay)) / ((bx - ax) ** 2 + (by - ay) ** 2);
    result.setTo(ax + t * (bx - ax), ay + t * (by - ay));
  }

  static distanceSquaredPointToLine(px: number, py: number, ax: number, ay: number, bx: number, by: number) {
    const cross = (px - ax) * (by - ay) - (py - ay) * (bx - ax);
    return (cross * cross) / ((bx - ax) ** 2 + (by - ay) ** 2);
  }

  static distanceSquaredPointToSegment(
    px: number,
    py: number,
    ax: number,
    ay: number,
    bx: number,
    by: number,
  ) {
    const t = (px - ax) * (bx - ax) + (py - ay) * (by - ay);
    if (t <= 0) return (px - ax) ** 2 + (py - ay) ** 2;
    if (t > (bx - ax) ** 2 + (by - ay) ** 2) return (px - bx) ** 2 + (py - by) ** 2;
    return Geom2D.distanceSquaredPointToLine(px, py, ax, ay, bx, by);
  }
}
