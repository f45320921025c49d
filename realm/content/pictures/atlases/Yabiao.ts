/*
 * Supplies the banners for escorting a cart, the ending pictures and two item icons. The four cart
 * banners share one wagon and differ in materials, colours and setting.
 */
import { carts } from '../../tables/carts';
import { banner } from '../banners/banner';
import { caption, sized } from '../parts/makers';
import { ribbon } from '../parts/marks';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';

/**
 * Matched by place with the table of carts. That table needs at least four entries, since reading
 * the id of a missing one would throw; a fifth would get no banner until a look is added here.
 */
const looks = [
  { of: ['wood', 'leather'], colours: 'moss', setting: 'none' },
  { of: ['bronze', 'jade'], colours: 'frost', setting: 'moon' },
  { of: ['silver', 'amethyst'], colours: 'violet', setting: 'octagon' },
  { of: ['gold', 'cinnabar'], colours: 'vermilion', setting: 'sun' },
] as const;

/**
 * A cart's banner is named by its id, not by its place. The materials are spread into a new array
 * because those in the looks are read-only, and the seed differs for each cart.
 */
export const pictures: Pictures = {
  'bigImage/Yabiao/Bg.jpg': banner(1051, 580, { colours: 'ink', motif: ['clouds', 'peaks'] }),
  'bigImage/Yabiao/EndBg.png': banner(440, 150, {
    title: '镖到功成',
    emblem: { shape: 'old-wagon', of: ['gold', 'cinnabar'] },
    colours: 'gold',
    motif: 'peaks',
  }),
  'bigImage/Yabiao/CurrentSelect.png': sized(140, 36, (g, w, h) => ribbon(g, w, h, '当前镖车')),
  'endTitle.png': caption('护送完成', 28),
  ...Object.fromEntries(
    looks.map(({ of, ...look }, i) => [
      `bigImage/Yabiao/${carts[i].id}.png`,
      banner(224, 250, { ...look, emblem: { shape: 'old-wagon', of: [...of] }, motif: 'peaks', seed: i }),
    ]),
  ),
};

export const itemIcons: ItemIcons = {
  escortToken: { shape: 'flying-flag', of: ['cinnabar', 'gold'] },
  prestige: { shape: 'laurel-crown', of: ['gold'] },
};
