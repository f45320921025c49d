/*
 * Supplies a caption, a banner and a system icon under one name; the banner and the icon share the
 * diamond emblem.
 */
import { banner } from '../banners/banner';
import type { Emblem } from '../parts/emblems';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

const diamond: Emblem = { shape: 'cut-diamond', of: ['frost', 'gold'] };

export const pictures: Pictures = {
  'assets/ui/module/ToMap/name/caishen.png': caption('散宝财神', 30, { spacing: 6 }),
  'assets/ui/module/ToMap/image/caishen.png': banner(521, 317, {
    emblem: diamond,
    colours: 'gold',
    motif: ['rays', 'clouds'],
    edge: 'none',
  }),
};

/**
 * The spread copies the emblem before adding the text, so the banner's emblem stays without one.
 */
export const systemIcons: SystemIcons = { goldGod: { ...diamond, text: '散宝财神' } };
