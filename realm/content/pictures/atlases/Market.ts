/*
 * Maps the file names of the market window to its pictures: a side banner with scales, three tabs
 * of one size, a pair of arrows, the ground of a choice list and captions. The icon for the system
 * `bazaar` repeats the scales in other materials.
 */
import { banner } from '../banners/banner';
import { veil } from '../parts/cells';
import { caption, sized, tab } from '../parts/makers';
import { arrow } from '../parts/marks';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';
import { colour } from '../theme';

/**
 * Both directions share one size, so either can take the other's place.
 */
const pointer = (turn: 'up' | 'down') => sized(24, 24, (g, w, h) => arrow(g, w, h, turn), undefined, 3);

export const pictures: Pictures = {
  'side.png': banner(200, 376, {
    emblem: { shape: 'scales', of: ['gold'] },
    colours: 'ember',
    motif: ['clouds', 'palace'],
    setting: 'moon',
    title: '市集',
    motto: '互通有无',
  }),
  'btn01.png': tab(200, 62, '购 买'),
  'btn02.png': tab(200, 62, '出 售'),
  'btn03.png': tab(200, 62, '记 录'),
  'up.png': pointer('up'),
  'down.png': pointer('down'),
  'choice.png': sized(130, 44, (g, w, h) => {
    // The ink has to come first, since the veil is laid over it.
    g.fillStyle = colour.ink;
    g.fillRect(0, 0, w, h);
    veil(g, w, h);
  }),
  'fenlei.png': caption('分类', 22),
  'shangjiawupin.png': caption('上架物品', 22),
  'buyTitle.png': caption('购买物品', 28),
  'saleTitle.png': caption('出售物品', 28),
};

export const systemIcons: SystemIcons = { bazaar: { shape: 'scales', of: ['gold', 'jade'], text: '市场' } };
