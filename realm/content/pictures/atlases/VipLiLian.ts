/*
 * Uses one imperial crown for the side banner, the crest and the system icon, so all three keep
 * the same shape and materials.
 */
import { banner, crest } from '../banners/banner';
import type { Emblem } from '../parts/emblems';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

const crown: Emblem = { shape: 'imperial-crown', of: ['gold', 'ruby'] };

export const pictures: Pictures = {
  'side.png': banner(264, 580, {
    emblem: crown,
    colours: 'violet',
    motif: ['rays', 'palace'],
    setting: 'wings',
  }),
  'crown.png': crest(180, { emblem: crown, colours: 'gold', setting: 'wings' }),
};

export const captions = { tipTitle: '侠名晋升' };
export const titles = { VipLiLian: ['侠名晋升'] };

/**
 * The text goes onto a copy; the crown in the pictures stays bare.
 */
export const systemIcons: SystemIcons = { lilian: { ...crown, text: '侠名' } };
