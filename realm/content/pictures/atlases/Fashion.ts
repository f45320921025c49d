/*
 * Declares the stages, strips, labels and stars of the fashion pages, and derives an item icon for
 * each look in the three tables. The imported titles are renamed because an export here bears that
 * name.
 */
import { clothes, titles as titleLooks, weapons } from '../../tables/fashionLooks';
import { banner, type BannerLook } from '../banners/banner';
import { sized } from '../parts/makers';
import { ribbon, star } from '../parts/marks';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';

/**
 * Size, motif and the gold of the emblem are fixed, so the three strips differ only in colours,
 * words and shape.
 */
const strip = (colours: BannerLook['colours'], title: string, motto: string, shape: string) =>
  banner(420, 124, { colours, motif: 'brocade', title, motto, emblem: { shape, of: ['gold'] } });

export const pictures: Pictures = {
  // Stages and strips, by the kind of the page.
  'bigImage/Fashion/bg1.jpg': banner(591, 580, { colours: 'rose', motif: ['palace', 'blossoms'] }),
  'bigImage/Fashion/bg2.jpg': banner(591, 580, { colours: 'frost', motif: ['stars', 'peaks'] }),
  'bigImage/Fashion/bg3.jpg': banner(591, 580, { colours: 'gold', motif: ['rays', 'palace'] }),
  'bigImage/Fashion/strip1.jpg': strip('rose', '云想衣裳', '集得一件，便强一分', 'kimono'),
  'bigImage/Fashion/strip2.jpg': strip('frost', '宝剑赠英雄', '只换外观，不减锋芒', 'broadsword'),
  'bigImage/Fashion/strip3.jpg': strip('gold', '名扬四海', '高悬头顶，人人得见', 'laurel-crown'),
  'PropLabel01.png': sized(68, 22, (g, w, h) => ribbon(g, w, h, '穿戴中', '#1f7a4a')),
  'limited.png': sized(50, 22, (g, w, h) => ribbon(g, w, h, '限时')),
  'starRuby.png': sized(30, 30, (g, w, h) => star(g, w, h, true, 'ruby')),
  'starAmethyst.png': sized(30, 30, (g, w, h) => star(g, w, h, true, 'amethyst')),
};

/**
 * The order follows the numbers above: bg1 and strip1 belong to clothes, 2 to weapons and 3 to
 * titles.
 */
export const titles = { Fashion: ['时装', '武器', '称号'] };

/**
 * The three tables share one set of keys, so an id must be unique across all of them; for a
 * repeated id the later table would win, titles last.
 */
export const itemIcons: ItemIcons = Object.fromEntries(
  [...clothes, ...weapons, ...titleLooks].map(({ id, shape, of }) => [`fashion${id}`, { shape, of }]),
);
