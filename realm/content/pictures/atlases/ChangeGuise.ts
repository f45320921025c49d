/*
 * Draws a bamboo ground, a heading and two ribbons. The ribbon for a guise in use is wider, 68
 * against 56, because it holds three characters instead of two.
 */
import { banner } from '../banners/banner';
import { caption, sized } from '../parts/makers';
import { ribbon } from '../parts/marks';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'bigImage/ChangeGuise/bg.jpg': banner(420, 500, { colours: 'jade', motif: ['bamboo', 'clouds'] }),
  'heading.png': caption('更换外形', 28),
  'yl.png': sized(56, 24, (g, w, h) => ribbon(g, w, h, '预览', '#2a62b0')),
  'cd.png': sized(68, 24, (g, w, h) => ribbon(g, w, h, '使用中', '#1f7a4a')),
};
