/*
 * Supplies a caption and a violet banner on which a lotus emblem stands before wings.
 */
import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'title.png': caption('神女赐福', 28),
  'head.png': banner(500, 164, {
    emblem: { shape: 'lotus', of: ['bone', 'gold'] },
    setting: 'wings',
    colours: 'violet',
    motif: ['rays', 'blossoms'],
  }),
};
