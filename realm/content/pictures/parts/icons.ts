import type { Ctx } from '../paint/board';
import { engrave } from '../paint/lettering';
import type { MaterialName } from '../paint/materials';
import { rounded } from '../paint/ornaments';
import { raise } from '../paint/relief';
import type { Picture } from '../Picture';
import { fade, mix } from '../theme';
import { roundButton } from './buttons';
import { type Emblem, emblem, turbulence } from './emblems';
import { sized } from './makers';
import { glow } from './surfaces';

/** Twice as large as cells show it, which are enlarged on most screens. */
export const itemIcon = (look: Emblem): Picture =>
  sized(120, 120, (g, w, h) => emblem(g, look, w / 2, h / 2, 102));

/** Skills are discs, which fit round and square places alike; buffs are squares. */
export const spellIcon = (look: Emblem & { tint: string }, seed: number, round: boolean): Picture =>
  sized(72, 72, (g, w, h) => {
    g.save();
    rounded(g, 1, 1, w - 2, h - 2, round ? w / 2 : 6);
    g.clip();
    turbulence(g, w, h, look.tint, seed);
    emblem(g, { ...look, aura: look.aura ?? look.tint }, w / 2, h / 2, round ? 50 : 54);
    g.restore();
    g.strokeStyle = fade('#0a0504', 0.8);
    g.lineWidth = 2;
    rounded(g, 1, 1, w - 2, h - 2, round ? w / 2 : 6);
    g.stroke();
  });

export const monsterHead = (look: Emblem & { tint: string }, seed: number): Picture =>
  sized(90, 90, (g, w, h) => {
    g.save();
    rounded(g, 2, 2, w - 4, h - 4, w / 2);
    g.clip();
    turbulence(g, w, h, look.tint, seed);
    emblem(g, look, w / 2, h / 2, 66);
    g.restore();
    raise(g, { material: 'oldGold', bevel: 1.6, shadow: 1.4 }, (s) => {
      s.lineWidth = 4;
      s.beginPath();
      s.arc(w / 2, h / 2, w / 2 - 4, 0, Math.PI * 2);
      s.stroke();
    });
  });

/** The enamel behind an emblem, by what that is mostly made of: a colour that sets it off. */
const enamels: Partial<Record<MaterialName, string>> = {
  gold: '#c22f22',
  steel: '#2a63b8',
  silk: '#15806a',
  paper: '#1d7486',
  bone: '#7a2fa0',
  cinnabar: '#2a4f9c',
  jade: '#a8541a',
  frost: '#3a3fae',
  flame: '#6a1f7a',
  amethyst: '#1f5f9c',
};

/** A round button's face with an emblem on enamel; its top left corner is at x, 0. */
export function enamelled(g: Ctx, look: Emblem, x: number, size: number, state = 0) {
  const middle = size / 2;
  g.save();
  g.translate(x, 0);
  roundButton(g, size, state, { ring: 'gold' });
  g.save();
  g.beginPath();
  g.arc(middle, middle, size * 0.41, 0, Math.PI * 2);
  g.clip();
  const enamel = enamels[look.of[0]] ?? '#1f7a58';
  glow(g, middle, size * 0.6, size * 0.8, enamel, state === 2 ? 0.6 : 1);
  glow(g, middle, size * 0.72, size * 0.45, mix(enamel, '#ffffff', state === 1 ? 0.6 : 0.35), 0.7);
  g.restore();
  g.restore();
  emblem(g, look, x + middle, middle - 1, size * 0.72);
}

/** A button's word on a breath of shade, so that it reads over any ground. */
export function buttonWord(g: Ctx, text: string, x: number, y: number, size: number) {
  g.save();
  g.translate(x, y);
  g.scale(Math.min(text.length * size * 0.78, x) / (size * 0.7), 1);
  for (let pass = 0; pass < 2; pass++) glow(g, 0, 0, size * 0.7, '#0a0504');
  g.restore();
  engrave(g, { text, x, y, size });
}

/** 80 square on the stage; the popup of its opening shows it larger. */
export const systemIcon = (look: Emblem & { text: string }): Picture => ({
  ...sized(80, 80, (g) => {
    enamelled(g, look, 9, 62);
    // Four letters keep a gap to the neighbour's.
    buttonWord(g, look.text, 40, 66, Math.min(72 / look.text.length, 20));
  }),
  density: 2,
});
