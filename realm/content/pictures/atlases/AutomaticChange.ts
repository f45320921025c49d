/*
 * Draws what an automatic teleport shows: a title, a portal in a frosty crest, jade digits and the
 * word for seconds.
 */
import { crest } from '../banners/banner';
import { digits } from '../parts/digits';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'title.png': caption('自动传送', 28),
  'portal.png': crest(114, {
    emblem: { shape: 'magic-portal', of: ['frost'] },
    colours: 'frost',
    setting: 'octagon',
  }),
  'digits.png': digits('0123456789', { size: 44, material: 'jade' }),
  'second.png': caption('秒', 28),
};
