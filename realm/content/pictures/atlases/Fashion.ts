import { clothes, titles as titleLooks, weapons } from '../../tables/fashionLooks';
import { banner } from '../banners/banner';
import { sized } from '../parts/makers';
import { ribbon, star } from '../parts/marks';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';

export const pictures: Pictures = {
  'bigImage/Fashion/bg.jpg': banner(591, 580, { colours: 'rose', motif: ['palace', 'blossoms'] }),
  'PropLabel01.png': sized(64, 20, (g, w, h) => ribbon(g, w, h, '穿戴中', '#1f7a4a')),
  'limited.png': sized(46, 20, (g, w, h) => ribbon(g, w, h, '限时')),
  'starRuby.png': sized(30, 30, (g, w, h) => star(g, w, h, true, 'ruby')),
  'starAmethyst.png': sized(30, 30, (g, w, h) => star(g, w, h, true, 'amethyst')),
};

export const titles = { Fashion: ['时装', '武器', '称号'] };

export const itemIcons: ItemIcons = Object.fromEntries(
  [...clothes, ...weapons, ...titleLooks].map(({ id, shape, of }) => [`fashion${id}`, { shape, of }]),
);
