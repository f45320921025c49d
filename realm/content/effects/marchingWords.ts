/*
 * Draws a line of letters over a flattened dark glow, with a lift that passes from letter to
 * letter as `t` grows.
 */
import { engrave } from '../pictures/paint/lettering';
import type { MaterialName } from '../pictures/paint/materials';
import { glow } from '../pictures/parts/surfaces';
import type { Effect } from './looks';

const SIZE = 30;
const STEP = 32;
const HOP = 6;

/** Words on a breath of shade, through which a wave runs. */
export const marchingWords = (words: string, material: MaterialName, tint: string): Effect => ({
  w: 260,
  h: 60,
  frames: 14,
  interval: 90,
  paint(g, w, h, t) {
    g.save();
    g.translate(w / 2, h / 2 + 2);
    g.scale(w / 54, 1);
    for (let pass = 0; pass < 3; pass++) glow(g, 0, 0, 27, '#0a0504');
    g.restore();
    [...words].forEach((text, i) => {
      // Of four letters the second rises from t = 1/6, peaks at 2/6 and lands at 3/6; the two
      // extra units let the last one land before the loop restarts.
      const phase = t * (words.length + 2) - i;
      const lift = phase > 0 && phase < 2 ? Math.sin((phase * Math.PI) / 2) : 0;
      const x = w / 2 + (i - (words.length - 1) / 2) * STEP;
      const y = h / 2 + 2 - lift * HOP;
      glow(g, x, y, SIZE * 0.8, tint, lift * 0.7);
      engrave(g, { text, x, y, size: SIZE, material });
    });
  },
});
