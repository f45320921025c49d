/*
 * Supplies one gold, square banner with soft edges and no words.
 */
import { banner } from '../banners/banner';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'moon.png': banner(340, 340, { colours: 'gold', motif: ['rays', 'clouds'], edge: 'soft' }),
};
