/*
 * Paints the title and the wide banner of the desktop gift, and names its system icon.
 */
import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

export const pictures: Pictures = {
  'title.png': caption('桌面礼包', 28),
  'banner.png': banner(990, 230, {
    emblem: { shape: 'present', of: ['cinnabar', 'gold'] },
    beside: [
      { shape: 'crystal-cluster', of: ['jade'] },
      { shape: 'potion-ball', of: ['ruby', 'gold'] },
    ],
    colours: 'violet',
    motif: ['rays', 'clouds'],
    title: '桌面版畅玩',
    motto: '一键登录 好礼相迎',
  }),
};

/**
 * The icon carries the same words as `title.png`, but as a separate string: change both together.
 */
export const systemIcons: SystemIcons = {
  microClient: { shape: 'cloud-download', of: ['frost', 'gold'], text: '桌面礼包' },
};
