/*
 * Draws the ground, soul banner and blade names of the dual blades page, and gives its icons. The
 * table of blades feeds both the name pictures, glowing in each blade's tint, and the item icons.
 */
import { blades, souls } from '../../tables/bladeLooks';
import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons, SystemIcons } from '../PictureList';

export const pictures: Pictures = {
  'bigImage/DualBlades/bg.jpg': banner(359, 580, { colours: 'night', motif: ['storm', 'peaks'] }),
  'souls.png': banner(420, 146, {
    emblem: souls[0],
    colours: 'violet',
    motif: 'flames',
    title: '刀中有魂',
    motto: '三魂齐聚，锋芒倍增',
  }),
  'chong.png': caption('重', 26),
  ...Object.fromEntries(
    blades.map(({ name, tint }, i) => [
      `assets/ui/module/shenbing/BladeName0${i + 1}.png`,
      caption(name, 38, { glow: tint }),
    ]),
  ),
};

export const titles = { DualBlades: ['双刃'] };

export const systemIcons: SystemIcons = {
  dualBlades: { shape: 'crossed-sabres', of: ['frost', 'gold'], text: '双刃' },
};

/**
 * Blades count from 1 here as in the name pictures, so blades[0] is both dualBlades1 and
 * BladeName01.png. Reordering the table shifts both together.
 */
export const itemIcons: ItemIcons = {
  bladeSteel: { shape: 'metal-bar', of: ['frost'] },
  ...Object.fromEntries(blades.map((look, i) => [`dualBlades${i + 1}`, look])),
};
