/*
 * Draws the captions and stage ground of a battle pass page, among them one caption each for the
 * free and the paid rewards, and gives the system icon.
 */
import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

export const pictures: Pictures = {
  'title.png': caption('江湖战令', 28),
  'unlock.png': caption('进阶战令', 28),
  'bigImage/EarnDiamond/stage.png': banner(270, 546, { colours: 'night', motif: ['rays', 'war'] }),
  'assets/ui/module/zhanling/free.png': caption('幸运宝礼', 36),
  'assets/ui/module/zhanling/paid.png': caption('星辰宝匣', 36),
};
export const systemIcons: SystemIcons = {
  battlePass: { shape: 'vertical-banner', of: ['cinnabar', 'gold'], text: '战令' },
};
