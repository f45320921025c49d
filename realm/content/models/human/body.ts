/*
 * Turns body measurements into the shells of clothes, legs, boots and hands for one Human. Trunk
 * and leg sections are looked up between two table rows, scaled by the human's `s`, widened by the
 * garment's `grow` and handed to loft as rings, with a painter for the surface. Limbs are built
 * for the left side and mirrored. The z axis points up and the front lies towards negative y.
 * Nothing is stored between calls, so the methods can run in any order.
 */
import type { Paint } from '../core/Paint';
import { loft, type Ring, type Shell } from '../core/Shell';
import { add, mix, mixVec, normalize, scale, smooth, sub, type Vec } from '../core/vec';
import type { Human } from './rig';

type Painter = (paint: Paint) => void;

/** Half-width, depth in front and behind of a trunk at heights in shares of the body without its head. */
const trunks = {
  man: [
    [151, 5.6, 5, 5.5],
    [148.5, 8, 6, 7],
    [146, 13.5, 7.5, 8.8],
    [141, 18, 10, 10],
    [133, 18.6, 12.2, 10.6],
    [122, 16.4, 11.4, 9.6],
    [110, 14, 10, 8.4],
    [102, 14.2, 10, 9.4],
    [94, 15.8, 10.2, 11.4],
    [86, 14.5, 9, 10.5],
  ],
  woman: [
    [151, 4.4, 4, 4.6],
    [148.5, 6.4, 5, 6],
    [146, 11, 6.4, 7.6],
    [141, 15, 8.4, 9],
    [133, 15.2, 12.4, 9.4],
    [128, 14.2, 12.6, 9],
    [121, 12.2, 9, 8],
    [110, 10.4, 8, 7],
    [102, 13, 9, 8.6],
    [93, 16.4, 10, 12],
    [86, 15.4, 9, 11],
  ],
  stout: [
    [151, 6.5, 6, 6],
    [148.5, 10, 8, 8],
    [146, 16, 10, 10],
    [141, 21, 12, 11.5],
    [133, 22, 15, 12],
    [120, 22, 19, 12],
    [108, 22, 21, 12],
    [100, 21, 18, 12],
    [94, 20, 14, 12.5],
    [86, 17, 11, 11],
  ],
} as const;

/** Half-width, depth in front and behind of a leg, from the hip (1) to the ankle (0). */
const legs = [
  [1.03, 8.6, 9, 10.4],
  [0.9, 8.8, 9, 9.6],
  [0.7, 8.2, 8.6, 8.4],
  [0.54, 6.6, 7.2, 6.6],
  [0.47, 6, 6.6, 6],
  [0.36, 5.8, 5.4, 7.4],
  [0.2, 4.6, 4.6, 5.6],
  [0.04, 3.8, 4, 4.4],
] as const;

/**
 * A new table becomes a new trunk by its key alone, but the shoulder, leg and hand factors below
 * test for names and treat an unknown one like `man`.
 */
export type Trunk = keyof typeof trunks;

export class Body {
  constructor(
    readonly human: Human,
    readonly trunk: Trunk,
  ) {}

  /** The trunk's section at a height, `grow` centimetres outside the skin. */
  section(z: number, grow = 0): Ring {
    const { s, build } = this.human;
    const table = trunks[this.trunk];
    const height = z / s;
    let i = 0;
    // The rows run from the top down, so this stops at the pair round the height, and at the last
    // pair at the latest so that `b` exists. For a man at 137 it picks 141 and 133; t is 4 / 8 =
    // 0.5 and the half-width 18.3 before scaling.
    while (i < table.length - 2 && height < table[i + 1]![0]) i++;
    const [a, b] = [table[i]!, table[i + 1]!];
    const t = (a[0] - height) / (a[0] - b[0]);
    const broad = build.shoulders / (this.trunk === 'woman' ? 15.5 : 18.5);
    // Above the top row the measures stay as they are there. Below the lowest they follow the last
    // slope for no more than 0.3 of that step, so the trunk can't shrink away.
    const at = (k: 1 | 2 | 3) => mix(a[k], b[k], Math.min(Math.max(t, 0), 1.3)) * s;
    // Broader shoulders than usual widen the chest, not the waist.
    const wide = mix(1, broad, smooth(112, 134, height));
    return [0, 0.5, z, at(1) * wide + grow, at(2) + grow, at(3) + grow];
  }

  /** Clothes on the trunk between two heights given in centimetres of a 180 cm body. */
  wrap(
    top: number,
    bottom: number,
    grow: number | ((t: number) => number),
    paint: Painter,
    more: Partial<Shell> & { cols?: number; rings?: number; square?: number; arc?: [number, number] } = {},
  ): Shell {
    const { cols = 14, rings: count = 6, square = 2.3, arc, ...rest } = more;
    const { s } = this.human;
    // `count` steps need count + 1 rings. With 8 steps from 150 to 98 they lie 6.5 apart before
    // scaling, and a `grow` function gets 0 at the top and 1 at the bottom.
    const rings = Array.from({ length: count + 1 }, (_, i) => {
      const z = mix(top, bottom, i / count) * s;
      return this.section(z, typeof grow === 'number' ? grow : grow(i / count));
    });
    // `rest` comes last, so a caller's `bones` or `lit` replaces what loft returned.
    return {
      ...loft({ rings, cols, square, arc, bones: ['chest', 'spine', 'hips'], paint }),
      ...rest,
    };
  }

  /** A limb between two joints; radii from the first to the second, which may stand out by shares. */
  limb(
    bones: [string, string],
    radii: (number | [side: number, front: number, back?: number])[],
    paint: Painter,
    more: {
      from?: number;
      to?: number;
      cols?: number;
      bones?: string[];
      detail?: number;
      square?: number;
    } = {},
  ): Shell {
    const { skeleton } = this.human;
    const start = skeleton.head(`${bones[0]}L`);
    const end = skeleton.head(`${bones[1]}L`);
    const { from = 0, to = 1, cols = 8, bones: movers = [`${bones[0]}L`, `${bones[1]}L`], ...rest } = more;
    // The radii are spread evenly and need at least two entries, since one alone would divide 0 by
    // 0. They are not multiplied by `s`, unlike the sections of trunk and leg.
    const rings = radii.map((radius, i): Ring => {
      const p = mixVec(start, end, mix(from, to, i / (radii.length - 1)));
      return typeof radius === 'number' ? [...p, radius, radius] : [...p, ...radius];
    });
    return loft({ rings, cols, bones: movers, paint, mirror: true, ...rest });
  }

  /** The leg's section at a share of the way from the ankle (0) to the hip (1). */
  private shank(share: number, extra: number): Ring {
    const { skeleton, s } = this.human;
    const [hip, knee, ankle] = ['legL', 'shinL', 'footL'].map((name) => skeleton.head(name)) as [
      Vec,
      Vec,
      Vec,
    ];
    // The share counts height, not length along the bones, so the centre is then sought on the
    // thigh or the shin, whichever the height falls in. That way the rings follow a knee that
    // stands out of line.
    const height = mix(ankle[2], hip[2], share);
    const p =
      height > knee[2]
        ? mixVec(knee, hip, (height - knee[2]) / (hip[2] - knee[2]))
        : mixVec(ankle, knee, (height - ankle[2]) / (knee[2] - ankle[2]));
    let i = 0;
    while (i < legs.length - 2 && share < legs[i + 1]![0]) i++;
    const [a, b] = [legs[i]!, legs[i + 1]!];
    const t = (a[0] - share) / (a[0] - b[0]);
    const slim = this.trunk === 'woman' ? 0.94 : this.trunk === 'stout' ? 1.12 : 1;
    const r = (k: 1 | 2 | 3) => mix(a[k], b[k], t) * s * slim + extra;
    return [p[0], p[1] + (share < 0.5 ? 0.5 : 0), height, r(1), r(2), r(3)];
  }

  /** A leg from the hip down to `end` centimetres, `grow` outside the skin and looser towards the ground. */
  leg(grow: number, paint: Painter, more: { loose?: number; cols?: number; end?: number } = {}): Shell {
    const { loose = 0, cols = 8, end = 0 } = more;
    const { ankle, hip } = this.human.z;
    const low = Math.max((end - ankle) / (hip - ankle), 0.04);
    // Table rows below the cut or within 0.04 above it are left out, or two rings would nearly
    // coincide. A `low` of 0.39 keeps 1.03, 0.9, 0.7, 0.54 and 0.47, then ends at 0.39.
    const shares = [...legs.map(([share]) => share).filter((share) => share > low + 0.04), low];
    const rings = shares.map((share) => this.shank(share, grow + loose * smooth(1, 0.4, share)));
    return {
      ...loft({ rings, cols, bones: ['legL', 'shinL', 'footL', 'hips'], paint, mirror: true }),
      lit: 0.62,
    };
  }

  /** A boot or shoe whose shaft reaches up to `top` centimetres; the foot may have a paint of its own. */
  boot(shaft: Painter, top: number, grow = 1.4, foot = shaft): Shell[] {
    const { skeleton, s } = this.human;
    const ankle = skeleton.head('footL');
    const x = ankle[0];
    // The shaft's rings sit at shares of `high` and then at 0.05, so `high` has to exceed 0.125
    // (0.4 * 0.125 = 0.05) for them to go down in order.
    const high = (top - ankle[2]) / (skeleton.head('legL')[2] - ankle[2]);
    const toe = skeleton.head('toeL');
    return [
      {
        ...loft({
          rings: [
            this.shank(high, grow + 0.5),
            this.shank(high * 0.75, grow + 0.2),
            this.shank(high * 0.4, grow),
            this.shank(0.05, grow),
            [x, 0.8, ankle[2] - 3 * s, 4 * s + grow, 5 * s + grow, 4.6 * s + grow],
          ],
          cols: 8,
          bones: ['shinL', 'footL'],
          paint: shaft,
          mirror: true,
        }),
        lit: 0.5,
      },
      loft({
        rings: [
          [x, 6.4 * s, 4.2 * s, 2.6 * s, 3.4 * s, 4 * s],
          [x, 4 * s, 4.6 * s, 4.4 * s, 4.6 * s, 4.5 * s],
          [x + 0.2, -3 * s, 5 * s, 4.6 * s, 5 * s, 4.9 * s],
          [toe[0], toe[1], 3.4 * s, 5 * s, 3.2 * s, 3.3 * s],
          [toe[0] + 0.2, toe[1] - 5 * s, 3 * s, 4.2 * s, 2.6 * s, 2.8 * s],
          [toe[0] + 0.2, toe[1] - 8.5 * s, 3.4 * s, 1.6 * s, 1.6 * s, 1.4 * s],
        ],
        front: [0, 0, 1],
        cols: 8,
        bones: ['footL', 'toeL'],
        paint: foot,
        mirror: true,
        // Flattens the sole: a point lower than 0.2 is lifted to 0.2, just over the ground.
        shape: (p) => [p[0], p[1], Math.max(p[2], 0.2)],
      }),
    ];
  }

  /** A hand that holds something: palm, four bent fingers and a thumb. */
  hand(paint: Painter, size = 1): Shell[] {
    const { skeleton, s } = this.human;
    const k = s * size * (this.trunk === 'woman' ? 0.88 : 1.04);
    const wrist = skeleton.head('handL');
    const out = normalize(sub(skeleton.bones[skeleton.indexOf('handL')]!.tail, wrist));
    // The thumb side faces forwards, the palm the body.
    const ahead: Vec = [0, -1, 0];
    const inward: Vec = normalize([-0.743, 0, -0.67]);
    // Hand coordinates, counted from the wrist in units of `k`: along the hand, towards the thumb
    // side, and out from the palm.
    const at = (along: number, forth: number, inside: number): Vec =>
      add(wrist, add(scale(out, along * k), add(scale(ahead, forth * k), scale(inward, inside * k))));
    // The whole hand hangs on one bone, so the fingers keep their grip and can't move singly.
    const common = { bones: ['handL'], paint, mirror: true, cols: 5 };
    const tube = (points: Vec[], radii: number[], cols = 4) =>
      loft({
        ...common,
        cols,
        follow: true,
        rings: points.map((p, i): Ring => [...p, radii[i]! * k, radii[i]! * k]),
      });
    const palm = loft({
      ...common,
      cols: 7,
      front: inward,
      rings: [
        [...at(-1.5, 0, 0), 2.7 * k, 2.2 * k],
        [...at(1, 0, 0), 3 * k, 2 * k],
        [...at(5, 0.2, -0.2), 4.2 * k, 1.9 * k],
        [...at(8.2, 0.2, 0), 4.1 * k, 1.5 * k],
        [...at(9, 0.2, 0.3), 2.8 * k, 0.7 * k],
      ],
    });
    // From the little finger to the forefinger. Each runs out past the palm and comes back to 8.2
    // while moving inwards to 4.6, which closes it round a grip; the small additions give the
    // fingers different lengths.
    const fingers = [-2.9, -0.9, 1.1, 3].map((forth, i) =>
      tube(
        [
          at(7.2, forth, 0),
          at(10.4 + [0, 0.5, 0.6, 0.2][i]!, forth, 0.9),
          at(11 + [0, 0.5, 0.6, 0.2][i]!, forth * 0.95, 3.6),
          at(8.2, forth * 0.92, 4.6),
        ],
        [1.05, 1.05, 0.95, 0.6],
      ),
    );
    const thumb = tube(
      [at(2, 2.6, 0.8), at(5.2, 4.6, 2.2), at(7.8, 4, 4), at(9, 2.8, 4.8)],
      [1.4, 1.25, 1, 0.5],
    );
    return [palm, ...fingers, thumb].map((shell) => ({ ...shell, lit: 0.45 }));
  }
}
