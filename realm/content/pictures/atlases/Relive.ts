/*
 * Gathers the revival pictures: a dark clouded ground in its own three-tone palette, a crest with
 * a shattered sword, a countdown caption and the digits for the seconds.
 */
import { banner, crest } from '../banners/banner';
import { digits } from '../parts/digits';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'bigImage/Relive/ground.png': banner(600, 470, {
    colours: { dark: '#0b0809', main: '#2a1618', light: '#6a3a34' },
    motif: 'clouds',
  }),
  'head.png': crest(180, {
    emblem: { shape: 'shattered-sword', of: ['steel', 'cinnabar'] },
    colours: 'vermilion',
    setting: 'moon',
  }),
  'fhdjs.png': caption('复活倒计时', 28),
  'seconds.png': digits('0123456789', { size: 52 }),
};
