/*
 * Paints the captions and banners for talking to characters, travelling and exchanging goods,
 * along with the wide banner of the spirit terrace.
 */
import { banner } from '../banners/banner';
import type { Emblem } from '../parts/emblems';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

/**
 * Used by `name7.png` and by the system icon, which adds its own word to a copy.
 */
const bubbles: Emblem = { shape: 'bubbles', of: ['frost'] };

export const pictures: Pictures = {
  'talk.png': caption('对 话', 28),
  'activity.png': caption('限时活动', 28),
  'bigImage/NpcEnter/travel.jpg': banner(170, 310, {
    emblem: { shape: 'horse-head', of: ['gold'] },
    colours: 'moss',
    motif: 'peaks',
    title: '日行千里',
  }),
  'bigImage/NpcEnter/exchange.jpg': banner(170, 310, {
    emblem: { shape: 'scales', of: ['gold'] },
    colours: 'vermilion',
    motif: 'brocade',
    title: '以物易物',
  }),
  'name7.png': banner(600, 140, {
    emblem: bubbles,
    colours: 'frost',
    motif: ['stars', 'waves'],
    title: '灵台聚气',
    motto: '坐拥灵台，威望自来',
  }),
};

/**
 * The spread leaves `bubbles` itself without a text, as the banner uses it.
 */
export const systemIcons: SystemIcons = { bubbles: { ...bubbles, text: '聚气' } };
