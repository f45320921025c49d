/*
 * Draws three pictures for each soul in the table, a small name, a large title and a crest, beside
 * the fixed pictures of the page.
 */
import { souls } from '../../tables/bladeLooks';
import { banner, crest } from '../banners/banner';
import { systemIcon } from '../parts/icons';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';

/**
 * Matched to the souls by index; a fourth soul would get no colours until one is added here.
 */
const colours = ['ember', 'frost', 'violet'] as const;

/**
 * Soul files count from one, and the zeros before the number are fixed text: index 0 gives
 * SoulName01.png, but index 9 would give SoulName010.png.
 */
export const pictures: Pictures = {
  'bigImage/KnifeSoul/bg.jpg': banner(591, 580, { colours: 'night', motif: ['stars', 'clouds'] }),
  'LevelFont01.png': caption('重', 26),
  'LevelFont02.png': caption('阶', 26),
  'suit.png': systemIcon({ shape: 'triquetra', of: ['gold'], text: '套装' }),
  'suitTitle.png': caption('刀魂套装', 28),
  ...Object.fromEntries(
    souls.flatMap((soul, i) => [
      [`SoulName0${i + 1}.png`, caption(soul.name, 22)],
      [`SoulTitle0${i + 1}.png`, caption(soul.name, 40, { glow: soul.tint, spacing: 8 })],
      [`assets/ui/module/shuangRen/lingren00${i + 1}.png`, crest(160, { emblem: soul, colours: colours[i] })],
    ]),
  ),
};

export const titles = { KnifeSoul: ['刀魂'] };

export const itemIcons: ItemIcons = { bladeSoul: { shape: 'soul-vessel', of: ['amethyst', 'gold'] } };
