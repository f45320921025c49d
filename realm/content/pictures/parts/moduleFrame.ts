// The parts of the frame that all tabbed windows share.
import type { Ctx } from '../paint/board';
import { cloud, fret, rounded, stamp } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { colour, fade } from '../theme';
import { titlePlate, windowFrame } from './frames';
import { roof } from './hall';
import { cast, glow, lacquer } from './surfaces';

/** The beam lies between the frame's gilding and the page. */
const BEAM = { inset: 19, height: 49 };

/** The ground, with a carved beam along its head. */
export function moduleGround(g: Ctx, w: number, h: number, red = 0) {
  windowFrame(g, w, h, { red, inside: () => beam(g, w) });
}

function beam(g: Ctx, w: number) {
  const { inset, height } = BEAM;
  const foot = inset + height;
  cast(g, 7, (s) => s.fillRect(inset, inset, w - inset * 2, height), 3);
  g.save();
  g.beginPath();
  g.rect(inset, inset, w - inset * 2, height);
  g.clip();
  g.translate(0, inset);
  lacquer(g, w, height, { red: 0.75, pattern: false });
  g.strokeStyle = fade(colour.gold, 0.2);
  g.lineWidth = 1.6;
  for (let x = inset; x < w; x += 26) fret(g, x, 15, 20);
  g.restore();
  raise(g, { material: 'oldGold', bevel: 1.2 }, (s) => s.fillRect(inset, foot - 1, w - inset * 2, 2.6));
}

/** The title's board under a roof of its own. */
export function moduleTitle(g: Ctx, w: number, h: number) {
  const board = { w: w - 70, h: 68 };
  g.save();
  g.translate((w - board.w) / 2, h - board.h);
  titlePlate(g, board.w, board.h);
  g.restore();
  roof(g, w / 2, 1, { w: w - 60, h: 29 });
}

/** The recess that the tabs stand in. */
export function tabRail(g: Ctx, w: number, h: number) {
  const shade = g.createLinearGradient(0, 0, w, 0);
  shade.addColorStop(0, fade(colour.ink, 0.35));
  shade.addColorStop(1, fade(colour.ink, 0.75));
  g.fillStyle = shade;
  g.fillRect(0, 0, w, h);
  g.fillStyle = fade(colour.gold, 0.1);
  stamp(g, 'bamboo', w / 2, h - 70, 150);
  cloud(g, 26, h - 168, 30);
  cloud(g, w - 20, h - 216, 22, true);
  raise(g, { material: 'oldGold', bevel: 1 }, (s) => s.fillRect(w - 2.5, 0, 2, h));
}

/** A tab; the chosen one is lit, and points at its page. */
export function moduleTab(g: Ctx, w: number, h: number, state: number) {
  const isChosen = state > 0;
  const tip = 11;
  const outline = (s: Ctx) => {
    if (!isChosen) return rounded(s, 3, 3, w - tip - 6, h - 7, 5);
    s.beginPath();
    s.moveTo(3, 3);
    s.lineTo(w - tip - 3, 3);
    s.quadraticCurveTo(w - tip, h * 0.36, w - 2, h / 2);
    s.quadraticCurveTo(w - tip, h * 0.62, w - tip - 3, h - 4);
    s.lineTo(3, h - 4);
    s.closePath();
  };
  g.save();
  outline(g);
  g.clip();
  lacquer(g, w, h, { red: isChosen ? 1 : 0, pattern: false });
  glow(
    g,
    w * 0.46,
    isChosen ? h : 0,
    w * 0.7,
    isChosen ? '#f0562c' : colour.parchmentDark,
    isChosen ? 0.9 : 0.3,
  );
  g.fillStyle = fade(colour.goldLight, isChosen ? 0.2 : 0.07);
  cloud(g, 12, h - 8, 22);
  g.restore();
  raise(g, { material: isChosen ? 'gold' : 'bronze', bevel: 1.3 }, (s) => {
    s.lineWidth = isChosen ? 2.8 : 2;
    s.lineJoin = 'round';
    outline(s);
    s.stroke();
  });
}
