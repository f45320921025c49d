/*
 * Draws a dark ground with rays, and captions for personal, rare and abyss bosses to go with it.
 */
import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'bg.png': banner(200, 256, {
    colours: { dark: '#0e0706', main: '#2e130e', light: '#7a3a20' },
    motif: 'rays',
  }),
  'grbs.png': caption('个人首领', 26),
  'sjbs.png': caption('稀有首领', 26),
  'sybs.png': caption('深渊首领', 26),
};
