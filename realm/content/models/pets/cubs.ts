/*
 * Sculpts three pets, each by making a Cub, painting its skull and trunk, and adding ears, tails
 * or gear before figure() joins the shells to the shared clips. Painters work in layers: a later
 * wash or spot covers what lies below it, so their order matters as much as their colours. Places
 * on the head are given from its centre through head.at, while the rest are in the coordinates of
 * the whole figure. Each call builds a new figure and keeps nothing between calls.
 */
import { tube } from '../beasts/hide';
import type { Figure } from '../core/Figure';
import { fur, scales } from '../core/patterns';
import type { Vec } from '../core/vec';
import { Cub } from './Cub';
import { ball, gilded, type Head, type Painter, shining, spots, wash } from './features';

const CREAM = '#fff4e2';
const BLUSH = '#ff9c94';

/** Fur that keeps its colour in the shade: a pet is small, and must be seen on any ground. */
const plush =
  (colour: string, tip?: string, from = 0.5): Painter =>
  (p) => {
    fur(p, colour, { length: 3 });
    // The two digits added are an alpha of 144 in 255, about 56 in a hundred, so the fur drawn
    // before still shows through. The colour must therefore be written as six hex digits, as wash
    // needs too.
    p.base(`${colour}90`, { glow: 0.3 });
    // The tip is complete a fifth of the length after its start: from 0.5 it is full at 0.7, and
    // stays so to the end.
    if (tip) wash(p, tip, from, from + 0.2);
  };

/** A lock of hair, an ear: on both sides of a head, unless it begins in its middle. */
const tuft = (head: Head, points: Vec[], radii: Parameters<typeof tube>[1], paint: Painter) =>
  tube(
    points.map((point) => head.at(...point)),
    radii,
    ['head'],
    paint,
    { cols: 8, rows: 2, mirror: points[0]![0] > 0 },
  );

/** A fox kit with five tails that end in fire. */
export function fox(): Figure {
  const cub = new Cub();
  const { head } = cub;
  const [coat, socks] = ['#f47a28', '#5a2418'];
  // Cream is full at 0.62, yellow begins at 0.66 and is full at 0.8, and red runs from 0.82 to the
  // end. A wash keeps its full colour past its last stop, so each must be laid after the one
  // nearer the root, or it would be hidden.
  const burning: Painter = (p) => {
    plush(coat, CREAM, 0.42)(p);
    p.band(p.h * 0.7, p.h, null, { glow: 0.9 });
    wash(p, '#ffc63a', 0.66, 0.8);
    wash(p, '#ff4a1c', 0.82, 1);
  };
  const ear: Painter = (p) => {
    plush(coat, socks, 0.62)(p);
    // The arc runs to 7, a little over two pi, which closes the ellipse.
    p.fill((c) => c.ellipse(p.middle, p.h * 0.36, 4.6, p.h * 0.34, 0, 0, 7), '#ffd9c4', {
      glow: 0.3,
      raise: -0.5,
    });
  };
  // Four radii for the four points of each tail below; the Cub adds the root. One tail in the
  // middle and two mirrored pairs make five.
  const brush = [8, 10.5, 7, 0.3];
  return cub.figure([
    head.skull((p) => {
      plush(coat)(p);
      // A short run, from 0.52 to 0.58, gives the mask a crisp edge. The blush sits at 0.63, where
      // the cream is already full, so it has to be painted afterwards.
      wash(p, CREAM, 0.52, 0.58);
      spots(p, BLUSH, [0.135, 0.63], [4, 2.2]);
      spots(p, CREAM, [0.06, 0.33], [3.2, 1.7], -0.3);
      p.fill((c) => c.ellipse(p.middle, p.h * 0.3, 2, 4.6, 0, 0, 7), '#e01e1e', { glow: 0.8 });
    }),
    ...head.eyes('#e8952a'),
    ...head.muzzle(CREAM, '#2a1614', 7),
    tuft(
      head,
      [
        [12, 1, 11],
        [17, 1, 23],
        [21, 1, 33],
        [23, 1, 42],
      ],
      [
        [9, 4],
        [10, 4],
        [6, 2.6],
        [0.3, 0.3],
      ],
      ear,
    ),
    tuft(
      head,
      [
        [17, -5, -6],
        [25, -3, -8],
        [33, 1, -6],
      ],
      [7, 5, 0.3],
      plush(CREAM),
    ),
    ...cub.trunk(plush(coat), plush(coat, socks, 0.55)),
    ball([0, -25, 31], [10, 8, 11], ['chest'], plush(CREAM), { lit: 0.6 }),
    ...cub.collar('#c8201c'),
    cub.tail(
      [
        [0, 38, 52],
        [0, 43, 72],
        [0, 39, 90],
        [0, 44, 106],
      ],
      brush,
      burning,
    ),
    cub.tail(
      [
        [12, 37, 49],
        [24, 41, 66],
        [31, 37, 82],
        [41, 40, 94],
      ],
      brush,
      burning,
      true,
    ),
    cub.tail(
      [
        [17, 34, 40],
        [34, 37, 47],
        [46, 34, 58],
        [59, 36, 63],
      ],
      brush,
      burning,
      true,
    ),
  ]);
}

/** A qilin foal: scales and antlers of ice, and a mane like a cloud. */
export function qilin(): Figure {
  const cub = new Cub();
  const { head } = cub;
  const [hide, pale] = ['#6fc4f2', '#f0fbff'];
  const scaled: Painter = (p) => scales(p, hide, 6, { gloss: 0.6, glow: 0.35 });
  const hoofed: Painter = (p) => {
    plush(hide, pale, 0.45)(p);
    // Starts 4 before the end of the leg and is 8 wide, so it runs past the edge and leaves no
    // strip of fur below the hoof.
    p.band(p.h - 4, 8, '#f0b93a', { metal: 0.6, gloss: 0.7 });
  };
  const mist = shining(pale, '#8fe6ff', 0.55);
  const ice = shining('#3f8cf0', '#e6ffff', 0.85);
  // A spike that leans back as it rises: crystal(4, 12) goes from y 4 and z 43 through y 6 and z
  // 51.8 to y 9 and z 59. Four columns keep its faces flat and sharp.
  const crystal = (y: number, height: number) =>
    tube(
      [
        [0, y, 43],
        [0, y + 2, 47 + height * 0.4],
        [0, y + 5, 47 + height],
      ],
      [3, 4, 0.2],
      ['hips', 'chest'],
      ice,
      { cols: 4 },
    );
  return cub.figure([
    head.skull((p) => {
      plush('#a9defa')(p);
      // Laid before the spots, since at 0.62 it is full and would cover the blush at 0.63.
      wash(p, pale, 0.5, 0.62);
      spots(p, '#ffb9c6', [0.135, 0.63], [4, 2.2]);
      spots(p, pale, [0.07, 0.32], [4, 1.7], -0.35);
    }),
    ...head.eyes('#2f8cf0'),
    ...head.muzzle(pale, '#3a66a8', 9),
    ...head.antlers(ice),
    ball(head.at(0, -17, 11), [2.6, 2, 3.8], ['head'], ice, { cols: 6 }),
    tuft(
      head,
      [
        [20, 1, 6],
        [29, 1, 9],
        [38, 2, 9],
      ],
      [
        [4, 2.4],
        [6, 2.4],
        [0.3, 0.3],
      ],
      plush(hide, pale),
    ),
    tuft(
      head,
      [
        [0, -4, 16],
        [0, -9, 24],
        [0, -7, 31],
      ],
      [7, 5, 0.3],
      mist,
    ),
    tuft(
      head,
      [
        [0, 6, 14],
        [0, 15, 22],
        [0, 25, 24],
      ],
      [9, 7, 0.3],
      mist,
    ),
    tuft(
      head,
      [
        [0, 13, 2],
        [0, 24, 6],
        [0, 34, 9],
      ],
      [10, 7, 0.3],
      mist,
    ),
    tuft(
      head,
      [
        [16, 3, -4],
        [27, 6, -5],
        [35, 10, 0],
      ],
      [8, 6, 0.3],
      mist,
    ),
    tuft(
      head,
      [
        [13, 2, -11],
        [23, 5, -16],
        [32, 9, -14],
      ],
      [7, 5.5, 0.3],
      mist,
    ),
    ...cub.trunk(scaled, hoofed),
    ...cub.collar('#2848b8'),
    crystal(4, 12),
    crystal(13, 10),
    crystal(21, 5),
    cub.tail(
      [
        [0, 36, 44],
        [0, 44, 56],
        [0, 42, 71],
        [0, 50, 86],
      ],
      [3, 9.5, 8, 0.3],
      mist,
    ),
    cub.tail(
      [
        [2, 36, 44],
        [10, 44, 53],
        [18, 46, 63],
        [20, 54, 72],
      ],
      [2, 6.5, 5, 0.3],
      mist,
      true,
    ),
  ]);
}

/** A panda cub on its travels, with a straw hat and a stalk of jade bamboo. */
export function panda(): Figure {
  const cub = new Cub();
  const { head } = cub;
  const [white, black] = ['#faf6ee', '#2b2930'];
  const straw: Painter = (p) => {
    p.base('#e2b766', { glow: 0.3 });
    // Lines stand 4 apart whatever the width of the piece, so a wider hat gets more of them, not
    // broader ones.
    for (let x = 0; x < p.w; x += 4)
      p.fill((c) => c.rect(x, 0, 0.7, p.h), '#a87a34', { raise: -0.4, glow: 0.2 });
    // The hat is built from its peak down to the brim, so 0.72 of its length puts the ribbon on
    // the lower part.
    p.band(p.h * 0.72, 2.6, '#c8201c', { glow: 0.3 });
  };
  const cane: Painter = (p) => {
    p.base('#4fc46a', { gloss: 0.7, glow: 0.4 });
    // The first joint lies 6 from the end and the rest follow every 13, so a longer cane has more
    // joints of the same spacing.
    for (let y = 6; y < p.h; y += 13) p.band(y, 1.4, '#1f6e3a', { raise: 0.6 });
  };
  // Each leaf springs from near the upper end of the cane. The middle takes 76 in place of the
  // root's 72, which lifts it 2 above a straight line: a tip at z 76 gives a middle at 76 rather
  // than 74, and so a slight arch.
  const leaf = (tip: Vec) =>
    tube(
      [[30, 10, 72], [(30 + tip[0]) / 2, 10, (76 + tip[2]) / 2], tip],
      [0.4, [3.6, 0.5], 0.2],
      ['hips'],
      shining('#2f9e4e', '#b6f58a'),
      { cols: 4, rows: 2 },
    );
  return cub.figure([
    head.skull((p) => {
      plush(white)(p);
      // These patches lie under the eyes, which are shells of their own. The tilt changes sign
      // with the side, so both patches slant alike about the middle.
      spots(p, black, [0.082, 0.52], [8, 10], -0.55);
      spots(p, BLUSH, [0.16, 0.68], [4, 2.2]);
    }),
    ...head.eyes('#b98a4a', 5),
    ...head.muzzle(white, black, 8.5),
    ball(head.at(19, 1, 15), [7.5, 4.4, 7.5], ['head'], plush(black), { mirror: true }),
    tube([head.at(0, 3, 31), head.at(0, 2, 25), head.at(0, 0, 18.5)], [0.3, 8, 17], ['head'], straw, {
      cols: 14,
    }),
    ball(head.at(0, 3, 32), [2.2, 2.2, 2.2], ['head'], gilded, { cols: 6 }),
    ...cub.trunk(
      (p) => {
        plush(white)(p);
        // One black belt, from 0.24 to 0.42 of the trunk's length, over the white that was laid
        // first.
        p.band(p.h * 0.24, p.h * 0.18, black, { glow: 0.3 });
      },
      plush(black),
      1.22,
    ),
    ...cub.collar('#1f9a62'),
    tube(
      [
        [-20, 10, 38],
        [5, 10, 54],
        [31, 10, 73],
      ],
      [2.6, 2.6, 2.4],
      ['hips'],
      cane,
      { cols: 6 },
    ),
    leaf([52, 10, 76]),
    leaf([43, 10, 92]),
    leaf([47, 10, 62]),
    ball([0, 32, 38], [6, 6, 6], ['hips'], plush(white)),
  ]);
}
