/*
 * Declares the two welfare banners, one for daily and one for weekly gifts, alike in size. Of the
 * four page titles, the first two are the pages these banners match.
 */
import { banner } from '../banners/banner';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'bigImage/Fuli/day.jpg': banner(1051, 230, {
    title: '日日有礼',
    motto: '每日登录，好礼相迎',
    emblem: { shape: 'present', of: ['cinnabar', 'gold'] },
    colours: 'rose',
    motif: 'blossoms',
  }),
  'bigImage/Fuli/week.jpg': banner(1051, 230, {
    title: '七日一会',
    motto: '每周珍品，限量特惠',
    emblem: { shape: 'open-treasure-chest', of: ['wood', 'gold'] },
    colours: 'jade',
    motif: ['waves', 'clouds'],
  }),
};

export const titles = { Fuli: ['每日礼包', '每周礼包', '祈福', '离线收益'] };
