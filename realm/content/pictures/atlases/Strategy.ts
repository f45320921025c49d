/*
 * Makes the guide's pictures: a card, a topic row in two states, a small badge and a crest for
 * each sign. One table of looks feeds both the crests and the type of permitted sign names. The
 * badge sets a ready-made caption under a crown within a single picture.
 */
import { banner, crest, type CrestLook } from '../banners/banner';
import { plateButton } from '../parts/buttons';
import { row } from '../parts/cells';
import { emblem } from '../parts/emblems';
import { caption, sized } from '../parts/makers';
import type { Pictures } from '../Picture';

/**
 * Checked with satisfies and not annotated, so the compiler tests each look but still knows the
 * exact names. An annotation would widen them to string.
 */
const signs = {
  hunt: { emblem: { shape: 'wolf-head', of: ['steel'] }, colours: 'moss' },
  boar: { emblem: { shape: 'boar', of: ['bronze'] }, colours: 'moss' },
  bandit: { emblem: { shape: 'bandana', of: ['leather', 'gold'] }, colours: 'ember' },
  spider: { emblem: { shape: 'spider-face', of: ['amethyst'] }, colours: 'violet' },
  golem: { emblem: { shape: 'rock-golem', of: ['bronze', 'steel'] }, colours: 'night' },
  fireWolf: { emblem: { shape: 'wolf-howl', of: ['flame'] }, colours: 'vermilion' },
  bat: { emblem: { shape: 'bat', of: ['steel', 'amethyst'] }, colours: 'ink' },
  boss: { emblem: { shape: 'ogre', of: ['gold', 'ruby'] }, colours: 'vermilion' },
  book: { emblem: { shape: 'open-book', of: ['paper', 'silk'] }, colours: 'frost' },
  skill: { emblem: { shape: 'whirlwind', of: ['jade'] }, colours: 'jade' },
  armour: { emblem: { shape: 'breastplate', of: ['steel', 'gold'] }, colours: 'night' },
  anvil: { emblem: { shape: 'anvil-impact', of: ['steel', 'flame'] }, colours: 'ember' },
  coins: { emblem: { shape: 'two-coins', of: ['gold'] }, colours: 'gold' },
  potion: { emblem: { shape: 'round-bottom-flask', of: ['ruby', 'gold'] }, colours: 'rose' },
  map: { emblem: { shape: 'treasure-map', of: ['paper', 'gold'] }, colours: 'moss' },
  town: { emblem: { shape: 'pagoda', of: ['gold'] }, colours: 'vermilion' },
} satisfies Record<string, CrestLook>;

/**
 * Grows with the table: a new entry adds both a permitted name and its img_ picture.
 */
export type StrategySign = keyof typeof signs;

/**
 * Made ahead of the badge, which needs the caption's measured width to centre it.
 */
const vipWord = caption('侠名', 18);

/**
 * The topic paints a plain row in state 0 and a plate button in state 1. In the crests the octagon
 * is written after the spread look, so it would win over a setting given in the table.
 */
export const pictures: Pictures = {
  'card.png': banner(300, 262, { colours: 'jade', motif: ['peaks', 'clouds'] }),
  'topic.png': sized(
    300,
    58,
    (g, w, h, state) => (state ? plateButton(g, w, h, 0) : row(g, w, h)),
    undefined,
    2,
  ),
  'vip.png': sized(56, 44, (g, w) => {
    emblem(g, { shape: 'crown', of: ['gold', 'ruby'] }, w / 2, 14, 26);
    // Shares the spare width between both sides, so a caption 36 wide would start at 10. The crown
    // is drawn before this, as it counts from the unmoved corner.
    g.translate((w - vipWord.w) / 2, 20);
    vipWord.paint(g, vipWord.w, vipWord.h, 0);
  }),
  ...Object.fromEntries(
    Object.entries<CrestLook>(signs).map(([name, look]) => [
      `assets/ui/module/Strategy/img_${name}.png`,
      crest(100, { ...look, setting: 'octagon' }),
    ]),
  ),
};
