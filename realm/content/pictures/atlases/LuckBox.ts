/*
 * Supplies the title, gift crest, two card faces and coin icon of a lucky box.
 */
import { banner, crest } from '../banners/banner';
import type { Emblem } from '../parts/emblems';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';

const gift: Emblem = { shape: 'present', of: ['amethyst', 'gold'] };
const clover: Emblem = { shape: 'clover', of: ['gold'] };

/**
 * Both cards are 128 by 144, so either face fits the same place. The clover marks only the second;
 * the first is plain rays on gold.
 */
export const pictures: Pictures = {
  'title.png': caption('幸运礼盒', 28),
  'gift.png': crest(200, { emblem: gift, colours: 'violet', setting: 'lotus' }),
  'card01.png': banner(128, 144, { colours: 'gold', motif: 'rays' }),
  'card02.png': banner(128, 144, { emblem: clover, colours: 'violet', motif: 'brocade', setting: 'lozenge' }),
};

export const itemIcons: ItemIcons = { luckyCoin: { shape: 'crown-coin', of: ['gold', 'jade'] } };
