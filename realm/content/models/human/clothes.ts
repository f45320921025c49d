/*
 * Turns a few measurements of a body into cloth shells. Most garments are built as a stack of
 * rings, each a centre followed by its radii, and handed to `loft`, with a `shape` callback where
 * folds or hanging edges are needed. The belt leaves its outline to `body.wrap`, and the cape
 * describes its surface directly as a function of u and v. The caller's painter is passed on
 * untouched, and no state is kept between calls.
 */
import type { Paint } from '../core/Paint';
import { loft, type Ring, type Shell } from '../core/Shell';
import { add, mix, radians, scale, smooth, type Vec } from '../core/vec';
import type { Body } from './body';
import { skirtStrands } from './rig';

type Painter = (paint: Paint) => void;

/**
 * A key `X` of `skirtStrands` yields `skirtXL`, `skirtXLowL`, `skirtXR` and `skirtXLowR`. Because
 * the names come from the keys, a strand added there is bound here as well.
 */
const skirtBones = ['L', 'R'].flatMap((side) =>
  Object.keys(skirtStrands).flatMap((name) => [`skirt${name}${side}`, `skirt${name}Low${side}`]),
);

/** A skirt or the lower part of a robe; lengths in centimetres. `arc` cuts out a panel of it. */
export function skirt(
  body: Body,
  options: {
    /**
     * Multiplied by the body's `s`, whereas `length` is used as given.
     */
    top: number;
    length: number;
    grow?: number;
    /**
     * Widening per centimetre below the waist: at 50 cm under it, 0.2 adds 10 to the sides, 9.5 to
     * the front and 10.5 to the back. Above the waist it adds nothing.
     */
    flare?: number;
    arc?: [number, number];
    folds?: number;
    cols?: number;
    rows?: number;
    mirror?: boolean;
    /** How much longer it is at the back. */
    train?: number;
  },
  paint: Painter,
): Shell {
  const { top, length, grow = 1.5, flare = 0.2, arc, folds = 0, cols = 18, rows = 5, train = 0 } = options;
  const { s, z } = body.human;
  const rings = Array.from({ length: rows + 1 }, (_, i): Ring => {
    const t = i / rows;
    const height = top * s - t * length;
    // Below 96 * s the outline stays the one at that height, so the cloth no longer follows the
    // body and only `flare` widens it.
    const around = body.section(Math.max(height, 96 * s), grow);
    const out = Math.max(z.waist - height, 0) * flare;
    return [0, 0.5, height, around[3] + out, around[4] + out * 0.95, around[5]! + out * 1.05];
  });
  return loft({
    rings,
    cols,
    arc,
    bones: ['hips', ...skirtBones],
    stiff: 3,
    mirror: options.mirror,
    paint,
    shape: (p, angle, v) => {
      // The wave grows with v, from none at the top to 7.5 % in and out at the hem, so the waist
      // keeps its fit.
      const wave = folds ? 1 + 0.075 * v * Math.cos(radians(angle * folds)) : 1;
      // The train starts 60 degrees from the front and is full at 180. Heights stop at 1.2, so
      // whatever would hang lower is flattened there.
      const drop = train * v * smooth(60, 180, Math.abs(angle));
      return [p[0] * wave, p[1] * wave, Math.max(p[2] - drop, 1.2)];
    },
  });
}

/** A sleeve from the shoulder to beyond the wrist, whose lower edge hangs down by `drop`. */
export function sleeve(
  body: Body,
  options: { start?: number; end?: number; wide: number; drop: number; cols?: number; grow?: number },
  paint: Painter,
): Shell {
  const { start = 0, end = 1.05, wide, drop, cols = 10, grow = 1 } = options;
  const { skeleton, s } = body.human;
  const [shoulder, elbow, wrist] = ['armL', 'forearmL', 'handL'].map((b) => skeleton.head(b)) as [
    Vec,
    Vec,
    Vec,
  ];
  // Share of the path that belongs to the upper arm. t = 0.765 is halfway from elbow to wrist,
  // since 0.235 / 0.47 = 0.5.
  const half = 0.53;
  const along = (t: number): Vec => {
    const [a, b, k] = t < half ? [shoulder, elbow, t / half] : [elbow, wrist, (t - half) / (1 - half)];
    return [mix(a[0], b[0], k), mix(a[1], b[1], k), mix(a[2], b[2], k)];
  };
  // Begins small inside the shoulder, so that its top is round.
  const rings = [-0.13, -0.03, 0.1, 0.28, 0.46, 0.64, 0.82, 1].map((i): Ring => {
    // `i` is the place along the sleeve, `t` the place along the arm; negative values of `i` lie
    // before `start`.
    const t = mix(start, end, i);
    const cap = smooth(-0.2, 0.12, i);
    const bare = mix(6.1, 4.4, smooth(0, 0.6, t)) * s + grow;
    // Follows the arm until i = 0.35, then widens to reach `wide` at the hand.
    const r = mix(bare, wide, smooth(0.35, 1, i) ** 1.3) * cap;
    const [x, y, z] = along(t);
    return [x, y, z - 1.2 * s * (1 - smooth(0, 0.4, i)), r, r * mix(1, 0.72, smooth(0.4, 1, i))];
  });
  const bones = ['armL', 'forearmL'];
  // A sleeve that begins further down the arm must not move with the shoulder.
  if (start < 0.2) bones.push('shoulderL');
  if (skeleton.index.has('sleeveL')) bones.push('sleeveL');
  return loft({
    rings,
    cols,
    bones,
    mirror: true,
    paint,
    // The lower side hangs, more and more towards the hand.
    shape: (p, angle, v) => {
      const low = smooth(0.1, 1, -Math.sin(radians(angle)));
      // With a drop of 30, the lowest point at v = 1 moves 30 down and 3.6 towards the body's
      // middle.
      return add(p, scale([-0.12, 0, -1], drop * low * smooth(0.3, 1, v) ** 1.5));
    },
  });
}

/** A strip around the waist or hips. */
export function belt(body: Body, top: number, height: number, grow: number, paint: Painter): Shell {
  // The strip bulges: `grow` at both edges and 0.6 more halfway.
  return body.wrap(top, top - height, (t) => grow + 0.6 * Math.sin(t * Math.PI), paint, {
    rings: 2,
    bones: ['hips', 'spine'],
  });
}

/** Cloth that hangs from the shoulders down the back. */
export function cape(
  body: Body,
  options: { length: number; width: number; top?: number; flare?: number },
  paint: Painter,
): Shell {
  const { length, width, top = 146, flare = 0.75 } = options;
  const { s } = body.human;
  return {
    at: (u, v) => {
      const x = (u - 0.5) * 2;
      const half = width * (0.8 + flare * v);
      const back = 9.5 * s + 5 * smooth(0, 0.15, v) + 18 * v;
      // Brings the side edges forward, by 9 at the top and 7 at the hem, while the middle stays
      // back.
      const wrap = x * x * mix(9, 7, v);
      const wave = 1.6 * v * Math.cos(u * Math.PI * 6);
      return [-x * half, back - wrap + wave, top * s - v * length - 3.5 * x * x * (1 - v)];
    },
    us: Array.from({ length: 11 }, (_, i) => i / 10),
    vs: [0, 0.14, 0.3, 0.48, 0.66, 0.84, 1],
    bones: ['chest', 'cape1', 'cape2', 'cape3'],
    paint,
  };
}

/** A flat ribbon or tassel along a path. */
export function ribbon(
  path: Vec[],
  width: number,
  bones: string[],
  paint: Painter,
  more: { mirror?: boolean; front?: Vec; thick?: number; taper?: number; centred?: boolean } = {},
): Shell {
  const { thick = 0.35, taper = 1, ...rest } = more;
  const rings = path.map((p, i): Ring => {
    // Needs at least two points, as one would divide 0 by 0. With width 4 and taper 0.5, three
    // points get 4, 3 and 2.
    const w = width * mix(1, taper, i / (path.length - 1));
    return [...p, w, thick];
  });
  return loft({ rings, cols: 4, follow: true, bones, paint, ...rest });
}
