/*
 * Supplies two wide plan banners, their titles and a system icon; the abacus of the first plan
 * also stands on the icon.
 */
import { banner } from '../banners/banner';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

export const pictures: Pictures = {
  'bigImage/Invest/plan0.png': banner(1051, 150, {
    title: '一本万利',
    motto: '一次投资，天天回报',
    emblem: { shape: 'abacus', of: ['wood', 'gold'] },
    colours: 'jade',
    motif: 'waves',
  }),
  'bigImage/Invest/plan1.png': banner(1051, 150, {
    title: '步步高升',
    motto: '战力越高，回报越丰',
    emblem: { shape: 'profit', of: ['gold'] },
    colours: 'night',
    motif: 'peaks',
  }),
};
/**
 * In the order of plan0 and plan1: the second is the one whose return grows with power.
 */
export const titles = { Invest: ['元宝投资', '战力投资'] };
export const systemIcons: SystemIcons = { invest: { shape: 'abacus', of: ['wood', 'gold'], text: '投资' } };
