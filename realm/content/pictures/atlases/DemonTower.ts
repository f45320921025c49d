/*
 * Draws one nine-storey tower at two sizes, with a caption for the page and another for the map,
 * and gives the system icon and the token's icon.
 */
import { caption } from '../parts/makers';
import { pagoda } from '../parts/pagoda';
import type { Pictures } from '../Picture';
import type { ItemIcons, SystemIcons } from '../PictureList';

/**
 * Holds what both sizes share. Only the map picture passes 'none'; without it, edge reaches pagoda
 * as undefined.
 */
const tower = (w: number, h: number, edge?: 'none') =>
  pagoda(w, h, {
    storeys: 9,
    tiles: 'amethyst',
    light: '#ff9a4a',
    colours: 'violet',
    motif: ['storm', 'peaks'],
    edge,
  });

export const pictures: Pictures = {
  'title.png': caption('九层妖塔', 28),
  'side.png': tower(210, 396),
  'assets/ui/module/ToMap/name/yaota.png': caption('九层妖塔', 30, { spacing: 6 }),
  'assets/ui/module/ToMap/image/yaota.png': tower(521, 317, 'none'),
};

export const systemIcons: SystemIcons = {
  demonTower: { shape: 'pagoda', of: ['amethyst', 'gold'], text: '九层妖塔' },
};
export const itemIcons: ItemIcons = { demonToken: { shape: 'wax-tablet', of: ['amethyst', 'gold'] } };
