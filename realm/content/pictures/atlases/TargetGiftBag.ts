/*
 * Supplies a caption and a banner for the gift, and a system icon with the same ruby and gold
 * present as the banner's emblem. The emblem is written out in both places.
 */
import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

export const pictures: Pictures = {
  'title.png': caption('目标礼包', 28),
  'bigImage/TargetGiftBag/head.png': banner(614, 180, {
    title: '更上层楼',
    motto: '突破之礼，过时不候',
    emblem: { shape: 'present', of: ['ruby', 'gold'] },
    colours: 'frost',
    motif: 'peaks',
  }),
};
export const systemIcons: SystemIcons = {
  targetGift: { shape: 'present', of: ['ruby', 'gold'], text: '礼包' },
};
