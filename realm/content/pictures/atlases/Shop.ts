/*
 * Paints the shop's banners, card, sold-out seal and title. Each of the three banners is a hall
 * front that receives its wares as a painter, called with a point to arrange them around. One shop
 * heaps up ingots; the other two use a helper that returns such a painter for three emblems.
 */
import type { Ctx } from '../paint/board';
import { card } from '../parts/card';
import { type Emblem, emblem } from '../parts/emblems';
import { ingot } from '../parts/hall';
import { hallFront } from '../parts/hallFront';
import { caption, sized } from '../parts/makers';
import { seal } from '../parts/marks';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

/** A heap of ingots, from the back to the front: across, down, width. */
const heap = [
  [-62, -24, 50],
  [62, -24, 50],
  [0, -34, 58],
  [-90, 2, 52],
  [90, 2, 52],
  [-40, 0, 62],
  [40, 0, 62],
  [0, 14, 76],
];

/** Three things side by side, the middle one in front. */
const stillLife = (left: Emblem, right: Emblem, middle: Emblem) => (g: Ctx, x: number, y: number) => {
  // The sides lie 76 to either hand, four higher and six smaller than the middle one, which makes
  // them seem further back. The middle is drawn last, so it stays in front wherever they meet.
  emblem(g, left, x - 76, y - 26, 68);
  emblem(g, right, x + 76, y - 26, 68);
  emblem(g, middle, x, y - 22, 74);
};

export const pictures: Pictures = {
  'bannerMall.png': hallFront({
    name: '珍宝阁',
    motto: ['奇珍异宝', '童叟无欺'],
    emblem: { shape: 'open-treasure-chest', of: ['gold', 'cinnabar', 'gold'] },
    wall: '#8a1f14',
    light: '#ffc65a',
    tiles: 'amber',
    // Draws in list order, so each ingot covers the ones before it. The widest comes last and lies
    // in front, 14 below the given point; sorting the list differently would break the heap's
    // depth.
    wares: (g, x, y) => heap.forEach(([across, down, width]) => ingot(g, x + across, y + down, width)),
  }),
  'bannerFamily.png': hallFront({
    name: '宗门库',
    motto: ['同舟共济', '论功行赏'],
    emblem: { shape: 'pagoda', of: ['gold', 'gold', 'gold', 'cinnabar'] },
    wall: '#14584a',
    light: '#9ff0c8',
    tiles: 'jade',
    wares: stillLife(
      { shape: 'tied-scroll', of: ['paper', 'silk'] },
      { shape: 'crystal-cluster', of: ['jade'] },
      { shape: 'spell-book', of: ['indigo', 'gold'] },
    ),
  }),
  'bannerPoints.png': hallFront({
    name: '积分坊',
    motto: ['积少成多', '好礼相换'],
    emblem: { shape: 'laurels-trophy', of: ['gold'] },
    wall: '#2a3378',
    light: '#9fc4ff',
    tiles: 'indigo',
    wares: stillLife(
      { shape: 'swap-bag', of: ['silk', 'gold'] },
      { shape: 'potion-ball', of: ['ruby', 'gold'] },
      { shape: 'present', of: ['amethyst', 'gold'] },
    ),
  }),
  'card.png': sized(186, 240, card),
  'soldOut.png': sized(130, 84, (g, w, h) => seal(g, w, h, '已售罄')),
  'buyTitle.png': caption('购买物品', 28),
};

export const titles = { Shop: ['商城', '宗门商店', '积分商店'] };

/**
 * The family shop's icon repeats the pagoda of its banner, while the points shop has a medal in
 * place of the banner's trophy.
 */
export const systemIcons: SystemIcons = {
  familyShop: { shape: 'pagoda', of: ['jade', 'gold'], text: '宗门商店' },
  pointsShop: { shape: 'star-medal', of: ['amber', 'gold'], text: '积分商店' },
};
