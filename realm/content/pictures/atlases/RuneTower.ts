import { crest } from '../banners/banner';
import { medal, caption } from '../parts/makers';
import { pagoda } from '../parts/pagoda';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'wheel.png': medal(72, 'ship-wheel', { face: 'red', scale: 0.7 }),
  'tower.png': pagoda(340, 580, {
    storeys: 6,
    tiles: 'jade',
    light: '#9ff0ff',
    colours: 'frost',
    motif: ['stars', 'peaks', 'clouds'],
  }),
  'summit.png': crest(200, { emblem: { shape: 'pagoda', of: ['gold'] }, colours: 'gold', setting: 'wings' }),
  'rankTitle.png': caption('符文塔通关排行榜', 23),
};
