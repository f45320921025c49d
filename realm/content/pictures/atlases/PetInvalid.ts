/*
 * Maps picture names to a night-coloured banner and three captions, each built by a maker with its
 * size and look given inline.
 */
import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'bigImage/PetInvalid/tiyandi.png': banner(831, 463, {
    colours: 'night',
    motif: ['stars', 'waves'],
    place: 'left',
  }),
  'font.png': caption('精灵相伴', 60, { glow: '#ffb040' }),
  'tiyandaojishi.png': caption('体验倒计时', 22),
  'tiyanguoqi.png': caption('体验已过期', 24, { material: 'silver' }),
};
