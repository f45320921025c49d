/*
 * Paints a star map for a set of linked nodes: the sky, the halos and orbs in three tints, a
 * dashed ring and flat strips. Small factories bind the colours, so the variants of a node differ
 * in tint and not in shape or size.
 */
import { banner } from '../banners/banner';
import { emblem } from '../parts/emblems';
import { caption, sized } from '../parts/makers';
import { glow } from '../parts/surfaces';
import { picture, type Pictures } from '../Picture';

const TURN = Math.PI * 2;

const halo = (tint: string, alpha: number) =>
  sized(110, 110, (g, w, h) => glow(g, w / 2, h / 2, w / 2, tint, alpha));

const orb = (light: string, dark: string) =>
  sized(56, 56, (g, w, h) => {
    // The inner circle sits up and to the left, near (21, 18) in a picture of 56, while the outer
    // one is centred; the orb therefore looks lit from the upper left.
    const shade = g.createRadialGradient(w * 0.38, h * 0.32, 2, w / 2, h / 2, w / 2);
    shade.addColorStop(0, light);
    shade.addColorStop(1, dark);
    // The radius of 26 leaves 2 pixels to the edge, enough for the 1.25 by which the stroke
    // reaches outwards.
    g.arc(w / 2, h / 2, w / 2 - 2, 0, TURN);
    g.fillStyle = shade;
    g.fill();
    g.strokeStyle = '#c9a25a';
    g.lineWidth = 2.5;
    g.stroke();
  });

const sky = banner(580, 450, { colours: 'night', motif: 'stars' });

const flat = (ink: string) =>
  sized(
    12,
    4,
    (g, w, h) => {
      g.fillStyle = ink;
      g.fillRect(0, 0, w, h);
    },
    [1, 4, 1, 4],
  );

/** Of the nodes' pictures, 2 is reached and 3 far off; the next goal has no number. */
export const pictures: Pictures = {
  'bigImage/HorseSuit/sky.jpg': picture(580, 450, (g, w, h) => {
    // Must run before the alpha drops to 0.4, or the sky would turn faint along with the horse.
    sky.paint(g, w, h, 0);
    // A figure among the stars: the nodes rise from its foot past it.
    g.globalAlpha = 0.4;
    emblem(g, { shape: 'horse-head', of: ['frost', 'steel'], aura: '#9fd0ff' }, 150, 150, 230);
  }),
  'heading.png': caption('坐骑套装', 28),
  'djjh.png': caption('点击激活', 20, { glow: '#ff8a2a' }),
  'yq.png': halo('#ffc860', 0.9),
  'yq2.png': halo('#6fffb0', 0.9),
  'yq3.png': halo('#000000', 0.6),
  'yqx.png': orb('#ffe9a8', '#9a5210'),
  'yqx2.png': orb('#d0ffe0', '#0f6a44'),
  'yqx3.png': orb('#66788a', '#141c28'),
  'ring.png': sized(84, 84, (g, w, h) => {
    g.arc(w / 2, h / 2, w / 2 - 4, 0, TURN);
    g.strokeStyle = '#ffe2a6';
    g.lineWidth = 3;
    // At radius 38 the circle is about 238.8 long, close to twelve steps of 20, so the dashes meet
    // with only the last gap slightly short. Another radius needs another pattern.
    g.setLineDash([14, 6]);
    g.stroke();
  }),
  'tipGround.png': flat('#140b08'),
  'lineLit.png': flat('#c3f9bd'),
  'lineNext.png': flat('#b9f5ce'),
  'lineDark.png': flat('#8fa9c8'),
};
