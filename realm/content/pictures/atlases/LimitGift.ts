/*
 * Supplies a wide banner, a title and a system icon for a timed offer; banner and icon show the
 * same hourglass in gold and flame.
 */
import { banner } from '../banners/banner';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

export const pictures: Pictures = {
  'bigImage/LimitGift/head.png': banner(1051, 200, {
    title: '限时抢购',
    motto: '良机稍纵即逝',
    emblem: { shape: 'hourglass', of: ['gold', 'flame'] },
    colours: 'ember',
    motif: 'storm',
  }),
};
export const titles = { LimitGift: ['限时礼包'] };
export const systemIcons: SystemIcons = {
  limitGift: { shape: 'hourglass', of: ['gold', 'flame'], text: '限时' },
};
