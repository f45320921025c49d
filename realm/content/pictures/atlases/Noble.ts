/*
 * Paints the crowns of nobility and the growing heaps of ingots. Both come from lists: a crown's
 * place gives the number of its badge and of its large crest, and the heaps run from one ingot to
 * as many as `ingots` holds.
 */
import { banner, crest } from '../banners/banner';
import { emblem, type Emblem } from '../parts/emblems';
import { glints, ingot } from '../parts/hall';
import { sized } from '../parts/makers';
import { glow } from '../parts/surfaces';
import type { Pictures } from '../Picture';

/** One for every three levels of nobility. */
const crowns: Emblem[] = [
  { shape: 'crown', of: ['amber', 'gold'] },
  { shape: 'crenel-crown', of: ['silver', 'sapphire'] },
  { shape: 'queen-crown', of: ['gold', 'jade'] },
  { shape: 'jewel-crown', of: ['gold', 'amethyst'], aura: '#b86bff' },
  { shape: 'imperial-crown', of: ['gold', 'ruby'], aura: '#ffd45e' },
];

/** Ingots of a growing heap, in the order in which they join it: across, down, width. */
const ingots = [
  [0, 22, 78],
  [-48, 8, 62],
  [48, 8, 62],
  [0, -12, 62],
  [-84, 20, 52],
  [84, 20, 52],
  [-42, -22, 50],
  [42, -22, 50],
];

const heap = (count: number) =>
  sized(240, 124, (g, w, h) => {
    // The light grows with the heap: 0.31 for one ingot, 0.73 for eight.
    glow(g, w / 2, h / 2, h / 2, '#ffd45e', 0.25 + count * 0.06);
    // Ingots higher up are drawn first, so lower ones overlap them: with three, the pair at 8
    // precedes the one at 22. `slice` makes a copy, so sorting leaves the joining order intact.
    const fromBehind = ingots.slice(0, count).sort((a, b) => a[1] - b[1]);
    for (const [x, y, width] of fromBehind) ingot(g, w / 2 + x, h / 2 + y + 10, width);
    glints(g, { x: 50, y: 20, w: w - 100, h: h - 50 }, count);
  });

/** They stand before a player's name. */
const badges: Pictures = Object.fromEntries(
  crowns.map((crown, i) => [
    `assets/ui/module/Noble/icon/gzIcon_0${i + 1}.png`,
    sized(26, 24, (g, w, h) => emblem(g, crown, w / 2, h / 2, 21)),
  ]),
);

export const pictures: Pictures = {
  ...badges,
  ...Object.fromEntries(
    crowns.map((crown, i) => [
      `crown${i + 1}.png`,
      crest(200, { emblem: crown, colours: 'gold', setting: 'sun' }),
    ]),
  ),
  ...Object.fromEntries(ingots.map((_, i) => [`heap${i + 1}.png`, heap(i + 1)])),
  'bigImage/Noble/head.jpg': banner(1051, 120, { colours: 'vermilion', motif: ['brocade', 'clouds'] }),
};

export const titles = { Noble: ['贵宾', '充值'] };
