/*
 * Paints the wide head for the rewards of time spent offline: an hourglass under a night sky.
 */
import { banner } from '../banners/banner';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'bigImage/OfflineRevenue/head.jpg': banner(1051, 260, {
    title: '闭关静修',
    motto: '身在江湖外，修行不曾歇',
    emblem: { shape: 'hourglass', of: ['gold', 'frost'] },
    setting: 'moon',
    colours: 'night',
    motif: ['stars', 'bamboo'],
  }),
};
