/*
 * Walks zodiacShapes twice, once for pale, half-transparent silhouettes and once for golden item
 * icons. Both count from 1, so the first shape is "qua01 (1).png" and zodiac1, and the two sets
 * stay matched.
 */
import { stamp } from '../paint/ornaments';
import { sized } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';
import { colour, fade } from '../theme';
import { zodiacShapes } from '../zodiacShapes';

export const pictures: Pictures = Object.fromEntries(
  zodiacShapes.map((shape, i) => [
    `qua01 (${i + 1}).png`,
    sized(46, 46, (g, w, h) => {
      g.fillStyle = fade(colour.mist, 0.45);
      stamp(g, shape, w / 2, h / 2, w - 2);
    }),
  ]),
);

export const itemIcons: ItemIcons = Object.fromEntries(
  zodiacShapes.map((shape, i) => [`zodiac${i + 1}`, { shape, of: ['gold'], aura: '#ffd45e' }]),
);
