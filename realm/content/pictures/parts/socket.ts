import type { Ctx } from '../paint/board';
import { raise } from '../paint/relief';
import { sized } from './makers';
import { glow } from './surfaces';

/** A round hollow in a gold rim, for a gem or a rune. */
export function socket(g: Ctx, side: number, tint: string) {
  const middle = side / 2;
  const circle = (s: Ctx) => {
    s.beginPath();
    s.arc(middle, middle, middle * 0.88, 0, 2 * Math.PI);
  };
  circle(g);
  g.fillStyle = '#0c0810';
  g.fill();
  glow(g, middle, middle, middle * 0.88, tint, 0.45);
  raise(g, { material: 'gold', bevel: 1.4, shadow: 1.5 }, (s) => {
    circle(s);
    s.lineWidth = side * 0.07;
    s.stroke();
  });
}

/** The plus in an empty socket; all of the socket takes the click. */
export const socketPlus = (side: number) =>
  sized(side, side, (g) =>
    raise(g, { material: 'jade', bevel: 1.6, shadow: 2 }, (s) => {
      const [arm, bar] = [side * 0.2, side * 0.055];
      s.fillRect(side / 2 - arm, side / 2 - bar, 2 * arm, 2 * bar);
      s.fillRect(side / 2 - bar, side / 2 - arm, 2 * bar, 2 * arm);
    }),
  );
