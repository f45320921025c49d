import { engrave } from '../paint/lettering';
import { rounded } from '../paint/ornaments';
import { raise } from '../paint/relief';
import type { Picture } from '../Picture';
import { fade } from '../theme';
import { roundButton } from './buttons';
import { type Emblem, emblem, turbulence } from './emblems';
import { sized } from './makers';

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

export const systemIcon = (look: Emblem & { text: string }): Picture =>
  sized(80, 80, (g) => {
    g.save();
    g.translate(9, 0);
    roundButton(g, 62, 0);
    g.restore();
    emblem(g, look, 40, 30, 46);
    engrave(g, {
      text: look.text,
      x: 40,
      y: 67,
      size: look.text.length > 3 ? 17 : 20,
      face: 'serif',
      weight: 0.7,
    });
  });
