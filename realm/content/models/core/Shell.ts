import type { Paint } from './Paint';
import { add, cross, distance, mix, normalize, radians, scale, sub, type Vec } from './vec';

/**
 * A sheet of the figure's surface: a grid of quads with a rectangle of the texture to itself.
 * u runs around it (0 and 1 at the back, 0.5 in front), v from its top or root to its end.
 */
export interface Shell {
  at(u: number, v: number): Vec;
  /** Where the grid's lines lie. */
  us: number[];
  vs: number[];
  /** The bones that may move it, nearest first; names with a final L belong to the left side. */
  bones: string[];
  paint: (paint: Paint) => void;
  /** Adds the same on the other side, with the same piece of texture. */
  mirror?: boolean;
  /** Texture pixels per centimetre in comparison with the rest of the figure. */
  detail?: number;
  /** How sharply the bones divide the surface between them; 4 if not given. */
  stiff?: number;
  /** Moves as its middle does, so that two legs don't pull a sash between them apart. */
  centred?: boolean;
  /** Casts no shade on the rest, for flames and the like. */
  airy?: boolean;
  /** The least light it gets; for what clothes cover only in the bind pose. */
  lit?: number;
}

/** A cross-section: its centre, then its half-width, its depth in front and, if different, behind. */
export type Ring = readonly [x: number, y: number, z: number, side: number, front: number, back?: number];

interface LoftOptions extends Pick<
  Shell,
  'bones' | 'paint' | 'mirror' | 'detail' | 'stiff' | 'centred' | 'airy'
> {
  rings: Ring[];
  /** Quads around. */
  cols?: number;
  /** Quads between two rings. */
  rows?: number;
  /** The part of the way around that it covers: degrees from the front, growing to the left. */
  arc?: [number, number];
  /** 2 is an ellipse, more is boxier. */
  square?: number;
  /** Turns the rings to follow the path, for horns and tails; else they all stand across its ends. */
  follow?: boolean;
  /** Where the front of the rings looks. */
  front?: Vec;
  /** Reshapes the surface; `angle` in degrees from the front. */
  shape?: (point: Vec, angle: number, v: number) => Vec;
  /** Denser lines where the shape needs them. */
  angles?: number[];
}

/** A surface through cross-sections. */
export function loft(options: LoftOptions): Shell {
  const { rings, cols = 10, rows = 1, arc = [-180, 180], square = 2, shape, angles } = options;
  const last = rings.length - 1;
  const centre = (i: number): Vec => [rings[i]![0], rings[i]![1], rings[i]![2]];
  const whole = normalize(sub(centre(last), centre(0)));

  // Texture runs evenly along the surface, so v counts the way along it, not the rings.
  const ways = [0];
  for (let i = 1; i <= last; i++) {
    const [a, b] = [rings[i - 1]!, rings[i]!];
    const step = Math.hypot(distance(centre(i - 1), centre(i)), mix(a[3] - b[3], a[4] - b[4], 0.5));
    ways.push(ways[i - 1]! + Math.max(step, 0.01));
  }
  const total = ways[last]!;

  const sections = rings.map(([x, y, z, side, front, back = front]) => [x, y, z, side, front, back]);

  const frame = (axis: Vec) => {
    let front = options.front ?? [0, -1, 0];
    if (Math.abs(axis[0] * front[0] + axis[1] * front[1] + axis[2] * front[2]) > 0.95) {
      front = [0, 0, 1];
    }
    const side = normalize(cross(front, axis));
    return { side, front: cross(axis, side) };
  };
  const fixed = frame(whole);

  const at = (u: number, v: number): Vec => {
    const way = v * total;
    let i = 0;
    while (i < last - 1 && way > ways[i + 1]!) i++;
    const t = (way - ways[i]!) / (ways[i + 1]! - ways[i]!);
    const [a, b] = [sections[i]!, sections[i + 1]!];
    const [before, after] = [sections[Math.max(i - 1, 0)]!, sections[Math.min(i + 2, last)]!];
    const middle: Vec = [
      spline(before[0]!, a[0]!, b[0]!, after[0]!, t),
      spline(before[1]!, a[1]!, b[1]!, after[1]!, t),
      spline(before[2]!, a[2]!, b[2]!, after[2]!, t),
    ];
    let axes = fixed;
    if (options.follow) {
      const leaving = normalize(sub(centre(i + 1), centre(Math.max(i - 1, 0))));
      const arriving = normalize(sub(centre(Math.min(i + 2, last)), centre(i)));
      const tangent = add(scale(leaving, 1 - t), scale(arriving, t));
      axes = frame(normalize(tangent));
    }
    const angle = mix(arc[0], arc[1], u);
    const [s, c] = [Math.sin(radians(angle)), Math.cos(radians(angle))];
    const reach = square === 2 ? 1 : (Math.abs(s) ** square + Math.abs(c) ** square) ** (-1 / square);
    const across = Math.max(spline(before[3]!, a[3]!, b[3]!, after[3]!, t), 0) * s * reach;
    const k = c > 0 ? 4 : 5;
    const forth = Math.max(spline(before[k]!, a[k]!, b[k]!, after[k]!, t), 0) * c * reach;
    const point = add(middle, add(scale(axes.side, across), scale(axes.front, forth)));
    return shape ? shape(point, angle, v) : point;
  };

  const vs: number[] = [];
  for (let i = 0; i < last; i++) {
    for (let k = 0; k < rows; k++) vs.push(mix(ways[i]!, ways[i + 1]!, k / rows) / total);
  }
  vs.push(1);
  const us = angles
    ? angles.map((angle) => (angle - arc[0]) / (arc[1] - arc[0]))
    : Array.from({ length: cols + 1 }, (_, i) => i / cols);
  const { bones, paint, mirror, detail, stiff, centred, airy } = options;
  return { at, us, vs, bones, paint, mirror, detail, stiff, centred, airy };
}

/** Level where the curve turns, so that it doesn't swing beyond its points. */
function slope(p: number, q: number, r: number) {
  const [left, right] = [q - p, r - q];
  return left * right <= 0 ? 0 : (2 * left * right) / (left + right);
}

/** A smooth curve through b and c. */
function spline(a: number, b: number, c: number, d: number, t: number) {
  const m0 = a === b ? c - b : slope(a, b, c);
  const m1 = c === d ? c - b : slope(b, c, d);
  const [t2, t3] = [t * t, t * t * t];
  return (2 * t3 - 3 * t2 + 1) * b + (t3 - 2 * t2 + t) * m0 + (3 * t2 - 2 * t3) * c + (t3 - t2) * m1;
}

/** Width and height of the surface in centimetres, as its piece of texture needs them. */
export function measure(shell: Shell) {
  const steps = 12;
  let width = 0;
  let height = 0;
  for (let i = 0; i <= steps; i++) {
    let around = 0;
    let along = 0;
    for (let k = 0; k < steps; k++) {
      around += distance(shell.at(k / steps, i / steps), shell.at((k + 1) / steps, i / steps));
      along += distance(shell.at(i / steps, k / steps), shell.at(i / steps, (k + 1) / steps));
    }
    width = Math.max(width, around);
    height = Math.max(height, along);
  }
  return { width, height };
}

export const mirrored = (v: Vec): Vec => [-v[0], v[1], v[2]];
export const otherSide = (bone: string) =>
  bone.endsWith('L') ? `${bone.slice(0, -1)}R` : bone.endsWith('R') ? `${bone.slice(0, -1)}L` : bone;
