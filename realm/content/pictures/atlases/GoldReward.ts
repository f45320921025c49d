/*
 * Supplies a side banner, a page title and a system icon with the same words; banner and icon show
 * the same scroll in different trims.
 */
import { banner } from '../banners/banner';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

export const pictures: Pictures = {
  'bigImage/GoldReward/side.jpg': banner(264, 580, {
    title: '首领悬赏',
    emblem: { shape: 'scroll-unfurled', of: ['paper', 'cinnabar'] },
    colours: 'ember',
    motif: 'war',
  }),
};

export const titles = { GoldReward: ['首领悬赏'] };
export const systemIcons: SystemIcons = {
  goldReward: { shape: 'scroll-unfurled', of: ['paper', 'gold'], text: '首领悬赏' },
};
