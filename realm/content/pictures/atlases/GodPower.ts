/*
 * Gathers a ground, a crest, some captions and one graded title picture for each entry of
 * godTitles. The titles take their material and glow from the table of grades by position, so the
 * order of that list decides how each one looks. The lion emblem serves both the crest and the
 * system icon.
 */
import { godTitles } from '../../godPower';
import { banner, crest } from '../banners/banner';
import type { MaterialName } from '../paint/materials';
import type { Emblem } from '../parts/emblems';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons, SystemIcons } from '../PictureList';

const lion: Emblem = { shape: 'lion', of: ['gold'] };
const titleSize = { w: 180, h: 64, spacing: 2 };

/** Two titles to a grade. */
const grades: [material: MaterialName, glow: string][] = [
  ['jade', '#3fe0a0'],
  ['frost', '#58b6ff'],
  ['amethyst', '#b866ff'],
  ['gold', '#ff9a2e'],
  ['flame', '#ff3d2a'],
];

export const pictures: Pictures = {
  'bigImage/GodPower/bg.jpg': banner(591, 580, { colours: 'night', motif: ['rays', 'palace'] }),
  'W10001.png': crest(76, { emblem: lion, colours: 'vermilion', setting: 'octagon' }),
  'None.png': caption('未激活', 32, { ...titleSize, material: 'steel' }),
  'One.png': caption('天下第一', 30, { glow: '#ff9a2e' }),
  'Two.png': caption('天下第二', 26, { material: 'silver' }),
  'Three.png': caption('天下第三', 26, { material: 'bronze' }),
  'weiwangchenghao.png': caption('威望称号', 28),
  ...Object.fromEntries(
    godTitles.map((name, i) => {
      // The shift halves the index: titles 0 and 1 are jade, 2 and 3 frost, 8 and 9 flame. Five
      // grades cover ten titles; an eleventh would find no pair to destructure and throw while the
      // module loads.
      const [material, glow] = grades[i >> 1];
      return [`assets/ui/module/daily/S${i + 1}.png`, caption(name, 36, { ...titleSize, material, glow })];
    }),
  ),
};

export const systemIcons: SystemIcons = { godPower: { ...lion, text: '神威' } };
export const itemIcons: ItemIcons = { godToken: { shape: 'lion', of: ['amber', 'gold'] } };
