/*
 * Paints the ground of a goods card: clipped lacquer with a light, a darker field below and a band
 * for text on top, then fretted corners and a raised rim. The light, the field and the band sit at
 * fixed heights that do not follow h.
 */
import type { Ctx } from '../paint/board';
import { corners, fret, notched } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { colour, fade } from '../theme';
import { veil } from './cells';
import { glow, lacquer } from './surfaces';

/** The card of a good: a board for the name, and a lit niche for the item. */
export function card(g: Ctx, w: number, h: number) {
  const outline = (s: Ctx) => notched(s, 2, 2, w - 4, h - 4, 8);
  g.save();
  outline(g);
  g.clip();
  lacquer(g, w, h, { red: 0.12, pattern: false });
  glow(g, w / 2, 88, 120, colour.parchmentDark, 0.42);
  g.fillStyle = fade(colour.ink, 0.4);
  g.fillRect(0, 160, w, h);
  // Puts the band at y 8 to 38; the restore below undoes the shift before the corners are drawn.
  g.translate(0, 8);
  veil(g, w, 30, colour.ink, 0.7);
  g.restore();
  g.strokeStyle = fade(colour.gold, 0.4);
  g.lineWidth = 1;
  corners(g, w, h, (t) => fret(t, 9, 9, 9));
  raise(g, { material: 'oldGold', bevel: 1.1, tone: -0.08 }, (s) => {
    s.lineWidth = 2;
    outline(s);
    s.stroke();
  });
}
