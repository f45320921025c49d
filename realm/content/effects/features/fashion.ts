/*
 * Makes one animation per title, keyed by its first model. Wings and lettering are drawn once on a
 * board of their own; each frame then layers a breathing glow, that board and rising sparks.
 */
import { board, type Ctx } from '../../pictures/paint/board';
import { engrave } from '../../pictures/paint/lettering';
import { sign } from '../../pictures/parts/marks';
import { titles } from '../../tables/fashionLooks';
import { type Effect, light } from '../looks';

const TURN = Math.PI * 2;
const SPARKS = 6;

/** Lettering between two wings, in a breathing light. */
function title({ name, tint, of: [material] }: (typeof titles)[number]): Effect {
  let words: Ctx | undefined;
  const letter = (w: number, h: number) => {
    const g = board(w, h);
    // The scale of -1 mirrors the wing about the middle, so one drawing serves both sides.
    for (const side of [1, -1]) {
      g.save();
      g.translate(w / 2, 0);
      g.scale(side, 1);
      sign(g, 'feathered-wing', { x: 84, y: h / 2, size: 38, material });
      g.restore();
    }
    engrave(g, { text: name, x: w / 2, y: h / 2, size: 31, glow: tint });
    return g;
  };
  const paint: Effect['paint'] = (g, w, h, t) => {
    g.save();
    g.translate(w / 2, h / 2);
    // Stretches a round light of radius 30 into an ellipse that fills the 220 by 60 frame.
    g.scale(w / h, 1);
    light(g, 0, 0, h / 2, tint, 0.5 + 0.2 * Math.sin(t * TURN));
    g.restore();
    g.drawImage((words ??= letter(w, h)).canvas, 0, 0, w, h);
    g.globalCompositeOperation = 'lighter';
    for (let i = 0; i < SPARKS; i++) {
      // Spark 3 at t = 0.5 gives 1.61 % 1 = 0.61. Its alpha is zero at both ends of the rise,
      // which hides the jump back down.
      const rise = (t + i * 0.37) % 1;
      light(
        g,
        w * (0.15 + (0.7 * i) / (SPARKS - 1)),
        h * (0.8 - 0.6 * rise),
        6,
        tint,
        Math.sin(rise * Math.PI),
      );
    }
  };
  return { w: 220, h: 60, frames: 10, interval: 120, paint, folder: 'assets/title' };
}

export const effects = Object.fromEntries(titles.map((one) => [one.models[0], title(one)]));
