/*
 * Paints the grounds of two notices by hand, each a dark veil with something laid over it, and
 * makes a strip of jade digits.
 */
import { engrave } from '../paint/lettering';
import { veil } from '../parts/cells';
import { digits } from '../parts/digits';
import { glints } from '../parts/hall';
import { sized } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'bigImage/GrowthNotice/powerGround.png': sized(499, 120, (g, w, h) => {
    // After the shift the veil is 120 - 48 = 72 high, which leaves 24 pixels clear above and
    // below. The glints start at -12 and so spill 12 pixels past it on both sides.
    g.translate(0, 24);
    veil(g, w, h - 48, '#7a140c', 0.9);
    glints(g, { x: 70, y: -12, w: w - 140, h: h - 24 }, 9);
  }),
  'assets/ui/module/common/UpgradeFont.png': sized(432, 65, (g, w, h) => {
    veil(g, w, h, '#5a2a08', 0.85);
    engrave(g, { text: '等级提升', x: 146, y: h / 2, size: 44, material: 'gold' });
    engrave(g, { text: '级', x: 360, y: h / 2, size: 44, material: 'gold' });
  }),
  'assets/ui/module/common/UpgradeNum.png': digits('0123456789', {
    size: 52,
    material: 'jade',
    rim: '#03221a',
  }),
};
