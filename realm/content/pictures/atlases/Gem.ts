/*
 * Declares the gem page's stage, socket and ribbon, a crest for each gem bearer, and the icons of
 * the gems. Crests and icons are generated, the crests from a table and the icons from the lists
 * of stones and cuts.
 */
import { gemBearers } from '../../tables/gemKinds';
import { banner, crest } from '../banners/banner';
import type { MaterialName } from '../paint/materials';
import { sized } from '../parts/makers';
import { ribbon } from '../parts/marks';
import { socket, socketPlus } from '../parts/socket';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';

export const pictures: Pictures = {
  'bigImage/Gem/stage.jpg': banner(375, 580, { colours: 'frost', motif: 'brocade' }),
  'socket.png': sized(84, 84, (g, w) => socket(g, w, '#3a6ab0')),
  'add.png': socketPlus(84),
  'recommend.png': sized(56, 26, (g, w, h) => ribbon(g, w, h, '推荐')),
  ...Object.fromEntries(
    gemBearers.map(([id, , shape]) => [
      `assets/ui/module/Equipment/bearer${id}.png`,
      crest(170, { emblem: { shape, of: ['silver', 'gold'] }, colours: 'frost', setting: 'octagon' }),
    ]),
  ),
};

/** The stone of each line, by its number, and the cut of every two levels. */
const stones: [MaterialName, aura: string][] = [
  ['ruby', '#ff5a3c'],
  ['jade', '#4affb0'],
  ['sapphire', '#4aa6ff'],
  ['amber', '#ffc14a'],
];
const cuts = ['rupee', 'emerald', 'cut-diamond', 'fire-gem'];

/**
 * Four stones by four cuts make sixteen icons, numbered from 1: gem1_1 is a ruby rupee, gem3_4 a
 * sapphire fire-gem. Only the last two cuts get the aura; for the others the condition is false,
 * and spreading false adds nothing.
 */
export const itemIcons: ItemIcons = Object.fromEntries(
  stones.flatMap(([stone, aura], line) =>
    cuts.map((shape, cut) => [`gem${line + 1}_${cut + 1}`, { shape, of: [stone], ...(cut > 1 && { aura }) }]),
  ),
);
