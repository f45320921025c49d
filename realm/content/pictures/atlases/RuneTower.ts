/*
 * Supplies the rune tower's wheel, crest, captions and two views of one pagoda.
 */
import { crest } from '../banners/banner';
import { medal, caption } from '../parts/makers';
import { pagoda } from '../parts/pagoda';
import type { Pictures } from '../Picture';

/**
 * Keeps both views alike apart from size and edge. The tall one passes no edge and leaves the
 * choice to pagoda, while the wide map picture asks for none.
 */
const tower = (w: number, h: number, edge?: 'none') =>
  pagoda(w, h, {
    storeys: 6,
    tiles: 'jade',
    light: '#9ff0ff',
    colours: 'frost',
    motif: ['stars', 'peaks', 'clouds'],
    edge,
  });

export const pictures: Pictures = {
  'wheel.png': medal(72, 'ship-wheel', { face: 'red', scale: 0.7 }),
  'tower.png': tower(340, 580),
  'summit.png': crest(200, { emblem: { shape: 'pagoda', of: ['gold'] }, colours: 'gold', setting: 'wings' }),
  'rankTitle.png': caption('符文塔通关排行榜', 23),
  'assets/ui/module/ToMap/name/fuwenta.png': caption('符文塔', 30, { spacing: 6 }),
  'assets/ui/module/ToMap/image/fuwenta.png': tower(521, 317, 'none'),
};
