/*
 * Draws a prize ring, the light round a chosen prize, a banner and a stamp, and supplies the icons
 * of a box and its key. The ring takes its measures from one table of radii, which keeps the dark
 * band and the gold rims in step. The locked chest serves both the banner and the box icon.
 */
import { banner } from '../banners/banner';
import type { Ctx } from '../paint/board';
import { rounded } from '../paint/ornaments';
import { raise } from '../paint/relief';
import type { Emblem } from '../parts/emblems';
import { innerPanel } from '../parts/frames';
import { glints, rays } from '../parts/hall';
import { sized } from '../parts/makers';
import { seal } from '../parts/marks';
import { glow } from '../parts/surfaces';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';
import { colour, fade } from '../theme';

const VIOLET = '#9b5cf0';
const box: Emblem = { shape: 'locked-chest', of: ['amethyst', 'gold'] };
/** Radii: the rims of the band on which the prizes lie, its middle line, and the rim of the middle prize. */
const radius = { outer: 270, prizes: 207, inner: 146, middle: 70 };

function ring(g: Ctx, w: number, h: number) {
  const circle = (s: Ctx, r: number) => {
    s.beginPath();
    s.arc(w / 2, h / 2, r, 0, 2 * Math.PI);
  };
  innerPanel(g, w, h);
  glow(g, w / 2, h / 2, 300, VIOLET, 0.85);
  rays(g, w / 2, h / 2, radius.outer, '#e2c8ff');
  // One thick stroke makes the band: radius (270 + 146) / 2 = 208 and width 270 - 146 = 124, which
  // covers exactly 146 to 270.
  circle(g, (radius.outer + radius.inner) / 2);
  g.strokeStyle = fade('#1c0c33', 0.8);
  g.lineWidth = radius.outer - radius.inner;
  g.stroke();
  // The rims come after the band, since its edges would otherwise cover their inner halves.
  raise(g, { material: 'gold', bevel: 1.6 }, (s) => {
    // Pairs of radius and line width. Each circle begins a new path, so its stroke does not go
    // over the rims drawn before it.
    for (const [r, width] of [
      [radius.outer, 7],
      [radius.inner, 4],
      [radius.middle, 4],
      [radius.prizes, 1.5],
    ]) {
      circle(s, r);
      s.lineWidth = width;
      s.stroke();
    }
  });
  glints(g, { x: 30, y: 30, w: w - 60, h: h - 60 }, 26);
}

function light(g: Ctx, w: number, h: number) {
  // The shadow must be set before the strokes, as the canvas applies it at the time of drawing.
  g.shadowColor = colour.gold;
  g.shadowBlur = 18;
  g.strokeStyle = '#fff3c4';
  g.lineWidth = 4;
  // Leaves 88 - 20 = 68 by 94 - 26 = 68, a square frame, with the margin round it free for the
  // blur.
  rounded(g, 10, 13, w - 20, h - 26, 7);
  // Stroking keeps the path, so the same frame is laid three times and its soft shadow grows
  // denser with each coat.
  for (let coat = 0; coat < 3; coat++) g.stroke();
}

export const pictures: Pictures = {
  'bigImage/MagicBox/ring.png': sized(580, 580, ring),
  'head.png': banner(455, 170, {
    emblem: box,
    colours: 'violet',
    motif: 'stars',
    title: '魔纹宝盒',
    motto: '一钥启奇珍',
  }),
  'Select.png': sized(88, 94, light),
  'HasReceive.png': sized(70, 46, (g, w, h) => seal(g, w, h, '已获得')),
};

/**
 * The key reverses the chest's two materials, gold before amethyst.
 */
export const itemIcons: ItemIcons = {
  magicBox: box,
  magicKey: { shape: 'boss-key', of: ['gold', 'amethyst'] },
};
