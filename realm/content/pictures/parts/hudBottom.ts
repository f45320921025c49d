// The lower half of the main screen: the skills' pad, the chat's ground, the rail of experience.
import type { Ctx } from '../paint/board';
import { cloud, notched, rounded, stamp } from '../paint/ornaments';
import { raise } from '../paint/relief';
import type { Picture } from '../Picture';
import { colour, fade } from '../theme';
import { roundButton } from './buttons';
import type { Emblem } from './emblems';
import { skillSlot } from './hud';
import { buttonWord, enamelled } from './icons';
import { sized } from './makers';
import { LEAST_LETTERS } from './marks';
import { glow, lacquer } from './surfaces';

function circle(g: Ctx, x: number, y: number, radius: number, width: number) {
  g.lineWidth = width;
  g.beginPath();
  g.arc(x, y, radius, 0, Math.PI * 2);
  g.stroke();
}

/** Lacquer that lets a little of the map through, within a gilded rim. */
function smoked(g: Ctx, w: number, h: number, alpha: number, outline: (s: Ctx) => void) {
  g.save();
  outline(g);
  g.clip();
  lacquer(g, w, h, {});
  g.globalCompositeOperation = 'destination-in';
  g.fillStyle = fade('#000000', alpha);
  g.fillRect(0, 0, w, h);
  g.restore();
  raise(g, { material: 'oldGold', bevel: 1, shadow: 1 }, (s) => {
    s.lineWidth = 1.8;
    outline(s);
    s.stroke();
  });
}

/** Lower than its slots, which stand out of it like stones of a belt. */
export function skillPad(g: Ctx, w: number, h: number) {
  const inset = 15;
  smoked(g, w, h, 0.86, (s) => rounded(s, 3, inset, w - 6, h - 2 * inset, h / 2 - inset));
}

/** Lies over a skill's icon: a gloss, and a ring with four jade studs. */
export function skillRing(g: Ctx, w: number, h: number) {
  const [x, y, r] = [w / 2, h / 2, w / 2 - 5];
  const gloss = g.createLinearGradient(0, y - r, 0, y);
  gloss.addColorStop(0, fade('#ffffff', 0.3));
  gloss.addColorStop(1, fade('#ffffff', 0));
  g.fillStyle = gloss;
  g.beginPath();
  g.ellipse(x, y - r * 0.46, r * 0.68, r * 0.44, 0, 0, Math.PI * 2);
  g.fill();
  raise(g, { material: 'gold', bevel: 2, shadow: 1.6 }, (s) => circle(s, x, y, r, 5));
  const studs = (size: number) => (s: Ctx) => {
    s.translate(x, y);
    s.rotate(Math.PI / 4);
    for (let i = 0; i < 4; i++) {
      s.rotate(Math.PI / 2);
      s.beginPath();
      s.arc(0, -r, size, 0, Math.PI * 2);
      s.fill();
    }
  };
  raise(g, { material: 'gold', bevel: 1.4, shadow: 1 }, studs(4.6));
  raise(g, { material: 'jade', bevel: 1.4, shadow: 0 }, studs(2.8));
}

export function emptySlot(g: Ctx, w: number, h: number) {
  const inset = 5;
  g.save();
  g.translate(inset, inset);
  skillSlot(g, w - 2 * inset, h - 2 * inset);
  g.restore();
  g.globalAlpha = 0.6;
  raise(g, { material: 'oldGold', bevel: 1.2, shadow: 1 }, (s) => {
    s.fillRect(w / 2 - 12, h / 2 - 2, 24, 4);
    s.fillRect(w / 2 - 2, h / 2 - 12, 4, 24);
  });
  g.globalAlpha = 1;
}

/** The edge of a cool-down's shade. */
export function skillHand(g: Ctx, w: number, h: number) {
  const light = g.createLinearGradient(0, 0, w, 0);
  light.addColorStop(0, fade('#ffb03a', 0));
  light.addColorStop(0.5, '#fff1c4');
  light.addColorStop(1, fade('#ffb03a', 0));
  g.fillStyle = light;
  g.fillRect(0, 0, w, h);
}

/** A skill is ready again. */
export function skillFlash(g: Ctx, w: number, h: number) {
  glow(g, w / 2, h / 2, w / 2, '#fff1c4', 0.9);
  g.strokeStyle = '#fff6d8';
  circle(g, w / 2, h / 2, w / 2 - 5, 5);
}

export const pageArrow = (direction: 1 | -1) => (g: Ctx, w: number, h: number) =>
  raise(g, { material: 'gold', bevel: 1.2, tone: 0.2, shadow: 1.2 }, (s) => {
    s.translate(w / 2 - direction, h / 2);
    s.scale(direction, 1);
    s.lineWidth = 4;
    s.beginPath();
    s.moveTo(-4, -10);
    s.lineTo(5, 0);
    s.lineTo(-4, 10);
    s.stroke();
  });

/** The switch of the bottom bar: plain lacquer, so that it is not taken for a system. */
export const barSwitch = (shape: string, word: string): Picture =>
  sized(80, 80, (g) => {
    g.save();
    g.translate(9, 0);
    roundButton(g, 62, 0, { face: 'dark', ring: 'gold' });
    g.restore();
    raise(g, { material: 'gold', bevel: 1.3, tone: 0.2, shadow: 1.2 }, (s) => stamp(s, shape, 40, 30, 36));
    buttonWord(g, word, 40, 66, 20);
  });

/** A small plus or minus, level with the faces of the icons. Its word says what a press does. */
export const foldButton = (isPlus: boolean): Picture =>
  sized(80, 80, (g) => {
    g.save();
    g.translate(19, 9);
    roundButton(g, 42, 0, { face: 'red' });
    g.restore();
    raise(g, { material: 'gold', bevel: 1.2, tone: 0.2, shadow: 1.2 }, (s) => {
      s.fillRect(30, 28, 20, 4);
      if (isPlus) s.fillRect(38, 20, 4, 20);
    });
    buttonWord(g, isPlus ? '更多' : '收起', 40, 62, 18);
  });

export function chatGround(g: Ctx, w: number, h: number) {
  smoked(g, w, h, 0.68, (s) => notched(s, 2, 2, w - 4, h - 4, 7));
  raise(g, { material: 'oldGold', bevel: 1, shadow: 1 }, (s) => cloud(s, w - 18, h - 5, 14, true));
}

/** Along the foot of the screen. */
export function experienceRail(g: Ctx, w: number, h: number) {
  const wood = g.createLinearGradient(0, 0, 0, h);
  wood.addColorStop(0, '#2c1a12');
  wood.addColorStop(1, colour.ink);
  g.fillStyle = wood;
  g.fillRect(0, 0, w, h);
  g.fillStyle = fade(colour.gold, 0.8);
  g.fillRect(0, 0, w, 1);
}

/** A notice button's picture; its file is "assets/ui/module/noticeButton/‹name›_mobile.png". */
export const noticeIcon = (look: Emblem, word: string): Picture => ({
  ...sized(60, 60, (g) => {
    enamelled(g, look, 6, 48);
    buttonWord(g, word, 30, 49, LEAST_LETTERS);
  }),
  density: 2,
});

/** Round the head of somebody who has hit the player. */
export function foeRing(g: Ctx, w: number, h: number) {
  g.save();
  g.strokeStyle = '#ff3a22';
  g.shadowColor = '#ff2a12';
  g.shadowBlur = 8;
  circle(g, w / 2, h / 2, w / 2 - 7, 4);
  g.restore();
  raise(g, { material: 'ruby', bevel: 1.6, shadow: 1 }, (s) => circle(s, w / 2, h / 2, w / 2 - 7, 4));
}
