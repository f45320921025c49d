/*
 * Supplies the captions, digits, banner, blaze and icons of a lucky drop. The explosion emblem is
 * shared by the banner and the system icon.
 */
import { banner } from '../banners/banner';
import { digits } from '../parts/digits';
import type { Emblem } from '../parts/emblems';
import { rays } from '../parts/hall';
import { caption, sized } from '../parts/makers';
import { glow } from '../parts/surfaces';
import type { Pictures } from '../Picture';
import type { ItemIcons, SystemIcons } from '../PictureList';

const boom: Emblem = { shape: 'bright-explosion', of: ['flame', 'gold'] };

export const pictures: Pictures = {
  'title.png': caption('幸运掉宝', 28),
  'boom.png': caption('幸运掉宝', 60, { glow: '#ff6a2a' }),
  'gongxi.png': caption('恭喜', 20),
  'digits.png': digits('0123456789', { size: 56 }),
  'head.png': banner(720, 150, {
    emblem: boom,
    colours: 'ember',
    motif: ['rays', 'flames'],
    title: '鸿运当头',
    motto: '斩妖除魔 天降横财',
  }),
  'blaze.png': sized(380, 380, (g, w, h) => {
    // The layers build up from the back: a glow of radius 190, the rays over it, and last a
    // brighter core of radius 95, which covers the point where the rays meet. Drawn earlier, the
    // core would be crossed by them.
    glow(g, w / 2, h / 2, w / 2, '#ff6a2a', 1);
    rays(g, w / 2, h / 2, w / 2, '#ffd36a');
    glow(g, w / 2, h / 2, w / 4, '#ffd36a', 1);
  }),
};

export const systemIcons: SystemIcons = { luckyBoom: { ...boom, text: '掉宝' } };
export const itemIcons: ItemIcons = { boomCharm: { shape: 'firework-rocket', of: ['ruby', 'gold'] } };
