/*
 * Builds the extra shells that arm a winged skeleton: one steel strip along the wing and one from
 * the rump. Bone positions are read first, the strips' points are offset from them, and both
 * strips go through the same loft settings and paint. Only one side is spelled out, because
 * mirroring supplies the other.
 */
import type { Figure } from '../core/Figure';
import type { Paint } from '../core/Paint';
import { loft, type Ring, type Shell } from '../core/Shell';
import { mixVec, type Vec } from '../core/vec';

/** What makes of a cave bat one that cuts the sky: blades along its wings, which reach beyond them, and a forked tail. */
export const stormWings =
  (glow: string, steel: string) =>
  ({ skeleton }: Figure): Shell[] => {
    const tail = (name: string) => skeleton.bones[skeleton.indexOf(name)]!.tail;
    const [wrist, middle, tip] = [skeleton.head('finger0L'), skeleton.head('tip0L'), tail('tip0L')];
    const blade = (p: Paint) => {
      p.base(steel, { metal: 0.7, gloss: 0.8 });
      // Its edge is what looks forwards.
      p.fill((c) => c.rect(p.w * 0.42, p.h * 0.1, p.w * 0.16, p.h), glow, { glow: 1 });
      p.band(p.h * 0.86, p.h, glow, { glow: 0.9 });
    };
    // Needs one width for each point, since a missing one would turn its ring into NaN. Depth is
    // 0.4 of the width, so a width of 6 gives 2.4.
    const along = (points: Vec[], widths: number[], bones: string[]): Shell => ({
      ...loft({
        rings: points.map((point, i): Ring => [...point, widths[i]!, widths[i]! * 0.4]),
        bones,
        paint: blade,
        follow: true,
        cols: 6,
        mirror: true,
        front: [0, -1, 0],
      }),
      lit: 0.85,
    });
    const from = (base: Vec, x: number, y: number, z: number): Vec => [base[0] + x, base[1] + y, base[2] + z];
    // Taking the leg's own x away puts the rump at x 0. The strip then swings out through 3 and 11
    // to 26, and its mirror image does the same on the other side, which makes the fork.
    const rump = from(skeleton.head('legL'), -skeleton.head('legL')[0], 4, -4);
    return [
      along(
        [
          from(wrist, -6, -2, 1),
          mixVec(wrist, middle, 0.5),
          middle,
          tip,
          from(tip, 16, 26, -4),
          from(tip, 20, 52, -8),
        ],
        [1.4, 4, 6, 6, 4, 0.1],
        ['forearmL', 'finger0L', 'tip0L'],
      ),
      along(
        [rump, from(rump, 3, 16, -6), from(rump, 11, 36, -8), from(rump, 26, 60, -4)],
        [3.4, 3.4, 4.6, 0.1],
        ['body'],
      ),
    ];
  };
