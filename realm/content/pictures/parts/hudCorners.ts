// The two upper corners of the main screen: the hero's plate and the map's.
import type { Ctx } from '../paint/board';
import { engrave } from '../paint/lettering';
import { cloud, notched, pointed, rounded } from '../paint/ornaments';
import { raise } from '../paint/relief';
import type { Picture } from '../Picture';
import { colour, fade } from '../theme';
import { plateButton, roundButton } from './buttons';
import type { Emblem } from './emblems';
import { buttonWord, enamelled } from './icons';
import { sized } from './makers';
import { LEAST_LETTERS } from './marks';
import { cast, glow, lacquer } from './surfaces';

/** Lacquer within an outline, with a gilded rim. */
function lacquered(g: Ctx, w: number, h: number, outline: (s: Ctx) => void, red = 0) {
  cast(g, 2.5, (s) => {
    outline(s);
    s.fill();
  });
  g.save();
  outline(g);
  g.clip();
  lacquer(g, w, h, { red });
  g.restore();
  raise(g, { material: 'oldGold', bevel: 1.1, shadow: 0.8 }, (s) => {
    s.lineWidth = 2;
    outline(s);
    s.stroke();
  });
}

/** Two bands that come out from behind the portrait: a red one for the power, a dark one for the purse. */
export function heroPlate(g: Ctx, w: number, h: number) {
  const fold = 38;
  lacquered(g, w, h, (s) => pointed(s, -20, fold - 1, w - 2, h - fold - 4, 10));
  const banner = (s: Ctx) => {
    s.beginPath();
    s.moveTo(0, 3);
    s.lineTo(w - 4, 3);
    s.quadraticCurveTo(w - 16, 12, w - 18, fold / 2 + 2);
    s.quadraticCurveTo(w - 20, fold - 4, w - 34, fold);
    s.lineTo(0, fold);
    s.closePath();
  };
  lacquered(g, w, h, banner, 1);
  g.save();
  banner(g);
  g.clip();
  g.scale(3, 1);
  glow(g, 30, fold, 44, colour.vermilionLight, 0.45);
  g.restore();
  raise(g, { material: 'gold', bevel: 1.2, shadow: 1.2 }, (s) => cloud(s, w - 24, 16, 17, true));
}

export function nameplate(g: Ctx, w: number, h: number) {
  lacquered(g, w, h, (s) => pointed(s, 3, 2, w - 6, h - 5, 8));
}

export function mapPlate(g: Ctx, w: number, h: number) {
  lacquered(g, w, h, (s) => notched(s, 3, 2, w - 6, h - 6, 7));
  const rule = g.createLinearGradient(48, 0, w - 8, 0);
  rule.addColorStop(0, fade(colour.gold, 0));
  rule.addColorStop(0.5, fade(colour.gold, 0.7));
  rule.addColorStop(1, fade(colour.gold, 0));
  g.fillStyle = rule;
  g.fillRect(48, 29, w - 56, 0.8);
}

/** Behind the count-down of a button. */
export function timeBand(g: Ctx, w: number, h: number) {
  rounded(g, 0.5, 0.5, w - 1, h - 1, h / 2);
  g.fillStyle = fade(colour.ink, 0.84);
  g.fill();
  g.strokeStyle = fade(colour.gold, 0.7);
  g.lineWidth = 0.8;
  g.stroke();
}

/** A small plus in the middle of a place that a thumb can hit. */
export function topUp(g: Ctx, w: number, h: number, state: number) {
  const size = 28;
  g.save();
  g.translate((w - size) / 2, (h - size) / 2);
  roundButton(g, size, state, { face: 'green' });
  g.restore();
  raise(g, { material: 'gold', bevel: 1, tone: 0.3, shadow: 1 }, (s) => {
    s.fillRect(w / 2 - 7, h / 2 - 1.8, 14, 3.6);
    s.fillRect(w / 2 - 1.8, h / 2 - 7, 3.6, 14);
  });
}

export function nobleTag(g: Ctx, w: number, h: number) {
  g.save();
  g.translate(2, 6);
  plateButton(g, w - 4, 30, 0, 'dark');
  g.restore();
  engrave(g, { text: '贵宾', x: w / 2, y: h / 2 - 1.5, size: LEAST_LETTERS });
}

/** A system's button at two thirds of the size. */
export const smallButton = (look: Emblem, text: string, states = 3): Picture =>
  sized(
    54,
    54,
    (g, w, _h, state) => {
      enamelled(g, look, 5, 44, state);
      buttonWord(g, text, w / 2, 43, LEAST_LETTERS);
    },
    undefined,
    states,
  );
