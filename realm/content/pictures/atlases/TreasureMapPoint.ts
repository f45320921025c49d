/*
 * Draws a compass, its needle and a spade button. The needle is a picture apart from the dial.
 */
import { write } from '../paint/lettering';
import { raise } from '../paint/relief';
import { roundButton } from '../parts/buttons';
import { sized } from '../parts/makers';
import { sign } from '../parts/marks';
import type { Pictures } from '../Picture';

/**
 * Spreading the string gives one entry for each sign, twelve in all, which sets their spacing at
 * 30 degrees.
 */
const BEARINGS = [...'子丑寅卯辰巳午未申酉戌亥'];

export const pictures: Pictures = {
  'compass.png': sized(132, 132, (g, w) => {
    roundButton(g, w, 0, { face: 'dark' });
    g.fillStyle = '#e8c880';
    BEARINGS.forEach((text, i) => {
      const angle = (i / BEARINGS.length) * Math.PI * 2;
      // Sine for x and minus cosine for y start at the top and go clockwise, as y grows downwards:
      // 子 lands at (66, 24) and 卯, a quarter turn on, at (108, 66).
      const [x, y] = [w / 2 + Math.sin(angle) * 42, w / 2 - Math.cos(angle) * 42];
      write(g, { text, x, y, size: 15 });
    });
  }),
  'pointer.png': sized(20, 56, (g, w, h) =>
    raise(g, { material: 'ruby', bevel: 3, shadow: 1 }, (s) => {
      s.beginPath();
      s.moveTo(w / 2, 1);
      s.lineTo(w - 2, h);
      s.lineTo(2, h);
      s.fill();
    }),
  ),
  'anniu.png': sized(
    48,
    48,
    (g, w, h, state) => {
      // The compass fixes its state at 0, while this button passes its own on.
      roundButton(g, w, state, { face: 'red' });
      sign(g, 'spade', { x: w / 2, y: h / 2, size: 26 });
    },
    undefined,
    3,
  ),
};
