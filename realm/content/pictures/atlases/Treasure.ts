/*
 * Supplies the hall, the store, the chest, the prize slot and the icons of the treasure hunt. One
 * chest emblem serves the store's banner, the crest and the system icon, so a change to it shows
 * in all three. The slot is drawn by hand, and the rest is put together from shared makers.
 */
import { banner, crest } from '../banners/banner';
import type { Ctx } from '../paint/board';
import { raise } from '../paint/relief';
import type { Emblem } from '../parts/emblems';
import { caption, sized } from '../parts/makers';
import { glow } from '../parts/surfaces';
import type { Pictures } from '../Picture';
import type { ItemIcons, SystemIcons } from '../PictureList';

const chest: Emblem = { shape: 'open-treasure-chest', of: ['gold', 'ruby'] };

/** A golden ring in which a prize lies. */
function slot(g: Ctx, w: number, h: number) {
  // The glow comes first so that the ring lies on top of it.
  glow(g, w / 2, h / 2, w / 2, '#ffd36a', 1);
  raise(g, { material: 'gold', bevel: 1.4 }, (s) => {
    s.lineWidth = 3;
    s.beginPath();
    // In a picture of 92 the radius is 42. The line is 3 wide and reaches 43.5, which leaves 2.5
    // before the edge.
    s.arc(w / 2, h / 2, w / 2 - 4, 0, 2 * Math.PI);
    s.stroke();
  });
}

export const pictures: Pictures = {
  'bigImage/Treasure/hall.jpg': banner(730, 580, { colours: 'night', motif: ['rays', 'stars', 'waves'] }),
  'bigImage/Treasure/store.jpg': banner(300, 580, {
    emblem: chest,
    colours: 'gold',
    motif: 'palace',
    setting: 'octagon',
    title: '寻宝仓库',
    motto: '奇珍异宝 尽藏于此',
  }),
  'chest.png': crest(220, { emblem: chest, colours: 'gold', setting: 'sun' }),
  'slot.png': sized(92, 92, slot),
  'buyTitle.png': caption('购买钥匙', 28),
};

export const titles = { Treasure: ['寻宝', '仓库'] };
/**
 * Copies the chest before adding the text, so the shared emblem stays without words.
 */
export const systemIcons: SystemIcons = { lottery: { ...chest, text: '寻宝' } };
export const itemIcons: ItemIcons = { treasureKey: { shape: 'key', of: ['gold', 'jade'] } };
