import type { Paint } from '../core/Paint';
import { loft, type Ring, type Shell } from '../core/Shell';
import { add, mixVec, type Vec } from '../core/vec';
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
