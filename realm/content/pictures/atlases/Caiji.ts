/*
 * Draws a single small crest, a golden yin-yang on jade, as a spinner.
 */
import { crest } from '../banners/banner';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'spinner.png': crest(48, {
    emblem: { shape: 'yin-yang', of: ['gold'] },
    colours: 'jade',
    setting: 'octagon',
  }),
};
