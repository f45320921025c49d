import { banner } from '../banners/banner';
import { caption, sized } from '../parts/makers';
import { sign } from '../parts/marks';
import type { Pictures } from '../Picture';
import type { ItemIcons, SystemIcons } from '../PictureList';

const bowl = (isLit: boolean) =>
  sized(160, 160, (g, w) => {
    if (isLit) sign(g, 'flame', { x: w / 2, y: 46, size: 86, material: 'flame' });
    sign(g, 'cauldron', { x: w / 2, y: 104, size: 108, material: isLit ? 'gold' : 'steel' });
  });

export const pictures: Pictures = {
  'title.png': caption('圣火禁地', 28),
  'bigImage/FireBoss/Bg1.jpg': banner(680, 290, {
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
