/*
 * Draws the sword pictures from the tables of swords and sword souls. Souls become small round
 * discs numbered from one, and swords become large emblems with their tint as aura. The lock uses
 * the same disc, and the selection ring is measured from it, so the three fit together.
 */
import { swords, swordSouls } from '../../tables/treasureLooks';
import { banner, crest } from '../banners/banner';
import { roundButton } from '../parts/buttons';
import { type Emblem, emblem } from '../parts/emblems';
import { sized } from '../parts/makers';
import { glow } from '../parts/surfaces';
import type { Pictures } from '../Picture';
import type { ItemIcons, SystemIcons } from '../PictureList';

/**
 * Also sets the radius of the selection ring, so both change together.
 */
const DISC = 84;

const disc = (look: Emblem, size: number, tint?: string) =>
  sized(DISC, DISC, (g, w, h) => {
    roundButton(g, w, 0, { face: 'dark' });
    // Without a tint, as for the lock, the disc stays dark. The glow lies between button and
    // emblem.
    if (tint) glow(g, w / 2, h / 2, w * 0.44, tint, 1);
    emblem(g, look, w / 2, h / 2, size);
  });

export const pictures: Pictures = {
  'bigImage/Sword/bg.jpg': banner(591, 580, { colours: 'frost', motif: ['trigrams', 'peaks'] }),
  'bigImage/Sword/unworn.png': crest(320, {
    emblem: { shape: 'sword-in-stone', of: ['steel', 'frost'] },
    colours: 'frost',
    setting: 'none',
  }),
  'lock.png': disc({ shape: 'padlock', of: ['steel'] }, 38),
  'select.png': sized(124, 124, (g, w, h) => {
    Object.assign(g, { strokeStyle: '#ffe9a8', shadowColor: '#ffb63a', shadowBlur: 22, lineWidth: 4 });
    g.beginPath();
    g.arc(w / 2, h / 2, DISC / 2 + 3, 0, Math.PI * 2);
    g.stroke();
    // Stroking the same path again lays a second shadow on the first and strengthens the glow.
    g.stroke();
  }),
  ...Object.fromEntries([
    ...swordSouls.map((soul, i) => [`pos_${i + 1}.png`, disc(soul, 50, soul.tint)]),
    ...swords.map((sword, i) => [
      `assets/ui/module/Sword/sword${i + 1}.png`,
      sized(300, 300, (g, w, h) => emblem(g, { ...sword, aura: sword.tint }, w / 2, h / 2, 250)),
    ]),
  ]),
};

export const systemIcons: SystemIcons = {
  divineSword: { shape: 'winged-sword', of: ['frost', 'gold'], text: '神剑' },
  swordResolve: { shape: 'shattered-sword', of: ['steel', 'flame'], text: '神剑分解' },
};

/**
 * Only shape and materials are taken over, so these icons carry no tint or aura.
 */
export const itemIcons: ItemIcons = {
  ...Object.fromEntries(swords.map(({ shape, of }, i) => [`sword${i + 1}`, { shape, of }])),
  swordSoulStone: { shape: 'crystal-shine', of: ['frost', 'silver'] },
  swordHeart: { shape: 'sword-in-stone', of: ['ruby', 'gold'] },
  swordCase: { shape: 'sword-altar', of: ['gold', 'cinnabar'] },
};
