/*
 * Declares one picture, the head banner of the forbidden ground, with its title and motto lettered
 * in.
 */
import { banner } from '../banners/banner';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'bigImage/FenghaoEnter/head.png': banner(540, 130, {
    emblem: { shape: 'temple-gate', of: ['gold', 'cinnabar'] },
    colours: 'violet',
    motif: ['palace', 'storm'],
    title: '爵位禁地',
    motto: '爵高一等 路深一重',
  }),
};
