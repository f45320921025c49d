import type { Paint } from '../core/Paint';
import { loft, type Ring, type Shell } from '../core/Shell';
import { add, bump, mix, mixVec, scale, sub, type Vec } from '../core/vec';
import type { Quadruped } from './Quadruped';

type Painter = (paint: Paint) => void;

/** Sections along the body: how far from the front, height of the middle, half-width, back and belly. */
export type Barrel = [y: number, z: number, side: number, up: number, down: number][];

export function barrel(sections: Barrel, paint: Painter, cols = 12, rows = 1): Shell {
  return loft({
    rings: sections.map(([y, z, side, up, down]): Ring => [0, y, z, side, up, down]),
    cols,
    rows,
    front: [0, 0, 1],
    bones: ['hips', 'chest', 'neck'],
    paint,
  });
}

/** A tube along given points; the middle of the piece lies on top or, for upright ones, in front. */
export function tube(
  points: Vec[],
  radii: (number | [side: number, front: number, back?: number])[],
  bones: string[],
  paint: Painter,
  more: {
    cols?: number;
    rows?: number;
    mirror?: boolean;
    front?: Vec;
    detail?: number;
    stiff?: number;
    airy?: boolean;
  } = {},
): Shell {
  const rings = points.map((p, i): Ring => {
    const r = radii[i]!;
    return typeof r === 'number' ? [...p, r, r] : [...p, ...r];
  });
  return loft({ rings, cols: 8, follow: true, bones, paint, ...more });
}

/** A leg from the body to the ground, for both sides; radii at hip, thigh, knee, shank, hock and foot. */
export function leg(
  beast: Quadruped,
  name: 'Fore' | 'Hind',
  radii: (number | [number, number, number?])[],
  paint: Painter,
  cols = 8,
): Shell {
  const { skeleton } = beast;
  const [a, b, c] = ['upper', 'lower', 'foot'].map((part) => skeleton.head(`${part}${name}L`)) as [
    Vec,
    Vec,
    Vec,
  ];
  const end = skeleton.bones[skeleton.indexOf(`foot${name}L`)]!.tail;
  const points = [add(a, [-3, 0, 6]), mixVec(a, b, 0.45), b, mixVec(b, c, 0.5), c, mixVec(c, end, 0.75), end];
  const body = name === 'Fore' ? 'chest' : 'hips';
  return {
    ...tube(points, radii, [`upper${name}L`, `lower${name}L`, `foot${name}L`, body], paint, {
      cols,
      mirror: true,
      front: [0, -1, 0],
    }),
    lit: 0.4,
  };
}

/** Where lines of a trunk's grid cross. */
type Crossing = readonly [column: number, row: number];

/** Once about a square of two columns and two rows: from behind by the inner side and the front. */
const RIM: Crossing[] = [
  [1, 0],
  [2, 0],
  [2, 1],
  [2, 2],
  [1, 2],
  [0, 2],
  [0, 1],
  [0, 0],
  [1, 0],
];
/** A short way along a surface, to tell where it leads. */
const STEP = 0.02;

/**
 * A left leg of eight sides whose skin grows out of the trunk's: it begins on the square of the trunk's grid that
 * has its first corner there, and is the leg's own from the third ring on. Sharing all bones, the two never part.
 */
export function rooted(limb: Shell, trunk: Shell, [column, row]: Crossing): Shell {
  const from = limb.vs[2]!;
  const place = ([across, along]: Crossing) => [trunk.us[column + across]!, trunk.vs[row + along]!] as const;
  const [middleU, middleV] = place([1, 1]);
  const at = (u: number, v: number): Vec => {
    if (v >= from) return limb.at(u, v);
    const side = Math.min(Math.floor(u * 8), 7);
    const [a, b] = [place(RIM[side]!), place(RIM[side + 1]!)];
    const [rimU, rimV] = [mix(a[0], b[0], u * 8 - side), mix(a[1], b[1], u * 8 - side)];
    const rim = trunk.at(rimU, rimV);
    const inwards = sub(trunk.at(mix(rimU, middleU, STEP), mix(rimV, middleV, STEP)), rim);
    const end = limb.at(u, from);
    const upwards = sub(end, limb.at(u, from + STEP));
    // A curve that leaves the one surface and reaches the other without an edge.
    const handles = [
      add(rim, scale(inwards, 0.5 / STEP)),
      add(end, scale(upwards, from / 3 / STEP)),
    ] as const;
    const t = v / from;
    const bend = mixVec(...handles, t);
    return mixVec(
      mixVec(mixVec(rim, handles[0], t), bend, t),
      mixVec(bend, mixVec(handles[1], end, t), t),
      t,
    );
  };
  return { ...limb, at, vs: [0, from / 3, (from * 2) / 3, ...limb.vs.slice(2)], bones: trunk.bones };
}

/** The trunk beneath such a leg: within the rim it lies deeper, or it would show through. */
export function hollowed(trunk: Shell, [column, row]: Crossing): Shell {
  const at = (u: number, v: number): Vec => {
    const away = Math.hypot(Math.max(u, 1 - u) - trunk.us[column + 1]!, v - trunk.vs[row + 1]!);
    const inside = mixVec(trunk.at(0, v), trunk.at(0.5, v), 0.5);
    return mixVec(trunk.at(u, v), inside, 0.4 * bump(away, 0.02));
  };
  return { ...trunk, at };
}
