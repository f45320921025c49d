/*
 * Draws a title and a jade banner with herbs and bamboo, both about healing wounds.
 */
import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'title.png': caption('疗 伤', 28),
  'head.png': banner(420, 130, {
    emblem: { shape: 'herbs-bundle', of: ['leaf', 'silk'] },
    colours: 'jade',
    motif: 'bamboo',
    title: '妙手回春',
  }),
};
