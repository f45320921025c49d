import { fade } from '../pictures/theme';
import type { Moment } from './looks';

const TURN = Math.PI * 2;
/** Clockwise from the top; a set bit is an unbroken line, the lowest bit the innermost. */
const TRIGRAMS = [7, 6, 2, 4, 0, 1, 5, 3];

/** The eight trigrams in a ring, lit one after the other. */
export const trigramRing =
  (tint: string): Moment =>
  (g, w, h, t) => {
    const [long, thick, gap] = [w * 0.17, w * 0.022, w * 0.026];
    g.translate(w / 2, h / 2);
    g.shadowColor = tint;
    TRIGRAMS.forEach((lines, place) => {
      const lit = (0.5 + Math.cos((t - place / TRIGRAMS.length) * TURN) / 2) ** 2;
      g.fillStyle = fade(tint, 0.4 + lit * 0.6);
      g.shadowBlur = lit * 18;
      for (let line = 0; line < 3; line++) {
        const y = -w * (0.36 + line * 0.04);
        if (lines & (1 << line)) g.fillRect(-long / 2, y, long, thick);
        else for (const x of [-long / 2, gap / 2]) g.fillRect(x, y, (long - gap) / 2, thick);
      }
      g.rotate(TURN / TRIGRAMS.length);
    });
  };
