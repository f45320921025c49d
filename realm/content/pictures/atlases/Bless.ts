/*
 * Draws two banners of the same size for blessings: coins on embers for money, and a meditating
 * figure on frost for experience.
 */
import { banner } from '../banners/banner';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'bigImage/Bless/money.jpg': banner(521, 350, {
    title: '招财进宝',
    emblem: { shape: 'coins', of: ['gold'] },
    setting: 'sun',
    colours: 'ember',
    motif: 'rays',
  }),
  'bigImage/Bless/exp.jpg': banner(521, 350, {
    title: '醍醐灌顶',
    emblem: { shape: 'meditation', of: ['jade', 'gold'] },
    setting: 'lotus',
    colours: 'frost',
    motif: 'trigrams',
  }),
};
