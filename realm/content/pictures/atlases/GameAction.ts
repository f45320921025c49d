/*
 * Declares a card ground and two advice crests of equal size. The crests are keyed by full paths
 * under Noble, the ground by its bigImage path.
 */
import { banner, crest } from '../banners/banner';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'bigImage/GameAction/ground.webp': banner(144, 196, { colours: 'night', motif: ['rays', 'stars'] }),
  'assets/ui/module/Noble/adviceSkill.png': crest(124, {
    emblem: { shape: 'open-book', of: ['paper', 'silk'] },
    colours: 'jade',
    setting: 'lotus',
  }),
  'assets/ui/module/Noble/adviceMall.png': crest(124, {
    emblem: { shape: 'open-treasure-chest', of: ['gold', 'ruby'] },
    colours: 'gold',
  }),
};
