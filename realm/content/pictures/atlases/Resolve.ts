import { banner } from '../banners/banner';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'bigImage/Resolve/furnace.jpg': banner(400, 580, { colours: 'ember', motif: ['trigrams', 'flames'] }),
};
