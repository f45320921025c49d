/*
 * Supplies a smaller wheel of eight sectors in violet and rose, with its own ground, head, pointer
 * and hub.
 */
import { banner } from '../banners/banner';
import { digits } from '../parts/digits';
import { caption } from '../parts/makers';
import { hub, pointer, wheel } from '../parts/wheel';
import type { Pictures } from '../Picture';

/**
 * The digits include a decimal point, so a multiple such as 1.5 can be set before the separate 倍.
 */
export const pictures: Pictures = {
  'bigImage/TurnplateActivity/ground.jpg': banner(1051, 580, {
    colours: 'violet',
    motif: ['stars', 'palace'],
  }),
  'bigImage/TurnplateActivity/wheel.png': wheel(500, 8, ['#6a35a8', '#a8306e']),
  'head.png': banner(440, 160, {
    emblem: { shape: 'coins', of: ['gold'] },
    colours: 'rose',
    motif: 'rays',
    title: '幸运转盘',
    motto: '投入元宝 最高五倍',
  }),
  'digits.png': digits('0123456789.', { size: 34 }),
  'times.png': caption('倍', 28),
  'pointer.png': pointer(),
  'hub.png': hub(),
};
