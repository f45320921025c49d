import type { Paint } from '../core/Paint';
import { loft, type Ring, type Shell } from '../core/Shell';
import { mix, type Vec } from '../core/vec';
import type { Body } from './body';

type Painter = (paint: Paint) => void;

/** One plate of a shoulder guard: where it begins and ends along the upper arm, and how far it stands off. */
export interface ShoulderPlate {
  from: number;
  to: number;
  radii: number[];
  paint: Painter;
  /** How far the plate rises over the shoulder. */
  rise?: number;
}

/** Shoulder guards of plates that lie over each other, the topmost last. */
export function pauldron(body: Body, plates: ShoulderPlate[]): Shell[] {
  const { skeleton } = body.human;
  const [shoulder, elbow] = [skeleton.head('armL'), skeleton.head('forearmL')] as [Vec, Vec];
  return plates.map(({ from, to, radii, paint, rise = 2 }) =>
    loft({
      rings: radii.map((r, i): Ring => {
        const t = i / (radii.length - 1);
        const along = mix(from, to, t);
        const at = (k: 0 | 1 | 2) => mix(shoulder[k], elbow[k], along);
        return [at(0) + (1 - t) * 0.5, at(1), at(2) + rise, r * 0.92, r, r * 1.02];
      }),
      cols: 9,
      // Open towards the body, where nobody sees it. 90 degrees is the outer, upper side.
      arc: [-60, 240],
      bones: ['armL', 'shoulderL'],
      stiff: 2,
      mirror: true,
      paint,
    }),
  );
}
