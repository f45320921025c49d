// Treasures that stand on the ground, for `exhibit`. Each is about 110 high.
import type { Paint } from '../core/Paint';
import { beast, cloud, meander, type Ornament, plate, shadeOf } from '../core/patterns';
import { loft, type Ring, type Shell } from '../core/Shell';

/**
 * finish compares its colour with this exact string to pick the stronger metal value, and shades
 * it for the trim and ornaments of the other colours too.
 */
const GOLD = '#d1a04a';
const BRONZE = '#4f7f6a';
const JADE = '#58b892';
const CINNABAR = '#a8281e';

type Painter = (paint: Paint) => void;
/**
 * Points run from the top down. An end that closes the shape has a radius of 0.1, not 0.
 */
type Outline = [z: number, radius: number][];

/** Metal or glaze, with an ornament so many times around. */
const finish =
  (color: string, ornament?: Ornament, around = 6): Painter =>
  (p) => {
    plate(p, color, shadeOf(GOLD, 0.3), { metal: color === GOLD ? 0.85 : 0.35 });
    // The tighter limit wins: 55% of the height, or 80% of one ornament's share of the width. With
    // p.w = 240 and around = 6 a share is 40, so size is at most 32.
    const size = Math.min(p.h * 0.55, (p.w / around) * 0.8);
    // Centres sit in the middle of each share, at 20, 60 and so on up to 220 for a width of 240,
    // so none falls on the side edges of the piece. Without an ornament the loop draws nothing.
    for (let i = 0; i < around; i++)
      ornament?.(p, ((i + 0.5) * p.w) / around, p.h / 2, size, shadeOf(GOLD, 0.45));
  };

/** Turned on a lathe; the outline goes from the top down. */
const turned = (paint: Painter, outline: Outline, { cols = 16, x = 0, y = 0 } = {}): Shell =>
  loft({ rings: outline.map(([z, r]): Ring => [x, y, z, r, r]), cols, rows: 2, paint, bones: [] });

/** An upright ring that faces the front. */
function hoop(paint: Painter, [x, z]: [number, number], radius: number, thickness: number): Shell {
  const AROUND = 20;
  // One ring more than AROUND, because the last must repeat the place of the first to close the
  // loop; otherwise a gap of 18 degrees would stay open.
  const rings = Array.from({ length: AROUND + 1 }, (_, i): Ring => {
    const angle = (2 * Math.PI * i) / AROUND;
    // Starts at the lowest point and goes round by way of +x. The bell's hoop, centre 98 and
    // radius 10, starts at 88 and reaches 108 halfway.
    return [x + radius * Math.sin(angle), 0, z - radius * Math.cos(angle), thickness, thickness * 0.7];
  });
  return loft({ rings, cols: 8, follow: true, paint, bones: [] });
}

// prettier-ignore
export const bell = (): Shell[] => [
  hoop(finish(GOLD), [0, 98], 10, 3),
  turned(finish(GOLD), [[90, 0.1], [88, 16], [80, 27], [70, 30]]),
  turned(finish(CINNABAR, cloud), [[70, 30], [45, 32], [26, 36]]),
  turned(finish(GOLD, meander, 14), [[26, 36], [14, 40], [6, 45], [5, 0.1]]),
];

// prettier-ignore
export const gourd = (): Shell[] => [
  turned(finish(GOLD), [[112, 0.1], [110, 6], [102, 7], [98, 5]]),
  turned(finish('#6a3a9a', cloud, 4), [[99, 5], [92, 14], [80, 21], [68, 17], [61, 11]]),
  turned(finish(GOLD), [[64, 11], [61, 14], [57, 12]]),
  turned(finish('#6a3a9a', cloud, 5), [[59, 11], [48, 28], [30, 35], [10, 28], [1, 12], [0, 0.1]]),
];

// prettier-ignore
export const cauldron = (): Shell[] => [
  turned(finish(GOLD), [[80, 0.1], [80, 38], [85, 43], [79, 44], [74, 38]]),
  turned(finish(BRONZE, beast, 5), [[75, 37], [60, 44], [42, 40], [30, 24], [27, 0.1]]),
  ...[-1, 1].map((side) => hoop(finish(GOLD), [side * 36, 94], 11, 3.5)),
  ...[[-26, -16], [26, -16], [0, 30]].map(([x, y]) =>
    turned(finish(GOLD), [[44, 9], [26, 8], [8, 4.5], [2, 7], [0, 0.1]], { cols: 8, x, y }),
  ),
];

/**
 * The pieces meet only through their numbers: the finial starts at 97, just inside the top roof
 * that ends at 98. Another storey count or height means moving the finial as well.
 */
export function pagoda(): Shell[] {
  const STOREY = 18;
  const six = { cols: 6 };
  const storeys = [0, 1, 2, 3, 4].flatMap((i) => {
    // Floors stand at 6, 24, 42, 60 and 78, with radii from 25 down to 10.6. The roof's top ring
    // uses r - 5, which must stay above zero; a seventh storey would make it -1.6.
    const [z, r] = [6 + i * STOREY, 25 - i * 3.6];
    // prettier-ignore
    return [
      turned(finish(CINNABAR, meander), [[z + STOREY, r], [z, r]], six),
      turned(finish(GOLD), [[z + STOREY + 2, r - 5], [z + 14, r + 4], [z + 14, r + 11], [z + 11, r]], six),
    ];
  });
  // prettier-ignore
  return [
    turned(finish(GOLD), [[116, 0.1], [106, 2], [102, 5], [97, 6]], six),
    ...storeys,
    turned(finish(JADE), [[7, 0.1], [7, 31], [0, 34], [0, 0.1]], six),
  ];
}

// prettier-ignore
export const jadeRing = (): Shell[] => [
  hoop((p) => p.base(JADE, { gloss: 0.95 }), [0, 56], 40, 10),
  hoop(finish(GOLD), [0, 56], 28, 2.2),
  hoop(finish(GOLD), [0, 56], 51, 2.2),
  turned((p) => p.base('#ff7a4a', { gloss: 1, glow: 0.6 }), [[68, 0.1], [64, 9], [56, 12], [48, 9], [44, 0.1]]),
];
