/*
 * Draws the caption and the treasure-chest banner of a page where spoils are exchanged, both with
 * fixed wording and no table behind them.
 */
import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'title.png': caption('战利品兑换', 30, { spacing: 6 }),
  'hoard.png': banner(356, 262, {
    emblem: { shape: 'open-treasure-chest', of: ['gold', 'cinnabar'] },
    colours: 'gold',
    motif: 'rays',
    setting: 'sun',
    title: '斩妖得宝',
    motto: '首领遗物，可换元宝',
  }),
};
