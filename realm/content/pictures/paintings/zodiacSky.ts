/*
 * Paints the wheel picture in layers: a starry banner, a dark glow, a broad band edged with gold
 * rings, the twelve names and an emblem at the hub. Size, centre and radius all come from the
 * shared `wheel`, so the art follows that layout.
 */
import { placeOnWheel, wheel } from '../../../../src/modules/equipment/zodiac/wheel';
import { banner } from '../banners/banner';
import type { Ctx } from '../paint/board';
import { engrave } from '../paint/lettering';
import { raise } from '../paint/relief';
import { emblem } from '../parts/emblems';
import { glow } from '../parts/surfaces';
import { picture } from '../Picture';
import { colour, fade } from '../theme';

/**
 * The order matters: a character's index is the place on the wheel it is engraved for.
 */
const BRANCHES = '子丑寅卯辰巳午未申酉戌亥';
/** Of the wheel's radius: where the names of the branches stand. */
const NAMES = 0.665;

/**
 * The stroke straddles the radius, so a width of 100 covers 50 to either side, which is where the
 * gold edges are set. The caller chooses the colour.
 */
function ring(g: Ctx, radius: number, width: number) {
  g.lineWidth = width;
  g.beginPath();
  g.arc(wheel.x, wheel.y, radius, 0, Math.PI * 2);
  g.stroke();
}

/** The night sky with the wheel that holds the twelve signs. */
export const zodiacSky = picture(wheel.width, wheel.height, (g, w, h) => {
  banner(w, h, { colours: 'violet', motif: 'stars' }).paint(g, w, h, 0);
  glow(g, wheel.x, wheel.y, 260, colour.night, 0.85);
  g.strokeStyle = fade(colour.night, 0.7);
  ring(g, wheel.radius, 100);
  raise(g, { material: 'gold', bevel: 1.4, shadow: 2 }, (s) => {
    ring(s, wheel.radius + 50, 4);
    ring(s, wheel.radius, 1.2);
    ring(s, wheel.radius - 50, 2.5);
    ring(s, wheel.radius - 86, 1.5);
  });
  [...BRANCHES].forEach((text, i) => {
    const { x, y } = placeOnWheel(i);
    // Pulls each place towards the hub along its own spoke: an offset of 200 becomes 133.
    engrave(g, { text, x: wheel.x + (x - wheel.x) * NAMES, y: wheel.y + (y - wheel.y) * NAMES, size: 24 });
  });
  emblem(g, { shape: 'yin-yang', of: ['gold'], aura: '#ffd45e' }, wheel.x, wheel.y, 124);
});
