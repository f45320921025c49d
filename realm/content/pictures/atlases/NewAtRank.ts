/*
 * Paints the title and head of the ranking contest and gives it a system icon.
 */
import { banner } from '../banners/banner';
import type { Emblem } from '../parts/emblems';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

/**
 * Shared by the head and the icon, so a change here alters both.
 */
const laurels: Emblem = { shape: 'laurels-trophy', of: ['gold'] };

export const pictures: Pictures = {
  'title.png': caption('冲榜竞技', 26),
  'bigImage/NewAtRank/head.png': banner(820, 120, {
    emblem: laurels,
    colours: 'gold',
    motif: 'rays',
    title: '群雄争榜',
  }),
};

export const systemIcons: SystemIcons = { atRank: { ...laurels, text: '冲榜' } };
