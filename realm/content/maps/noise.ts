/*
 * Builds one fixed lattice of random slopes and reads smooth, repeatable noise from it. The point
 * functions hash the corners of the cell around a point through the shuffled table, weigh each
 * corner's slope by the offset from that corner, and blend the results. The fractal functions add
 * up such calls at growing scales. The tables are filled as the module loads and only read
 * afterwards, so a point gives the same value on every call.
 */
import { random } from './random';

// Gradient noise on a wrapped lattice of 256 points. Both tables are filled once from a fixed seed.
const order = new Uint8Array(512);
const gradientX = new Float32Array(256);
const gradientY = new Float32Array(256);
const gradientZ = new Float32Array(256);
{
  const next = random(20_240_611);
  const list = Array.from({ length: 256 }, (_, i) => i);
  // Shuffle and slopes draw from the same sequence, so an extra draw or a changed order here
  // alters all noise.
  for (let i = 255; i > 0; i--) {
    const j = Math.floor(next() * (i + 1));
    [list[i], list[j]] = [list[j], list[i]];
  }
  // The second half repeats the first, so a sum of two bytes plus 1 needs no mask: 255 + 255 + 1 =
  // 511 is the last index.
  for (let i = 0; i < 512; i++) order[i] = list[i & 255];
  for (let i = 0; i < 256; i++) {
    // An even height with an even angle spreads the directions evenly over the unit sphere.
    const z = next() * 2 - 1;
    const angle = next() * Math.PI * 2;
    const radius = Math.sqrt(1 - z * z);
    gradientX[i] = Math.cos(angle) * radius;
    gradientY[i] = Math.sin(angle) * radius;
    gradientZ[i] = z;
  }
}

/** Smooth noise of about -1 to 1 in the plane. */
export function noise2(x: number, y: number) {
  const fx = Math.floor(x);
  const fy = Math.floor(y);
  const dx = x - fx;
  const dy = y - fy;
  // The mask also wraps negatives: x = -0.25 has floor -1, column 255 and dx 0.75, so nothing
  // breaks at zero.
  const ix = fx & 255;
  const iy = fy & 255;
  const a = order[ix] + iy;
  const b = order[ix + 1] + iy;
  const g00 = order[a];
  const g01 = order[a + 1];
  const g10 = order[b];
  const g11 = order[b + 1];
  // This fade has no slope at 0 and 1, which hides the cell borders; 0.5 stays 0.5.
  const u = dx * dx * dx * (dx * (dx * 6 - 15) + 10);
  const v = dy * dy * dy * (dy * (dy * 6 - 15) + 10);
  const n00 = gradientX[g00] * dx + gradientY[g00] * dy;
  const n10 = gradientX[g10] * (dx - 1) + gradientY[g10] * dy;
  const n01 = gradientX[g01] * dx + gradientY[g01] * (dy - 1);
  const n11 = gradientX[g11] * (dx - 1) + gradientY[g11] * (dy - 1);
  const top = n00 + (n10 - n00) * u;
  const bottom = n01 + (n11 - n01) * u;
  return (top + (bottom - top) * v) * 1.6;
}

/** Smooth noise of about -1 to 1 in space. */
export function noise3(x: number, y: number, z: number) {
  const fx = Math.floor(x);
  const fy = Math.floor(y);
  const fz = Math.floor(z);
  const dx = x - fx;
  const dy = y - fy;
  const dz = z - fz;
  const ix = fx & 255;
  const iy = fy & 255;
  const iz = fz & 255;
  const u = dx * dx * dx * (dx * (dx * 6 - 15) + 10);
  const v = dy * dy * dy * (dy * (dy * 6 - 15) + 10);
  const w = dz * dz * dz * (dz * (dz * 6 - 15) + 10);
  const a = order[ix] + iy;
  const b = order[ix + 1] + iy;
  // Masked before iz is added, or the sum could run past the table.
  const aa = order[a & 255] + iz;
  const ab = order[(a + 1) & 255] + iz;
  const ba = order[b & 255] + iz;
  const bb = order[(b + 1) & 255] + iz;
  const near = mix4(
    dot3(order[aa], dx, dy, dz),
    dot3(order[ba], dx - 1, dy, dz),
    dot3(order[ab], dx, dy - 1, dz),
    dot3(order[bb], dx - 1, dy - 1, dz),
    u,
    v,
  );
  const far = mix4(
    dot3(order[aa + 1], dx, dy, dz - 1),
    dot3(order[ba + 1], dx - 1, dy, dz - 1),
    dot3(order[ab + 1], dx, dy - 1, dz - 1),
    dot3(order[bb + 1], dx - 1, dy - 1, dz - 1),
    u,
    v,
  );
  return (near + (far - near) * w) * 1.5;
}

function dot3(g: number, x: number, y: number, z: number) {
  return gradientX[g] * x + gradientY[g] * y + gradientZ[g] * z;
}
function mix4(a: number, b: number, c: number, d: number, u: number, v: number) {
  const top = a + (b - a) * u;
  const bottom = c + (d - c) * u;
  return top + (bottom - top) * v;
}

/** Several octaves of noise, each half as strong and about twice as fine as the one before. */
export function fractal2(x: number, y: number, octaves: number) {
  let sum = 0;
  let strength = 0.5;
  for (let i = 0; i < octaves; i++) {
    sum += noise2(x, y) * strength;
    strength *= 0.5;
    // Turns and scales by about 2.004, so the octaves' lattices don't line up. y still needs the
    // old x, hence the temporary.
    const turned = x * 1.62 - y * 1.18 + 17.3;
    y = x * 1.18 + y * 1.62 - 9.1;
    x = turned;
  }
  return sum;
}

/**
 * Unlike the plane version it doesn't turn the axes; uneven factors and shifts keep the lattices
 * apart. Zero octaves give 0.
 */
export function fractal3(x: number, y: number, z: number, octaves: number) {
  let sum = 0;
  let strength = 0.5;
  for (let i = 0; i < octaves; i++) {
    sum += noise3(x, y, z) * strength;
    strength *= 0.5;
    x = x * 2.03 + 5.1;
    y = y * 2.01 - 3.7;
    z = z * 2.02 + 1.9;
  }
  return sum;
}
