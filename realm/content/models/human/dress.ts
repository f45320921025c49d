/*
 * Supplies the finishing pieces of a costume, some as paint and some as geometry. The lapels are
 * drawn straight onto a sheet that the caller is already painting, while the shoe is a function
 * that returns a painter for later use. The crown builds two shells placed by the head's chin and
 * size. Within each painter the order of calls matters, since later strokes lie over earlier ones.
 */
import { mottled, type Paint } from '../core/Paint';
import { plate, shadeOf, type Ornament } from '../core/patterns';
import { loft, type Ring, type Shell } from '../core/Shell';
import type { Vec } from '../core/vec';
import type { Head } from './head';

/** Lapels that cross over the chest, the left one on top; `waist` is where they meet the belt. */
export function lapels(
  paint: Paint,
  color: string,
  edge: string,
  options: { width?: number; waist?: number; spread?: number; ornament?: Ornament } = {},
) {
  const { width = 5, waist = 40, spread = 8.5, ornament } = options;
  const { middle } = paint;
  // Side 1 is painted last and therefore covers side -1 where they cross.
  for (const side of [-1, 1]) {
    const path = (c: {
      moveTo(x: number, y: number): void;
      quadraticCurveTo(a: number, b: number, x: number, y: number): void;
    }) => {
      // Starts above the sheet's edge and ends across the middle: with middle 50, side 1 and the
      // default spread it runs from x = 63.5 to about 41.9.
      c.moveTo(middle + side * (spread + 5), -3);
      c.quadraticCurveTo(middle + side * (spread - 1.5), 10, middle - side * spread * 0.95, waist);
    };
    // Must come before the lapel itself, which then leaves 0.55 of this wider line showing along
    // each border.
    paint.line(path, width + 1.1, edge, { raise: 0.3, metal: 0.6, gloss: 0.5 });
    paint.line(path, width, color, { raise: 0.42, gloss: 0.2 });
    if (ornament) {
      for (const t of [0.2, 0.4, 0.6, 0.8]) {
        // Weights of the quadratic curve in `path`, so the ornaments sit on its centre line; its
        // points are repeated below and have to change together. At t = 0.2 the weights are 0.64,
        // 0.32 and 0.04, which puts y at 2.88 for a waist of 40.
        const [a, b, c] = [(1 - t) ** 2, 2 * t * (1 - t), t * t];
        const x = middle + side * (a * (spread + 5) + b * (spread - 1.5) - c * spread * 0.95);
        ornament(paint, x, a * -3 + b * 10 + c * waist, width * 0.72, edge);
      }
    }
  }
  // The back of the neck.
  paint.fill(
    (c) => {
      // The sheet's middle is the front, so the back of the neck is split between its left and
      // right edges.
      c.rect(-3, -3, 14, 5.5);
      c.rect(paint.w - 11, -3, 14, 5.5);
    },
    color,
    { raise: 0.42, gloss: 0.2 },
  );
}

/** A small crown around the topknot, with a pin through it. */
export function crown(head: Head, color: string, jewel: string, at: Vec = [0, 2, 1.06], size = 1): Shell[] {
  // 1 for a head of 25 cm at normal size. It scales y and the radii, while `h` is a share of the
  // head's height: 1.06 lies 1.5 cm above the crown of such a head.
  const k = (head.size / 25) * size;
  const [x, y, h] = at;
  const z = head.chin + h * head.size;
  const ring = (dz: number, r: number, front = r): Ring => [x, y * k, z + dz * k, r * k, front * k, r * k];
  return [
    loft({
      rings: [ring(5.2, 3.1, 4.4), ring(3, 3.7, 4.6), ring(-0.6, 3.9, 4.2)],
      cols: 10,
      bones: ['head'],
      detail: 1.3,
      paint: (p) => {
        plate(p, color, shadeOf(color, 0.25), { width: 0.6 });
        p.band(-1, 1.7, shadeOf(color, 0.3), { metal: 0.9, gloss: 0.8, raise: 0.4 });
        for (let i = 0; i < 6; i++) {
          // Centres the marks in six equal parts: a width of 24 gives 2, 6, 10, 14, 18 and 22,
          // which leaves the middle at 12 free for the jewel.
          const px = ((i + 0.5) / 6) * p.w;
          p.fill((c) => c.ellipse(px, p.h * 0.5, 1.1, 1.4, 0, 0, 7), shadeOf(color, -0.5), {
            metal: 0.8,
            raise: -0.2,
          });
        }
        p.fill((c) => c.ellipse(p.middle, p.h * 0.45, 1.2, 1.6, 0, 0, 7), jewel, {
          gloss: 1,
          raise: 0.7,
          glow: 0.35,
        });
      },
    }),
    loft({
      rings: [
        [-9 * k, y * k, z + 2.4 * k, 0.3, 0.3],
        [-7.5 * k, y * k, z + 2.4 * k, 0.75, 0.75],
        [0, y * k, z + 2.4 * k, 0.45, 0.45],
        [7.5 * k, y * k, z + 2.4 * k, 0.75, 0.75],
        [9 * k, y * k, z + 2.4 * k, 0.3, 0.3],
      ],
      cols: 4,
      bones: ['head'],
      paint: (p) => p.base(shadeOf(color, 0.2), { metal: 0.9, gloss: 0.8 }),
    }),
  ];
}

/** A shoe with a pale sole and, if given, a border around its opening. */
export const shoe =
  (color: string, sole = '#cfc6b4') =>
  (paint: Paint) => {
    paint.base(color, { gloss: 0.45 });
    paint.tints.push(mottled(0.12, 5, 3));
    // Both side edges of the sheet become sole, each strip reaching 1 beyond the edge so that no
    // upper colour shows there.
    for (const x of [-1, paint.w - 4]) paint.fill((c) => c.rect(x, -2, 5, paint.h + 4), sole, { raise: 0.2 });
    paint.line(
      (c) => {
        c.moveTo(paint.middle, paint.h * 0.35);
        c.lineTo(paint.middle, paint.h);
      },
      0.6,
      shadeOf(color, -0.35),
      { gloss: 0.3, raise: 0.25 },
    );
  };
