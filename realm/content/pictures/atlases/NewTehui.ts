/*
 * Paints two banners of one size, for spending and for charging, and gives the special offers a
 * price tag as their icon.
 */
import { banner } from '../banners/banner';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

export const pictures: Pictures = {
  'bigImage/NewTehui/consume.png': banner(1051, 150, {
    title: '一掷千金',
    motto: '消费达标，好礼相赠',
    emblem: { shape: 'two-coins', of: ['gold'] },
    colours: 'violet',
    motif: 'brocade',
  }),
  'bigImage/NewTehui/charge.png': banner(1051, 150, {
    title: '聚沙成塔',
    motto: '累计充值，层层有礼',
    emblem: { shape: 'coins', of: ['gold'] },
    colours: 'gold',
    motif: 'palace',
  }),
};

/**
 * The key names the system; the look and the word under it are independent of the banners.
 */
export const systemIcons: SystemIcons = {
  specials: { shape: 'price-tag', of: ['ruby', 'gold'], text: '特惠' },
};
