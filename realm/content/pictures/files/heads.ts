import type { Figure } from '../../models/core/Figure';
import { mageMan, mageWoman } from '../../models/figures/mages';
import { taoistMan, taoistWoman } from '../../models/figures/taoists';
import { warriorMan, warriorWoman } from '../../models/figures/warriors';
import { layer, withState } from '../paint/board';
import { rounded } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { turbulence } from '../parts/emblems';
import { sized } from '../parts/makers';
import { portrait } from '../parts/portrait';
import type { Picture, Pictures } from '../Picture';

const SCALE = 2;
/** From the top of the picture to where the head turns on its neck. */
const NECK = 72;

/** Head and shoulders before a stormy sky, inside a gilded rim. */
const head = (sitter: () => Figure, sky: string): Picture =>
  sized(100, 100, (g, w, h) => {
    const figure = sitter();
    const feet = NECK + figure.skeleton.head('head')[2] * SCALE;
    withState(g, () => {
      rounded(g, 1, 1, w - 2, h - 2, w / 2);
      g.clip();
      turbulence(g, w, h, sky, 5);
      layer(g, w, h, (s) =>
        portrait(s, w, h, { figure, scale: SCALE, feet: [w / 2, feet], turn: 12, texture: 512 }),
      );
    });
    raise(g, { material: 'oldGold', bevel: 1.4, shadow: 0 }, (s) => {
      s.lineWidth = 3;
      rounded(s, 2, 2, w - 4, h - 4, w / 2);
      s.stroke();
    });
  });

/** By their jobs; nobody has the first. */
const jobs = [
  { sky: '#5a6a7a', man: mageMan, woman: mageWoman },
  { sky: '#2f6fd0', man: mageMan, woman: mageWoman },
  { sky: '#b8801c', man: warriorMan, woman: warriorWoman },
  { sky: '#8a2fa8', man: taoistMan, woman: taoistWoman },
];

/** "Head", the sex (0 male, 1 female) and the job. */
export const pictures: Pictures = Object.fromEntries(
  jobs.flatMap(({ sky, man, woman }, job) => [
    [`assets/icon/head/Head0${job}.png`, head(man, sky)],
    [`assets/icon/head/Head1${job}.png`, head(woman, sky)],
  ]),
);
