/*
 * Derives the relic pictures and icons from the relics table: title captions, item icons and a
 * tinted icon per skill. The stage banners come from a list of their own. Names count relics from
 * one, while the lists are indexed from zero.
 */
import { relics } from '../../tables/treasureLooks';
import { banner, type BannerLook } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons, SystemIcons, TintedIcons } from '../PictureList';

/** By relic, then by skill. */
const skillShapes = [
  ['herbs-bundle', 'heart-plus', 'oak'],
  ['enlightenment', 'yin-yang', 'third-eye'],
  ['scale-mail', 'mountains', 'dragon-shield'],
  ['spectre', 'eclipse', 'meteor-impact'],
];

/**
 * Matched to the relics only by number: the first look becomes relic1.jpg.
 */
const stages: BannerLook[] = [
  { colours: 'ember', motif: ['trigrams', 'flames'] },
  { colours: 'night', motif: ['trigrams', 'clouds'] },
  { colours: 'jade', motif: ['trigrams', 'waves'] },
  { colours: 'ink', motif: ['trigrams', 'storm'] },
];

export const pictures: Pictures = {
  ...Object.fromEntries(
    stages.map((look, i) => [`bigImage/Shengwu/relic${i + 1}.jpg`, banner(591, 580, look)]),
  ),
  ...Object.fromEntries(
    relics.map(({ title, tint }, i) => [
      `assets/ui/module/shengwu/relic${i + 1}.png`,
      caption(title, 40, { glow: tint, spacing: 8 }),
    ]),
  ),
};

export const systemIcons: SystemIcons = {
  relic: { shape: 'cauldron', of: ['bronze', 'gold'], text: '圣物' },
};

/**
 * Only shape and materials are taken over; title and tint stay behind.
 */
export const itemIcons: ItemIcons = {
  ...Object.fromEntries(relics.map(({ shape, of }, i) => [`relic${i + 1}`, { shape, of }])),
  relicPouch: { shape: 'swap-bag', of: ['indigo', 'gold'] },
};

/**
 * Relics count from one and places from zero, so the first relic's skills are relic1_0 to
 * relic1_2. Each relic needs a row in skillShapes, or the lookup fails while the module loads.
 */
export const skillIcons: TintedIcons = Object.fromEntries(
  relics.flatMap(({ tint }, i) =>
    skillShapes[i].map((shape, place) => [`relic${i + 1}_${place}`, { shape, of: ['gold'], tint }]),
  ),
);
