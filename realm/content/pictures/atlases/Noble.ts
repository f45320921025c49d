import { emblem, type Emblem } from '../parts/emblems';
import { sized } from '../parts/makers';
import type { Pictures } from '../Picture';

/** One for every three levels of nobility. */
const crowns: Emblem[] = [
  { shape: 'crown', of: ['amber', 'gold'] },
  { shape: 'crenel-crown', of: ['silver', 'sapphire'] },
  { shape: 'queen-crown', of: ['gold', 'jade'] },
  { shape: 'jewel-crown', of: ['gold', 'amethyst'], aura: '#b86bff' },
  { shape: 'imperial-crown', of: ['gold', 'ruby'], aura: '#ffd45e' },
];

/** They stand before a player's name. */
export const pictures: Pictures = Object.fromEntries(
  crowns.map((crown, i) => [
    `assets/ui/module/Noble/icon/gzIcon_0${i + 1}.png`,
    sized(26, 24, (g, w, h) => emblem(g, crown, w / 2, h / 2, 21)),
  ]),
);
