/*
 * Supplies the pictures shown when a suit is activated: a spaced caption, a winged crest with
 * golden armour, and a soft-edged banner in a palette of its own.
 */
import { banner, crest } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'title.png': caption('套装激活', 56, { spacing: 8 }),
  'suit.png': crest(230, {
    emblem: { shape: 'lamellar', of: ['gold', 'ruby'] },
    colours: 'gold',
    setting: 'wings',
  }),
  'bigImage/SuitActivateTip/bg.png': banner(842, 370, {
    colours: { dark: '#140806', main: '#4a1a10', light: '#b8702c' },
    motif: ['rays', 'clouds'],
    edge: 'soft',
  }),
};
