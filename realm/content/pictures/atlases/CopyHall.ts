/*
 * Maps picture paths to the drawings of a dungeon hall and gives the looks of two ticket icons.
 * The rows of materialCopies drive the generated part: a row's id picks a look from cards and goes
 * into two paths under CARDS, while its name becomes the lettering of the second picture. The
 * generated entries are spread last, so they would replace an earlier entry with the same path.
 */
import { materialCopies } from '../../tables/materialCopies';
import { banner, type BannerLook } from '../banners/banner';
import { caption, medal } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';

/**
 * Keyed by the id of a row in materialCopies. The key type is a plain string, so the compiler
 * doesn't report an id that has no look here, and banner would get undefined for it. Add the look
 * together with the row.
 */
const cards: Record<string, BannerLook> = {
  F400: {
    emblem: { shape: 'crystal-cluster', of: ['frost', 'sapphire'] },
    colours: 'frost',
    motif: 'peaks',
    setting: 'octagon',
  },
  F401: {
    emblem: { shape: 'falling-star', of: ['gold', 'amethyst'] },
    colours: 'violet',
    motif: 'stars',
    setting: 'moon',
  },
  F402: {
    emblem: { shape: 'anvil-impact', of: ['steel', 'flame'] },
    colours: 'ember',
    motif: 'flames',
    setting: 'lozenge',
  },
  F403: {
    emblem: { shape: 'open-treasure-chest', of: ['gold', 'cinnabar', 'gold'] },
    colours: 'gold',
    motif: 'brocade',
    setting: 'sun',
  },
  F404: {
    emblem: { shape: 'scroll-unfurled', of: ['paper', 'silk'] },
    colours: 'jade',
    motif: 'bamboo',
    setting: 'lotus',
  },
};

const CARDS = 'assets/ui/module/MaterialCopy';

/**
 * An id of F400 gives CopyTypeF400.png and CopyNameF400.png; density is laid over what the maker
 * returns.
 */
export const pictures: Pictures = {
  'expBanner.png': banner(757, 380, {
    emblem: { shape: 'oni', of: ['cinnabar', 'gold'] },
    colours: 'night',
    motif: ['stars', 'peaks', 'clouds'],
    setting: 'moon',
    title: '月下斩妖',
    motto: '一夜修行，胜过十日苦功',
  }),
  'tierOn.png': medal(46, 'pagoda', { face: 'red', states: 1 }),
  'tierOff.png': medal(46, 'pagoda', { material: 'steel', states: 1 }),
  'RewardFont.png': caption('副本奖励', 19),
  'sweepTitle.png': caption('副本扫荡', 28),
  ...Object.fromEntries(
    materialCopies.flatMap(({ id, name }) => [
      [`${CARDS}/CopyType${id}.png`, { ...banner(244, 244, cards[id]), density: 2 }],
      [`${CARDS}/CopyName${id}.png`, { ...caption(name, 38, { w: 200, h: 52 }), density: 2 }],
    ]),
  ),
};

export const itemIcons: ItemIcons = {
  expTicket: { shape: 'wax-tablet', of: ['jade', 'gold'] },
  materialTicket: { shape: 'wax-tablet', of: ['bronze', 'gold'] },
};
