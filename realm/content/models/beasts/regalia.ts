// What a boss wears on its head, whatever its body.
import type { Figure } from '../core/Figure';
import { sockets } from '../core/measures';
import type { Paint } from '../core/Paint';
import { loft, type Ring, type Shell } from '../core/Shell';
import { add, scale, type Vec } from '../core/vec';

export interface Fit {
  /** 1 fits a man's head. */
  size?: number;
  /** From the head's socket, in centimetres: to the left, backwards, upwards. */
  shift?: Vec;
}

type Point = readonly [x: number, y: number, z: number, radius: number];

/** For a beast without a socket there. */
const PLAIN_HEAD: { bone: string; offset: Vec } = { bone: 'head', offset: [0, -4, 14] };

function headOf({ skeleton, sockets: own }: Figure, { size = 1, shift = [0, 0, 0] }: Fit) {
  const { bone, offset } = own.find(({ name }) => name === sockets.head) ?? PLAIN_HEAD;
  const top = add(add(skeleton.head(bone), offset), shift);
  return (
    points: Point[],
    paint: (p: Paint) => void,
    more: { mirror?: boolean; cols?: number } = {},
  ): Shell => {
    const rings = points.map(([x, y, z, r]): Ring => [
      ...add(top, scale([x, y, z], size)),
      r * size,
      r * size,
    ]);
    return { ...loft({ rings, bones: [bone], paint, follow: true, cols: 6, rows: 2, ...more }), lit: 0.85 };
  };
}

const gold = (p: Paint) => p.base('#e8b84a', { metal: 0.8, gloss: 0.8 });

/** Two ridged horns, whose tips glow. */
export const horns =
  (glow: string, fit: Fit = {}) =>
  (figure: Figure): Shell[] => [
    headOf(figure, fit)(
      [
        [5, 0, -9, 4.4],
        [14, 2, -3, 4],
        [20, 4, 8, 3],
        [18, 1, 20, 1.8],
        [13, -4, 29, 0.1],
      ],
      (p) => {
        p.base('#3a2c28', { gloss: 0.6 });
        for (let y = 4; y < p.h * 0.6; y += 4) p.band(y, 1, '#e8b84a', { metal: 0.8, raise: 0.4 });
        p.band(p.h * 0.62, p.h, glow, { glow: 0.9 });
      },
      { mirror: true },
    ),
  ];

/** From the nape to the loins of a wolf: the bone, backwards, upwards, and the length, in centimetres. */
const ridge: readonly [bone: string, y: number, z: number, length: number][] = [
  ['neck2', -57, 100, 20],
  ['neck', -47, 98, 26],
  ['neck', -36, 91, 28],
  ['chest', -23, 85, 25],
  ['chest', -9, 81, 21],
  ['hips', 6, 78, 17],
];
const SIDE = 8;

/** Raised hackles with glowing tips, for a wolf. */
export const hackles =
  (glow: string, bristles = '#1c1a2e') =>
  (): Shell[] =>
    ridge.flatMap(([bone, y, z, length]) =>
      [0, SIDE].map((x): Shell => {
        const [low, short] = x ? [4, 0.75] : [0, 1];
        const along = (way: number, r: number): Ring => [
          x * (1 + way * 0.9),
          y + way * 1.25 * length * short,
          z - low + (way * 0.62 - 0.1) * length * short,
          r,
          r,
        ];
        const paint = (p: Paint) => {
          p.base(bristles, { gloss: 0.3 });
          p.band(p.h * 0.72, p.h, glow, { glow: 0.9 });
        };
        const rings = [along(0, 5.5), along(0.5, 3.2), along(1, 0.1)];
        return { ...loft({ rings, bones: [bone], paint, follow: true, cols: 5, mirror: !!x }), lit: 0.85 };
      }),
    );

const PRONGS = 7;

/** A golden band with prongs, each tipped with a jewel's light. */
export const crown =
  (jewel: string, fit: Fit = {}) =>
  (figure: Figure): Shell[] => {
    const piece = headOf(figure, fit);
    const prongs = Array.from({ length: PRONGS }, (_, i) => {
      const angle = (i / PRONGS) * Math.PI * 2;
      const at = (out: number, z: number, r: number): Point => [
        Math.sin(angle) * out,
        -Math.cos(angle) * out,
        z,
        r,
      ];
      return piece([at(9, -2, 3), at(11, 6, 2.2), at(13, i ? 15 : 21, 0.1)], (p) => {
        gold(p);
        p.band(p.h * 0.6, p.h, jewel, { glow: 0.9 });
      });
    });
    return [
      piece(
        [
          [0, 0, 1, 0.1],
          [0, 0, 0, 11],
          [0, 0, -6, 10],
        ],
        gold,
        { cols: 12 },
      ),
      ...prongs,
    ];
  };
