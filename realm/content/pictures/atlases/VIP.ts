/*
 * Supplies a violet crest with wings and two tall banners, with the titles and one icon. Both
 * banners are 580 high; only the narrower one carries words and an emblem.
 */
import { banner, crest } from '../banners/banner';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

export const pictures: Pictures = {
  'crest.png': crest(180, {
    emblem: { shape: 'cut-diamond', of: ['amethyst', 'gold'] },
    colours: 'violet',
    setting: 'wings',
  }),
  'bigImage/VIP/stage.jpg': banner(595, 580, { colours: 'violet', motif: ['storm', 'peaks'] }),
  'bigImage/VIP/official.jpg': banner(264, 580, {
    title: '加官晋爵',
    emblem: { shape: 'stamper', of: ['jade', 'gold'] },
    colours: 'vermilion',
    motif: 'palace',
  }),
};

/**
 * Two titles under one key, so their order matters to whoever reads them by place.
 */
export const titles = { VIP: ['侠名', '官职'] };
export const systemIcons: SystemIcons = {
  blessingBag: { shape: 'swap-bag', of: ['cinnabar', 'gold'], text: '福袋' },
};
