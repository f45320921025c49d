/*
 * Draws the ranking caption, banner, next-floor notice and closing verdict of a cross-server tower
 * event, and gives its system icon.
 */
import { banner } from '../banners/banner';
import type { Emblem } from '../parts/emblems';
import { caption } from '../parts/makers';
import { verdict } from '../parts/verdict';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

/**
 * Shared by the wide banner, the closing verdict and the system icon, which adds its own text, so
 * a change here shows in all three.
 */
const tower: Emblem = { shape: 'pagoda', of: ['gold', 'frost'] };

export const pictures: Pictures = {
  'rankTitle.png': caption('至尊塔排行', 26),
  'bigImage/CrossHall/tower.png': banner(1051, 320, {
    emblem: tower,
    colours: 'night',
    motif: ['stars', 'clouds'],
    title: '九天至尊塔',
    motto: '群雄跨服 问鼎九天',
  }),
  'bigImage/CrossHall/next.png': caption('即将进入下一层', 40, { w: 420, h: 90 }),
  'bigImage/CrossHall/over.png': verdict('活动结束', { emblem: tower, colours: 'night', setting: 'wings' }),
};

export const systemIcons: SystemIcons = { crossHall: { ...tower, text: '跨服' } };
