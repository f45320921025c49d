/*
 * Draws the picture shown while no letter is open, and three small signs for unread, read and
 * parcel.
 */
import { banner } from '../banners/banner';
import { type Emblem, emblem } from '../parts/emblems';
import { sized } from '../parts/makers';
import type { Pictures } from '../Picture';

/**
 * The emblem is centred at 28, 28 in a square of 56, and its size of 48 leaves a narrow margin.
 */
const sign = (what: Emblem) => sized(56, 56, (g, w, h) => emblem(g, what, w / 2, h / 2, 48));

export const pictures: Pictures = {
  'idle.png': banner(615, 516, {
    emblem: { shape: 'dove', of: ['frost', 'gold'] },
    colours: 'frost',
    motif: ['clouds', 'peaks'],
    title: '云中锦书',
    motto: '点击左侧邮件，即可阅读',
  }),
  'unread.png': sign({ shape: 'envelope', of: ['paper', 'cinnabar'] }),
  'read.png': sign({ shape: 'scroll-unfurled', of: ['steel'] }),
  'parcel.png': sign({ shape: 'present', of: ['gold', 'cinnabar'] }),
};
