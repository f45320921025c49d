/*
 * Declares the pictures of the holy fire ground, with a system icon and an item icon. One painter
 * makes both states of the bowl on the same canvas size, so the cold and the burning picture can
 * replace each other without a shift.
 */
import { banner } from '../banners/banner';
import { emblem } from '../parts/emblems';
import { caption } from '../parts/makers';
import { glow } from '../parts/surfaces';
import { picture, type Pictures } from '../Picture';
import type { ItemIcons, SystemIcons } from '../PictureList';

/** A bronze bowl, cold or burning. */
const bowl = (isLit: boolean) =>
  picture(190, 210, (g, w) => {
    const [x, lip] = [w / 2, 104];
    if (isLit) glow(g, x, lip, w / 2, '#ff8a2a', 0.6);
    emblem(g, { shape: 'cauldron', of: isLit ? ['gold', 'bronze'] : ['bronze', 'oldGold'] }, x, 136, 140);
    if (!isLit) return;
    // The fire rises from within: the bowl's front hides its foot.
    g.beginPath();
    // The clip joins all above the lip with the lower half of an ellipse, which reaches y 119 in
    // the middle. The flame, 112 high around y 62, ends at 118, so its foot is cut to the curve of
    // the rim.
    g.rect(0, 0, w, lip);
    g.ellipse(x, lip, 50, 15, 0, 0, Math.PI);
    g.clip();
    emblem(g, { shape: 'flame', of: ['flame'], aura: '#ffb84a' }, x, 62, 112);
  });

export const pictures: Pictures = {
  'title.png': caption('圣火禁地', 28),
  'bigImage/FireBoss/Bg1.jpg': banner(696, 320, {
    colours: { dark: '#0e0605', main: '#38120c', light: '#8a3c1e' },
    motif: ['peaks', 'trigrams'],
  }),
  'Flame01.png': bowl(false),
  'Flame02.png': bowl(true),
};

export const systemIcons: SystemIcons = {
  holyFire: { shape: 'fire-bowl', of: ['flame', 'gold'], text: '圣火' },
};
export const itemIcons: ItemIcons = { fireSeed: { shape: 'fire-gem', of: ['flame'] } };
