/*
 * Defines three privilege cards as banners of one size, told apart by title, emblem, colours and
 * motif, with two captions for the titles. A separate table describes the system icon by shape,
 * materials and text.
 */
import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

export const pictures: Pictures = {
  'card1.png': banner(300, 170, {
    title: '青铜特权',
    emblem: { shape: 'spiked-shield', of: ['bronze', 'jade'] },
    colours: 'moss',
    motif: 'bamboo',
  }),
  'card2.png': banner(300, 170, {
    title: '白银特权',
    emblem: { shape: 'winged-shield', of: ['silver', 'sapphire'] },
    colours: 'frost',
    motif: 'clouds',
  }),
  'card3.png': banner(300, 170, {
    title: '王者特权',
    emblem: { shape: 'dragon-shield', of: ['gold', 'ruby'] },
    colours: 'gold',
    motif: 'rays',
  }),
  'title.png': caption('尊享特权', 28),
  'expiredTitle.png': caption('特权到期', 28),
};

export const systemIcons: SystemIcons = {
  privilege: { shape: 'winged-shield', of: ['gold', 'ruby'], text: '特权' },
};
