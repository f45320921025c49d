// Rotations as quaternions, for classes and for plain records alike.

export interface Turn {
  x: number;
  y: number;
  z: number;
  w: number;
}

/** Sets a column-major 4 x 4 matrix to the rotation alone. */
export function turnToMatrix({ x, y, z, w }: Turn, m: Float32Array) {
  m.fill(0);
  m[0] = 1 - 2 * (y * y + z * z);
  m[1] = 2 * (x * y + w * z);
  m[2] = 2 * (x * z - w * y);
  m[4] = 2 * (x * y - w * z);
  m[5] = 1 - 2 * (x * x + z * z);
  m[6] = 2 * (y * z + w * x);
  m[8] = 2 * (x * z + w * y);
  m[9] = 2 * (y * z - w * x);
  m[10] = 1 - 2 * (x * x + y * y);
  m[15] = 1;
}

/** Takes the rotation of a matrix's upper-left 3 x 3, which must hold nothing else. */
export function matrixToTurn(m: Float32Array, q: Turn) {
  const xx = m[0]!;
  const yy = m[5]!;
  const zz = m[10]!;
  // Sums and differences of the elements across the diagonal.
  const x = m[6]! - m[9]!;
  const y = m[8]! - m[2]!;
  const z = m[1]! - m[4]!;
  const xy = m[4]! + m[1]!;
  const xz = m[8]! + m[2]!;
  const yz = m[9]! + m[6]!;
  // Starts from the largest component, so that the others are not divided by nearly nothing.
  if (xx + yy + zz > 0) {
    const s = Math.sqrt(xx + yy + zz + 1) * 2;
    set(q, x / s, y / s, z / s, s / 4);
  } else if (xx >= yy && xx >= zz) {
    const s = Math.sqrt(xx - yy - zz + 1) * 2;
    set(q, s / 4, xy / s, xz / s, x / s);
  } else if (yy >= zz) {
    const s = Math.sqrt(yy - zz - xx + 1) * 2;
    set(q, xy / s, s / 4, yz / s, y / s);
  } else {
    const s = Math.sqrt(zz - xx - yy + 1) * 2;
    set(q, xz / s, yz / s, s / 4, z / s);
  }
}

function set(q: Turn, x: number, y: number, z: number, w: number) {
  q.x = x;
  q.y = y;
  q.z = z;
  q.w = w;
}

/** Radians, for rotations applied about x, then y, then z. */
export function turnToEuler({ x, y, z, w }: Turn, target: { x: number; y: number; z: number }) {
  target.x = Math.atan2(2 * (w * x + y * z), 1 - 2 * (x * x + y * y));
  target.y = Math.asin(2 * (w * y - z * x));
  target.z = Math.atan2(2 * (w * z + x * y), 1 - 2 * (y * y + z * z));
}
