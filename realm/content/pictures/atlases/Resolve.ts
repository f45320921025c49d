/*
 * Paints a single tall furnace banner in an inline palette of dark browns.
 */
import { banner } from '../banners/banner';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'bigImage/Resolve/furnace.jpg': banner(400, 580, {
    colours: { dark: '#140806', main: '#4a1c0e', light: '#8a4018' },
    motif: ['trigrams', 'flames'],
  }),
};
