/*
 * Builds the banners of a dragon-equipment event, and one caption for each power target in the
 * table. The dragon head is shared by the titled banners and the system icon, so a change to it
 * shows in all of them.
 */
import { dragonTargets } from '../../tables/dragonTargets';
import { banner } from '../banners/banner';
import type { Emblem } from '../parts/emblems';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

const emblem: Emblem = { shape: 'dragon-head', of: ['gold', 'jade'] };
const FILES = 'bigImage/LongZhuangActivity';

/**
 * Each target's number goes into both the file name and the caption, so a changed target brings a
 * new path as well as a new text. Whoever loads these has to build the path from the same number.
 */
export const pictures: Pictures = {
  [`${FILES}/stage.png`]: banner(400, 580, { colours: 'jade', motif: ['rays', 'clouds'] }),
  [`${FILES}/targets.png`]: banner(1051, 150, {
    emblem,
    colours: 'jade',
    motif: 'clouds',
    title: '龙装目标',
  }),
  [`${FILES}/treasure.png`]: banner(1051, 150, {
    emblem,
    colours: 'gold',
    motif: 'waves',
    title: '龙宫秘宝',
  }),
  [`${FILES}/vault.jpg`]: banner(560, 390, { colours: 'jade', motif: ['rays', 'waves'] }),
  [`${FILES}/bosses.png`]: banner(1051, 150, {
    emblem,
    colours: 'ember',
    motif: 'flames',
    title: '屠魔争锋',
  }),
  ...Object.fromEntries(
    dragonTargets.map((power) => [
      `assets/ui/module/LongZhuangActivity/power${power}.png`,
      caption(`龙装战力达到${power}`, 24),
    ]),
  ),
};

export const systemIcons: SystemIcons = { dragonEvent: { ...emblem, text: '龙装盛典' } };
