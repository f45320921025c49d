/*
 * Supplies the pictures for opening and choosing from boxes, and the icons of two choice chests
 * that differ in their first material. The award ground is painted in layers, from the veil up to
 * the lettering, so the order of its calls decides what covers what.
 */
import { banner, crest } from '../banners/banner';
import { engrave } from '../paint/lettering';
import { veil } from '../parts/cells';
import { glints, rays } from '../parts/hall';
import { caption, sized } from '../parts/makers';
import { glow } from '../parts/surfaces';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';
import { colour } from '../theme';

const award = sized(842, 413, (g, w, h) => {
  g.save();
  // Within the save and restore the veil runs from 76 down to 389, 24 pixels short of the bottom.
  // Afterwards coordinates count from the top again.
  g.translate(0, 76);
  veil(g, w, h - 100, '#2a0c08', 0.96);
  g.restore();
  glow(g, w / 2, 226, 180, colour.gold, 0.2);
  // Centred on the veil's upper edge with a radius of 76, so the rays just reach the top of the
  // picture.
  rays(g, w / 2, 76, 76, '#ffc65a');
  glints(g, { x: 150, y: 20, w: w - 300, h: 90 }, 14);
  engrave(g, { text: '恭喜获得', x: w / 2, y: 68, size: 60, glow: '#ff7a2e', spacing: 8 });
});

export const pictures: Pictures = {
  'bigImage/ItemBox/award.png': award,
  'bigImage/ItemBox/chooseTitle.png': caption('自选宝箱', 28),
  'bigImage/ItemBox/choose.png': banner(500, 96, {
    colours: { dark: '#140806', main: '#3a120c', light: '#7a3a1c' },
    motif: 'brocade',
  }),
  'bigImage/ItemBox/chest.png': crest(120, {
    emblem: { shape: 'open-treasure-chest', of: ['gold', 'cinnabar', 'gold'] },
    colours: 'vermilion',
    setting: 'sun',
  }),
};

export const itemIcons: ItemIcons = {
  materialChoice: { shape: 'locked-chest', of: ['jade', 'gold'] },
  shejiChoice: { shape: 'locked-chest', of: ['cinnabar', 'gold'] },
};
