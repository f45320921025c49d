/*
 * Supplies the stage banner, title, system icon and card icons of one page.
 */
import { banner } from '../banners/banner';
import type { Pictures } from '../Picture';
import type { ItemIcons, SystemIcons } from '../PictureList';

export const pictures: Pictures = {
  'bigImage/HandBook/stage.jpg': banner(435, 380, { colours: 'ink', motif: ['peaks', 'bamboo'] }),
};

export const titles = { HandBook: ['图鉴'] };
export const systemIcons: SystemIcons = {
  handBook: { shape: 'spell-book', of: ['indigo', 'gold'], text: '图鉴' },
};

/**
 * The cards share one scroll and differ only in the second material, which is the sole cue that
 * tells them apart.
 */
export const itemIcons: ItemIcons = {
  handBookCard1: { shape: 'tied-scroll', of: ['paper', 'jade'] },
  handBookCard2: { shape: 'tied-scroll', of: ['paper', 'sapphire'] },
  handBookCard3: { shape: 'tied-scroll', of: ['paper', 'amethyst'] },
};
