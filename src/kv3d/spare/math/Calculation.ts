import type { Vector3D } from '../../math/Vector3D';

/** The plane a x + b y + c z + d = 0. */
export interface ObjectMath {
  a: number;
  b: number;
  c: number;
  d: number;
}

export function _PanelEquationFromThreePt(p1: Vector3D, p2: Vector3D, p3: Vector3D): ObjectMath {
  const normal = p2.subtract(p1).cross(p3.subtract(p1));
  return { a: normal.x, b: normal.y, c: normal.z, d: -normal.dot(p1) };
}

/** Where the line through a and b meets a plane; nothing when they are parallel. */
export function calPlaneLineIntersectPoint(normal: Vector3D, point: Vector3D, a: Vector3D, b: Vector3D) {
  const line = a.subtract(b);
  const slope = line.dot(normal);
  if (!slope) return null;
  line.scaleBy(point.subtract(b).dot(normal) / slope);
  return b.add(line);
}
