/*
 * Paints one still frame of the wheel, centred in the box: a warm glow first, then three turned
 * copies of one tongue in gold, and last a jade disc over their middle.
 */
import type { Ctx } from '../paint/board';
import { swirl } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { glow } from './surfaces';

/** The turning wheel that says "wait": three tongues of cloud around a pearl. */
export function spinner(g: Ctx, w: number, h: number) {
  const r = Math.min(w, h) / 2;
  glow(g, w / 2, h / 2, r, '#ffb54a', 0.3);
  raise(g, { material: 'gold', bevel: r * 0.07, shadow: 1.5 }, (s) => {
    for (let i = 0; i < 3; i++) {
      s.save();
      s.translate(w / 2, h / 2);
      // Turns by 0, 120 and 240 degrees; without the save and restore around it, each turn would
      // add to the one before.
      s.rotate((i * Math.PI * 2) / 3);
      swirl(s, 0, -r * 0.46, r * 0.36, Math.PI * 0.2, 1.2, r * 0.15);
      s.beginPath();
      s.moveTo(r * 0.3, -r * 0.34);
      s.quadraticCurveTo(r * 0.82, -r * 0.3, r * 0.72, r * 0.42);
      s.quadraticCurveTo(r * 0.62, -r * 0.08, r * 0.24, -r * 0.2);
      s.fill();
      s.restore();
    }
  });
  raise(g, { material: 'jade', bevel: r * 0.15, shadow: 1 }, (s) => {
    s.beginPath();
    s.arc(w / 2, h / 2, r * 0.15, 0, Math.PI * 2);
    s.fill();
  });
}
