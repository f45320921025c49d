import { banner } from '../banners/banner';
import { stamp } from '../paint/ornaments';
import { roundButton } from '../parts/buttons';
import { caption, sized } from '../parts/makers';
import { arrow } from '../parts/marks';
import type { Pictures } from '../Picture';
import { colour } from '../theme';

/** What an empty slot shows of the piece that belongs there. */
const signs = {
  weapon: 'broadsword',
  armour: 'chest-armor',
  bracer: 'bracers',
  legs: 'armored-pants',
  belt: 'belt-armor',
  helmet: 'samurai-helmet',
  necklace: 'gem-pendant',
  cloak: 'cape',
  ring: 'diamond-ring',
  boots: 'boots',
  shoulder: 'shoulder-armor',
  shield: 'round-shield',
  charm: 'yin-yang',
  medal: 'medal',
};

const sign = (shape: string) =>
  sized(46, 46, (g, w, h) => {
    g.fillStyle = colour.gold;
    stamp(g, shape, w / 2, h / 2, w - 2);
  });

export const pictures: Pictures = {
  ...Object.fromEntries(Object.entries(signs).map(([name, shape]) => [`${name}.png`, sign(shape)])),
  'hall.png': banner(620, 524, { colours: 'night', motif: ['palace', 'clouds'] }),
  'sky.png': banner(690, 580, { colours: 'violet', motif: ['stars', 'trigrams'] }),
  'titles.png': banner(657, 140, {
    emblem: { shape: 'imperial-crown', of: ['gold', 'ruby'] },
    colours: 'vermilion',
    motif: 'brocade',
    title: '封侯拜将',
  }),
  'power.png': caption('战力', 26),
  'next.png': sized(40, 40, (g, w, h) => arrow(g, w, h)),
  // Two frames: back to the basic slots, and on to the others.
  'turn.png': sized(124, 62, (g, w, h) => {
    for (const turn of ['left', 'right'] as const) {
      roundButton(g, h, 0);
      g.translate(18, 18);
      arrow(g, h - 36, h - 36, turn);
      g.translate(w / 2 - 18, -18);
    }
  }),
};
