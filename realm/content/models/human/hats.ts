/*
 * Makes headgear from profiles: a list of heights and radii, read from the top down, becomes rings
 * around the head. `hat` does the conversion, and the named hats mostly add a profile and a
 * painter to it. A profile may turn back upwards, as the straw hat's does to form the underside of
 * its brim. The helmet consists of several shells and so returns an array, with a neck guard
 * lofted on its own.
 */
import { noise, type Paint } from '../core/Paint';
import { cloth, shadeOf, trim } from '../core/patterns';
import { loft, type Ring, type Shell } from '../core/Shell';
import type { Head } from './head';

type Painter = (paint: Paint) => void;

/** A round of cloth or metal on the head; heights above the crown and radii, from the top down. */
export function hat(
  head: Head,
  sections: [up: number, side: number, front?: number, back?: number][],
  paint: Painter,
  more: { y?: number; cols?: number; square?: number } = {},
): Shell {
  // The default of 0.5 matches the centre that `Head.surface` uses, so a hat sits evenly around
  // the skull.
  const { y = 0.5, cols = 11, square } = more;
  const k = head.size / 25;
  const top = head.chin + head.size;
  // Missing radii come from those before them: a side of 10 gives 11.2 in front, and the back
  // copies the front. Profiles are written for a head of 25 cm and scaled by `k`.
  return loft({
    rings: sections.map(([up, side, front = side * 1.12, back = front]): Ring => [
      0,
      y * k,
      top + up * k,
      side * k,
      front * k,
      back * k,
    ]),
    cols,
    square,
    bones: ['head'],
    paint,
  });
}

/** A soft cap that covers hair and topknot. */
export const cap = (head: Head, color: string, band = shadeOf(color, -0.4)) =>
  hat(
    head,
    [
      [6, 0.2],
      [5.4, 4],
      [2, 7.4],
      [-3, 9.6, 10.6, 11.4],
      [-7.5, 10, 11.2, 11.8],
    ],
    (p) => {
      // The cloth comes first, as the trim has to lie on top of it near the lower edge.
      cloth(p, color, { pleats: 7, depth: 0.35 });
      trim(p, p.h - 4.4, 4, band);
    },
  );

/** The tall square hat of scholars. */
export const scholarHat = (head: Head, color: string) =>
  hat(
    head,
    [
      [13, 0.2, 0.2],
      [12.6, 8.4, 7.4],
      [4, 8.6, 8.6],
      [-5, 9.8, 10.8, 11.6],
    ],
    (p) => {
      cloth(p, color, { gloss: 0.25 });
      trim(p, p.h - 4, 3.6, shadeOf(color, -0.4), { edge: '#b08a44' });
    },
    { square: 4, cols: 12 },
  );

/** A broad hat of plaited straw. */
export const strawHat = (head: Head) =>
  hat(
    head,
    [
      [9, 0.2],
      [4, 9],
      [-1, 19],
      [-3.4, 25],
      [-3.8, 24.6],
      [-1.5, 12],
    ],
    (p) => {
      p.base('#d4b26a', { gloss: 0.15 });
      // Relief of the plaits, at most 0.44 high. The second wave mixes x and y, which breaks up
      // the even rows of the first.
      p.folds.push((x, y) => 0.3 * Math.sin(y * 3.4) + 0.14 * Math.sin(x * 2.1 + y));
      p.tints.push((x, y) => 1 + 0.16 * noise(x / 1.5, y / 1.5, 2));
    },
    { cols: 14 },
  );

/** A helmet with a red plume, and neck guards. */
export const helmet = (head: Head, iron: string, gold: string): Shell[] => [
  hat(
    head,
    [
      [19, 0.2],
      [17, 0.8],
      [9, 0.9],
      [7, 2],
      [4, 6.4],
      [-2, 10, 11],
      [-7.4, 10.8, 11.8],
      [-8, 12, 13.4],
    ],
    (p) => {
      p.base(iron, { metal: 0.85, gloss: 0.7 });
      p.band(0, p.h * 0.36, gold, { metal: 0.9, gloss: 0.7, raise: 0.3 });
      p.band(p.h - 3.4, 5, gold, { metal: 0.9, gloss: 0.7, raise: 0.4 });
      // Eight ribs at equal steps, beginning where the upper gold ends; on a sheet 80 wide they
      // start at 0, 10, 20 and so on to 70.
      for (let i = 0; i < 8; i++)
        p.fill((c) => c.rect((i * p.w) / 8, p.h * 0.36, 0.7, p.h), gold, { metal: 0.9, raise: 0.3 });
    },
  ),
  hat(
    head,
    [
      [17, 0.5, 0.5],
      [13, 3, 3],
      [9.5, 3.4, 3.4],
      [7, 0.5, 0.5],
    ],
    (p) => cloth(p, '#c22a22', { pleats: 9, depth: 0.5 }),
    { cols: 6 },
  ),
  loft({
    rings: [
      [0, 0.5, head.chin + head.size * 0.66, 10.4, 12, 12.4],
      [0, 1.5, head.chin + head.size * 0.3, 11.4, 12, 13.4],
      [0, 2.5, head.chin + head.size * 0.02, 13, 12, 15.4],
    ],
    arc: [66, 294],
    cols: 9,
    bones: ['head'],
    paint: (p) => {
      cloth(p, '#7c2420', { gloss: 0.3 });
      // Rows of studs, 3.4 apart. The remainder of y shifts each row's start, to x = 2, 1.4 and
      // 2.8 in the first three, so the studs don't line up in columns.
      for (let y = 1; y < p.h; y += 3.4)
        for (let x = 1 + (y % 2); x < p.w; x += 3.4)
          p.fill((c) => c.arc(x, y, 0.8, 0, 7), gold, { metal: 0.9, gloss: 0.8, raise: 0.7 });
    },
  }),
];
