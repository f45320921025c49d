/*
 * Draws a written title and a vermilion winged crest around a gold and flame ouroboros, 280 pixels
 * square.
 */
import { crest } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'title.png': caption('转生令', 30),
  'token.png': crest(280, {
    emblem: { shape: 'ouroboros', of: ['gold', 'flame'] },
    colours: 'vermilion',
    setting: 'wings',
  }),
};
