import { FRAME_RATE, localTurn, place, type Clip, type Pose } from './Clip';
import type { Skeleton } from './Skeleton';
import {
  add,
  between,
  clamp,
  cross,
  distance,
  dot,
  length,
  mixVec,
  multiply,
  normalize,
  radians,
  rotate,
  scale,
  sub,
  turn,
  type Quat,
  type Vec,
} from './vec';

/** Points on a time line from 0 to 1; each names only the tracks that it sets. */
export type Keys<T> = (readonly [time: number, values: Partial<T>])[];

/** Smooth curves through the keys, track by track; closed ones for loops. */
export function sample<T extends Record<string, Vec>>(
  rest: T,
  keys: Keys<T>,
  time: number,
  loop: boolean,
): T {
  const result = { ...rest };
  for (const name of Object.keys(rest) as (keyof T)[]) {
    const track = keys.flatMap(([at, values]) => (values[name] ? [{ at, value: values[name] as Vec }] : []));
    if (track.length) result[name] = along(track, time, loop) as T[keyof T];
  }
  return result;
}

function along(track: { at: number; value: Vec }[], time: number, loop: boolean): Vec {
  const count = track.length;
  const key = (i: number) => {
    if (!loop) return track[clamp(i, 0, count - 1)]!;
    const turns = Math.floor(i / count);
    const { at, value } = track[i - turns * count]!;
    return { at: at + turns, value };
  };
  let i = loop ? -1 : 0;
  while (i < count - 1 + (loop ? 1 : 0) && key(i + 1).at <= time) i++;
  const [a, b, c, d] = [key(i - 1), key(i), key(i + 1), key(i + 2)];
  if (c.at <= b.at) return b.value;
  const t = clamp((time - b.at) / (c.at - b.at));
  const [t2, t3] = [t * t, t * t * t];
  const span = c.at - b.at;
  return [0, 1, 2].map((k) => {
    const slope = (p: typeof a, q: typeof a, r: typeof a) => {
      const [left, right] = [q.value[k]! - p.value[k]!, r.value[k]! - q.value[k]!];
      // Level at turning points, so that nothing swings past its key.
      if (left * right <= 0 || r.at <= p.at) return 0;
      return ((left + right) / (r.at - p.at)) * span;
    };
    return (
      (2 * t3 - 3 * t2 + 1) * b.value[k]! +
      (t3 - 2 * t2 + t) * slope(a, b, c) +
      (3 * t2 - 2 * t3) * c.value[k]! +
      (t3 - t2) * slope(b, c, d)
    );
  }) as unknown as Vec;
}

/** The turn that brings one direction onto another and keeps a second one facing `front`. */
export function aim(from: Vec, to: Vec, fromFront: Vec, front: Vec): Quat {
  const first = between(normalize(from), normalize(to));
  const axis = normalize(to);
  const flat = (v: Vec) => normalize(sub(v, scale(axis, dot(v, axis))));
  const [now, wanted] = [flat(rotate(first, fromFront)), flat(front)];
  const angle = Math.atan2(dot(cross(now, wanted), axis), dot(now, wanted));
  return multiply(turn(axis, (angle * 180) / Math.PI), first);
}

/** The middle joint of a limb that reaches from `root` towards `end` and bends to `pole`. */
export function bend(root: Vec, end: Vec, upper: number, lower: number, pole: Vec) {
  const reach = clamp(distance(root, end), Math.abs(upper - lower) + 0.1, (upper + lower) * 0.999);
  const axis = normalize(sub(end, root));
  const along = (upper * upper - lower * lower + reach * reach) / (2 * reach);
  const out = Math.sqrt(Math.max(upper * upper - along * along, 0));
  const side = normalize(sub(pole, scale(axis, dot(pole, axis))));
  const joint = add(root, add(scale(axis, along), scale(side, out)));
  return { joint, end: add(root, scale(axis, reach)) };
}

/** Bones that hang and swing by themselves: hair, cloth, tails. */
export interface Strand {
  /** From the root outwards; each must be the next one's parent. */
  bones: string[];
  /** How strongly they keep their shape, from 0 to 1. */
  stiff: number;
  weight?: number;
  /** How much of their swing they keep from frame to frame. */
  swing?: number;
  /** For the end of each bone a limb that it lies on, and can't sink into: a skirt on the legs. */
  over?: string[];
  /** The side of the limb on which it lies. */
  out?: Vec;
}

/** A limb that strands can't pass through. */
export interface Obstacle {
  bone: string;
  radius: number;
}

export interface Flow {
  strands: Strand[];
  obstacles: Obstacle[];
}

/**
 * Lets the strands follow the movement. `wind` is in centimetres a second: a runner feels his own speed.
 * Loops run several times until their end meets their beginning.
 */
export function flow(
  skeleton: Skeleton,
  clip: Clip,
  { strands, obstacles }: Flow,
  wind: Vec = [0, 0, 0],
): Clip {
  if (!strands.length) return clip;
  const steps = 3;
  const rounds = clip.loop ? 4 : 1;
  const poses = clip.poses.map((pose) => ({ turns: [...pose.turns], shifts: pose.shifts }));
  const still = clip.poses.map((pose) => place(skeleton, pose));
  const count = still.length;
  const chains = strands.map((strand) => {
    const bones = strand.bones.map((name) => skeleton.indexOf(name));
    const parent = skeleton.parents[bones[0]!]!;
    const rest = [...bones.map((b) => skeleton.bones[b]!.head), skeleton.bones[bones.at(-1)!]!.tail];
    const hung = rest.map((p) => carried(skeleton, still[0]!, parent, p));
    const over = (strand.over ?? []).map((name) => skeleton.indexOf(name));
    const out = strand.out ?? [0, -1, 0];
    return { ...strand, bones, parent, rest, over, out, now: hung, before: hung };
  });
  const walls = obstacles.map(({ bone, radius }) => ({ bone: skeleton.indexOf(bone), radius }));

  const settle = clip.loop ? 0 : 30;
  for (let f = -settle; f < count * rounds; f++) {
    const at = f < 0 ? 0 : f % count;
    const next = clip.loop ? (at + 1) % count : Math.min(at + 1, count - 1);
    for (const chain of chains) {
      for (let s = 0; s < steps; s++) {
        const t = f < 0 ? 0 : s / steps;
        const spot = (bone: number, p: Vec) =>
          mixVec(carried(skeleton, still[at]!, bone, p), carried(skeleton, still[next]!, bone, p), t);
        swing(skeleton, chain, spot, walls, f * 0.7 + s / steps, wind, steps);
      }
    }
    if (f < 0 || f < count * (rounds - 1)) continue;
    const { turns } = still[at]!;
    for (const chain of chains) {
      let parentTurn = turns[chain.parent]!;
      chain.bones.forEach((bone, i) => {
        const rest = rotate(parentTurn, normalize(sub(chain.rest[i + 1]!, chain.rest[i]!)));
        const actual = normalize(sub(chain.now[i + 1]!, chain.now[i]!));
        const whole = multiply(between(rest, actual), parentTurn);
        poses[at]!.turns[bone] = localTurn(parentTurn, whole);
        parentTurn = whole;
      });
    }
  }
  return { loop: clip.loop, poses };
}

/** Where a point of the bind pose is when it moves with a bone. */
function carried(skeleton: Skeleton, at: ReturnType<typeof place>, bone: number, point: Vec): Vec {
  const offset = sub(point, skeleton.bones[bone]!.head);
  return add(at.heads[bone]!, rotate(at.turns[bone]!, offset));
}

interface Chain extends Omit<Strand, 'bones' | 'over'> {
  bones: number[];
  over: number[];
  out: Vec;
  parent: number;
  rest: Vec[];
  now: Vec[];
  before: Vec[];
}

function swing(
  skeleton: Skeleton,
  chain: Chain,
  spot: (bone: number, p: Vec) => Vec,
  walls: { bone: number; radius: number }[],
  time: number,
  wind: Vec,
  steps: number,
) {
  const { rest, stiff, weight = 1, swing: kept = 0.9, parent } = chain;
  const share = 1 / steps;
  const now = [spot(parent, rest[0]!)];
  const flutter = 1 + 0.35 * Math.sin(time * 1.9 + rest[0]![0]);
  for (let i = 1; i < rest.length; i++) {
    const home = spot(parent, rest[i]!);
    const speed = scale(sub(chain.now[i]!, chain.before[i]!), kept ** share);
    let p = add(chain.now[i]!, speed);
    p = add(p, [0, 0, -0.9 * weight * share * share]);
    p = add(p, scale(wind, 0.0045 * flutter * share * share));
    p = mixVec(p, home, 1 - (1 - stiff) ** (share / i));
    const limb = chain.over[i - 1];
    if (limb === undefined) {
      for (const wall of walls) p = outside(skeleton, p, wall, spot);
    } else {
      // The limb takes along a plane that touches the cloth where it lay in the bind pose.
      const touch = spot(limb, rest[i]!);
      const away = normalize(sub(spot(limb, add(rest[i]!, chain.out)), touch));
      const depth = dot(sub(p, touch), away);
      if (depth < 1.5) p = add(p, scale(away, 1.5 - depth));
    }
    // Cloth neither stretches nor shrinks.
    const size = distance(rest[i - 1]!, rest[i]!);
    const away = sub(p, now[i - 1]!);
    now.push(add(now[i - 1]!, scale(away, size / (length(away) || 1))));
  }
  chain.before = chain.now;
  chain.now = now;
}

function outside(
  skeleton: Skeleton,
  p: Vec,
  wall: { bone: number; radius: number },
  spot: (bone: number, p: Vec) => Vec,
): Vec {
  const { head, tail } = skeleton.bones[wall.bone]!;
  const [a, b] = [spot(wall.bone, head), spot(wall.bone, tail)];
  const axis = sub(b, a);
  const t = clamp(dot(sub(p, a), axis) / dot(axis, axis));
  const nearest = mixVec(a, b, t);
  const off = sub(p, nearest);
  const size = length(off);
  return size >= wall.radius || !size ? p : add(nearest, scale(off, wall.radius / size));
}

/** A clip from a function of time, 0 to 1. Loops leave out the last moment, which is the first again. */
export function film(seconds: number, loop: boolean, pose: (time: number) => Pose): Clip {
  const count = Math.max(Math.round(seconds * FRAME_RATE), 1);
  const poses = Array.from({ length: count }, (_, i) => pose(i / (loop ? count : Math.max(count - 1, 1))));
  return { loop, poses };
}

export const wave = (time: number, phase = 0) => Math.sin(radians(360 * (time + phase)));
