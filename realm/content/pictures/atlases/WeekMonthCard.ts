/*
 * Supplies the banners of the week and month cards at one size, 300 by 170, told apart by colour,
 * motif and emblem.
 */
import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

export const pictures: Pictures = {
  'week.png': banner(300, 170, {
    title: '七日周卡',
    emblem: { shape: 'knapsack', of: ['leather', 'jade'] },
    colours: 'jade',
    motif: 'waves',
  }),
  'month.png': banner(300, 170, {
    title: '至尊月卡',
    emblem: { shape: 'moon', of: ['gold', 'amethyst'] },
    colours: 'violet',
    motif: 'stars',
  }),
  'title.png': caption('周卡月卡', 28),
};

/**
 * Only the week card has an icon here, and its emblem differs from the banner's.
 */
export const systemIcons: SystemIcons = {
  weekCard: { shape: 'calendar', of: ['jade', 'gold'], text: '周卡' },
};
