import type { Paint } from '../core/Paint';
import { plate } from '../core/patterns';
import { loft, type Ring, type Shell } from '../core/Shell';
import { mixVec, type Vec } from '../core/vec';

const ivory = (p: Paint) => p.base('#e9dfc6', { gloss: 0.55 });

/** Radii along a bone, as parts of its own: thick at the joints. */
const KNUCKLED = [0.1, 1, 0.58, 0.58, 1, 0.1];
const POINTED = [0.1, 1, 0.8, 0.55, 0.2, 0.02];
const ALONG = [0, 0.09, 0.32, 0.68, 0.91, 1];

function bone(from: Vec, to: Vec, radius: number, profile = KNUCKLED): Shell {
  const rings = ALONG.map((t, i): Ring => [...mixVec(from, to, t), radius * profile[i], radius * profile[i]]);
  return loft({ rings, cols: 7, bones: [], paint: ivory });
}

/** From the wrist over the knuckle to the tip, which curls to the front. */
function finger(spread: number, length: number, rise = 1): Shell[] {
  const joints = [0, 0.42, 0.66, 0.84, 1.04].map((t): Vec => [
    spread * (0.2 + t),
    -26 * t ** 3,
    50 + length * rise * Math.sin(t * 1.25),
  ]);
  return joints.slice(1).map((to, i) => bone(joints[i], to, 3.7 - i * 0.35, i === 3 ? POINTED : KNUCKLED));
}

/** A skeleton's forearm in a bracer, with its claw open about a pearl. It is 120 high. */
export function boneHand(): Shell[] {
  const ring = (z: number, radius: number, y = 0): Ring => [0, y, z, radius, radius];
  const pearl = [0.2, 5.6, 8, 5.6, 0.2].map((radius, i) =>
    ring(84 - 8 * Math.cos((i * Math.PI) / 4), radius, -17),
  );
  return [
    bone([-5, 0, 0], [-4, 0, 46], 5),
    bone([5, 0, 2], [4, 0, 46], 4.2),
    loft({
      rings: [ring(52, 5), ring(49, 12), ring(43, 12.5), ring(36, 11), ring(35, 6)],
      bones: [],
      paint: (p) => plate(p, '#a07a34', '#e6bd62', { width: 0.6 }),
    }),
    ...finger(-30, 56),
    ...finger(-14, 68),
    ...finger(2, 72),
    ...finger(18, 66),
    ...finger(34, 56, 0.55),
    loft({ rings: pearl, rows: 2, bones: [], paint: (p) => p.base('#dff2ff', { glow: 0.25, gloss: 1 }) }),
  ];
}
