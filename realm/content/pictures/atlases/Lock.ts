/*
 * Draws a slide-to-unlock control: a crest, the groove, its caption, and a knob in a locked and an
 * opened form. Both knobs come from one factory and keep the same size, so one can replace the
 * other without a jump.
 */
import { crest } from '../banners/banner';
import type { Ctx } from '../paint/board';
import type { MaterialName } from '../paint/materials';
import { raise } from '../paint/relief';
import { roundButton } from '../parts/buttons';
import { caption, sized } from '../parts/makers';
import { sign } from '../parts/marks';
import { glow } from '../parts/surfaces';
import type { Pictures } from '../Picture';
import { colour } from '../theme';

const KNOB = 62;

function groove(g: Ctx, w: number, h: number) {
  // The inset of 2 holds the outer half of the 3-pixel stroke. At a height of 52 the corner radius
  // is 24, half the inner height of 48, which makes the ends fully round.
  const outline = (s: Ctx) => {
    s.beginPath();
    s.roundRect(2, 2, w - 4, h - 4, h / 2 - 2);
  };
  outline(g);
  g.fillStyle = colour.lacquer;
  g.fill();
  raise(g, { material: 'oldGold', bevel: 1.4 }, (s) => {
    s.lineWidth = 3;
    // The path is built again because the context handed in by raise need not be the one filled
    // above.
    outline(s);
    s.stroke();
  });
}

/** The glow around it takes the finger too. */
const knob = (shape: string, material: MaterialName, light: string) =>
  sized(124, 124, (g, w, h) => {
    glow(g, w / 2, h / 2, w / 2, light, 0.7);
    // The glow fills the whole picture, so it is painted before the origin moves. The shift is
    // (124 - 62) / 2 = 31, and from there the button and the sign count from the button's own
    // corner.
    g.translate((w - KNOB) / 2, (h - KNOB) / 2);
    roundButton(g, KNOB, 0);
    sign(g, shape, { x: KNOB / 2, y: KNOB / 2, size: 36, material });
  });

export const pictures: Pictures = {
  'bigImage/Lock/crest.png': crest(256, {
    emblem: { shape: 'meditation', of: ['gold'] },
    colours: 'night',
    setting: 'moon',
  }),
  'bigImage/Lock/bg.png': sized(229, 52, groove),
  'bigImage/Lock/font.png': caption('向右滑动解锁', 21, { w: 160, h: 36 }),
  'bigImage/Lock/suo_1.png': knob('padlock', 'gold', colour.gold),
  'bigImage/Lock/suo_jiekai.png': knob('padlock-open', 'jade', colour.jadeLight),
};
