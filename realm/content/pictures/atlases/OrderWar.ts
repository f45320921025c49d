/*
 * Paints the title, stage and two crests of the chivalry pass, and its system icon.
 */
import { banner, crest } from '../banners/banner';
import type { Emblem } from '../parts/emblems';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

/**
 * The banner stands for the pass both on its crest and in the icon, so the two stay alike.
 */
const pass: Emblem = { shape: 'vertical-banner', of: ['gold', 'flame'] };

export const pictures: Pictures = {
  'title.png': caption('侠义录', 26),
  'stage.png': banner(260, 552, { colours: 'vermilion', motif: ['war', 'clouds'] }),
  'assets/ui/module/OrderWar/pass.png': crest(240, { emblem: pass, colours: 'vermilion', setting: 'wings' }),
  'assets/ui/module/OrderWar/stars.png': crest(240, {
    emblem: { shape: 'falling-star', of: ['amber', 'gold'] },
    colours: 'violet',
    setting: 'sun',
  }),
};

/**
 * The icon's word is shorter than the title, `侠义` against `侠义录`.
 */
export const systemIcons: SystemIcons = { orderWar: { ...pass, text: '侠义' } };
