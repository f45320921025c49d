/*
 * Paints the two heads of a trade, the arrows between them and a mask with a padlock. Both heads
 * share one helper and differ in look and emblem.
 */
import { banner, type BannerLook } from '../banners/banner';
import { rounded } from '../paint/ornaments';
import { emblem } from '../parts/emblems';
import { sized } from '../parts/makers';
import { arrow, padlock } from '../parts/marks';
import { type Picture, picture, type Pictures } from '../Picture';
import { colour, fade } from '../theme';

/** The head of an offer; the owner's name stands at its foot. */
function head(look: BannerLook, shape: string): Picture {
  // Made once, outside the painter, and then used as the first layer of each painting.
  const ground = banner(300, 136, look);
  return picture(300, 136, (g, w, h) => {
    ground.paint(g, w, h, 0);
    // At height 52 of 136 the emblem sits above the middle, which leaves room for the name.
    emblem(g, { shape, of: ['gold', 'amber'] }, w / 2, 52, 84);
  });
}

export const pictures: Pictures = {
  'headOther.png': head({ colours: 'frost', motif: 'peaks', seed: 3 }, 'receive-money'),
  'headMine.png': head({ colours: 'jade', motif: 'bamboo' }, 'pay-money'),
  'jiantou.png': sized(60, 76, (g) => {
    // The shifts add up: the first arrow starts at (12, 0), the second at (12, 40). Being 36 high,
    // the second ends at 76, the full height.
    g.translate(12, 0);
    arrow(g, 36, 36, 'right');
    g.translate(0, 40);
    arrow(g, 36, 36, 'left');
  }),
  'bigImage/Trade/Mask.png': sized(268, 406, (g, w, h) => {
    // Inset by 1 because half of the stroke, 2 wide, falls outside the path; at the very edge it
    // would be cut off.
    rounded(g, 1, 1, w - 2, h - 2, 6);
    g.fillStyle = fade(colour.gold, 0.14);
    g.fill();
    g.strokeStyle = colour.gold;
    g.lineWidth = 2;
    g.stroke();
    // Puts the padlock's origin at (206, 334), so its 50 by 56 keeps 12 from the right and 16 from
    // the foot.
    g.translate(w - 62, h - 72);
    padlock(g, 50, 56);
  }),
};
