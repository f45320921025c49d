/** A point or direction: x to the figure's left, y backwards (it faces -y), z up; centimetres. */
export type Vec = readonly [number, number, number];
/** A rotation: x, y, z, w. */
export type Quat = readonly [number, number, number, number];

export const add = (a: Vec, b: Vec): Vec => [a[0] + b[0], a[1] + b[1], a[2] + b[2]];
export const sub = (a: Vec, b: Vec): Vec => [a[0] - b[0], a[1] - b[1], a[2] - b[2]];
export const scale = (a: Vec, s: number): Vec => [a[0] * s, a[1] * s, a[2] * s];
export const dot = (a: Vec, b: Vec) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
export const length = (a: Vec) => Math.hypot(a[0], a[1], a[2]);
export const distance = (a: Vec, b: Vec) => length(sub(a, b));
export const cross = (a: Vec, b: Vec): Vec => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
];
export const normalize = (a: Vec): Vec => scale(a, 1 / (length(a) || 1));
export const mix = (a: number, b: number, t: number) => a + (b - a) * t;
export const mixVec = (a: Vec, b: Vec, t: number): Vec => [
  mix(a[0], b[0], t),
  mix(a[1], b[1], t),
  mix(a[2], b[2], t),
];
export const clamp = (value: number, low = 0, high = 1) => Math.min(Math.max(value, low), high);
/** 0 below a, 1 above b, and smooth between them. */
export const smooth = (a: number, b: number, value: number) => {
  const t = clamp((value - a) / (b - a));
  return t * t * (3 - 2 * t);
};
/** A bump of height 1 and width `sigma`. */
export const bump = (distance: number, sigma: number) => Math.exp(-((distance / sigma) ** 2));

export const radians = (degrees: number) => (degrees * Math.PI) / 180;

export const identity: Quat = [0, 0, 0, 1];

export const multiply = (a: Quat, b: Quat): Quat => [
  a[3] * b[0] + a[0] * b[3] + a[1] * b[2] - a[2] * b[1],
  a[3] * b[1] - a[0] * b[2] + a[1] * b[3] + a[2] * b[0],
  a[3] * b[2] + a[0] * b[1] - a[1] * b[0] + a[2] * b[3],
  a[3] * b[3] - a[0] * b[0] - a[1] * b[1] - a[2] * b[2],
];
export const invert = (q: Quat): Quat => [-q[0], -q[1], -q[2], q[3]];
export const rotate = (q: Quat, v: Vec): Vec => {
  const axis: Vec = [q[0], q[1], q[2]];
  const t = scale(cross(axis, v), 2);
  return add(add(v, scale(t, q[3])), cross(axis, t));
};
export const turn = (axis: Vec, degrees: number): Quat => {
  const half = radians(degrees) / 2;
  const s = Math.sin(half);
  return [axis[0] * s, axis[1] * s, axis[2] * s, Math.cos(half)];
};
/** Degrees: leaning forwards, then towards the left, then turning to the left. */
export const euler = (pitch: number, roll: number, yaw: number): Quat =>
  multiply(turn([0, 0, 1], yaw), multiply(turn([0, 1, 0], roll), turn([1, 0, 0], pitch)));

/** The shortest rotation from one unit direction to another. */
export const between = (from: Vec, to: Vec): Quat => {
  const w = 1 + dot(from, to);
  if (w < 1e-6) {
    const side = Math.abs(from[0]) < 0.9 ? cross(from, [1, 0, 0]) : cross(from, [0, 1, 0]);
    return [...normalize(side), 0];
  }
  return unit([...cross(from, to), w]);
};
export const unit = (q: Quat): Quat => {
  const s = 1 / Math.hypot(...q);
  return [q[0] * s, q[1] * s, q[2] * s, q[3] * s];
};
export const slerp = (a: Quat, b: Quat, t: number): Quat => {
  const sign = a[0] * b[0] + a[1] * b[1] + a[2] * b[2] + a[3] * b[3] < 0 ? -1 : 1;
  return unit([
    mix(a[0], b[0] * sign, t),
    mix(a[1], b[1] * sign, t),
    mix(a[2], b[2] * sign, t),
    mix(a[3], b[3] * sign, t),
  ]);
};

/** Repeatable random numbers from 0 to 1, so that the same sources build the same files. */
export function randomizer(seed: number) {
  let state = seed | 0 || 1;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}
