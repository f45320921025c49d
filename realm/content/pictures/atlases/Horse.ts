/*
 * Turns the tables of mounts and mount skins into pictures and item icons, beside a few fixed
 * banners and skill icons. Both tables name their files and icons through pictureOf, so one key
 * ties a mount's captions to its icon.
 */
import { mountSkins, mountTypes, pictureOf } from '../../tables/mountLooks';
import { banner } from '../banners/banner';
import { caption, medal } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons, TintedIcons } from '../PictureList';

/**
 * Types and skins share one folder and one set of icon keys, so pictureOf must give a different
 * result for each of them; on a clash the later entry, a skin, would replace the type.
 */
const all = [...mountTypes, ...mountSkins];

/**
 * Each mount yields two captions: a large glowing one and a plain one of size 26 under name/.
 */
export const pictures: Pictures = {
  'bigImage/Horse/bg.jpg': banner(383, 580, { colours: 'moss', motif: ['peaks', 'clouds'] }),
  'bigImage/Horse/skinBg.jpg': banner(383, 580, { colours: 'violet', motif: ['stars', 'clouds'] }),
  'suit.png': medal(76, 'horseshoe', { face: 'green' }),
  'skinMotto.png': banner(420, 170, {
    emblem: { shape: 'pegasus', of: ['silver', 'gold'] },
    colours: 'night',
    motif: 'clouds',
    title: '神驹幻化',
    motto: '不必骑乘，亦有加成',
  }),
  ...Object.fromEntries(
    all.flatMap((one) => [
      [`assets/ui/module/horse/${pictureOf(one)}.png`, caption(one.name, 36, { glow: one.glow, spacing: 6 })],
      [`assets/ui/module/horse/name/${pictureOf(one)}.png`, caption(one.name, 26, { spacing: 0 })],
    ]),
  ),
};

export const titles = { Horse: ['坐骑', '幻化'] };

/**
 * Types show a horse head and skins a pegasus. The materials are copied into a new array for each
 * icon, which leaves the table's own list unshared.
 */
export const itemIcons: ItemIcons = {
  horseFodder: { shape: 'wheat', of: ['amber', 'jade'] },
  ...Object.fromEntries(mountTypes.map((one) => [pictureOf(one), { shape: 'horse-head', of: [...one.of] }])),
  ...Object.fromEntries(mountSkins.map((one) => [pictureOf(one), { shape: 'pegasus', of: [...one.of] }])),
};

export const skillIcons: TintedIcons = {
  horseVigour: { shape: 'horse-head', of: ['gold'], tint: '#2f8f5a' },
  horseCharge: { shape: 'mounted-knight', of: ['silver'], tint: '#b03a22' },
  horseIron: { shape: 'horseshoe', of: ['steel'], tint: '#3a5fb0' },
};
