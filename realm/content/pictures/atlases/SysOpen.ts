/*
 * Paints the popups that announce a new system, along with the pictures for a pet being summoned.
 * Both popup settings come from one painter factory that takes the gate's tint and scales with the
 * picture, so the two sizes look alike. The rest are captions, plates and bars from shared makers.
 */
import { crest } from '../banners/banner';
import type { Ctx } from '../paint/board';
import { cloud } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { fill, trough } from '../parts/bars';
import { veil } from '../parts/cells';
import { titlePlate } from '../parts/frames';
import { glints, moonGate, rays } from '../parts/hall';
import { caption, sized } from '../parts/makers';
import { glow } from '../parts/surfaces';
import type { Pictures } from '../Picture';

const LIGHT = '#ffc864';

/** A moon gate on clouds, in which the icon of a new system stands. */
const setting = (tint: string) => (g: Ctx, w: number, h: number) => {
  // The gate's radius follows the height alone: 260 gives about 81, and 420 about 130.
  const [x, y, r] = [w / 2, h / 2, h * 0.31];
  // Back to front: glow, gate, clouds, glints. The clouds must follow the gate to cover its foot.
  glow(g, x, y, h / 2, '#ff9a3c', 0.75);
  moonGate(g, x, y, r, tint);
  raise(g, { material: 'gold', bevel: r * 0.03, shadow: 2 }, (s) => {
    // Mirrors a pair of clouds to each side; the last argument differs between left and right.
    for (const side of [-1, 1]) {
      cloud(s, x + side * r * 1.2, y + r * 0.62, r * 0.62, side > 0);
      cloud(s, x + side * r * 0.62, y + r * 1.1, r * 0.5, side > 0);
    }
  });
  // Confined to the area from a tenth to six tenths of the height, above most of the clouds.
  glints(g, { x: w * 0.12, y: h * 0.1, w: w * 0.76, h: h * 0.5 }, 9);
};

/** The popups that announce a new system. */
export const pictures: Pictures = {
  'rays.png': sized(380, 380, (g, w, h) => rays(g, w / 2, h / 2, w / 2, LIGHT)),
  'setting.png': sized(340, 260, setting('#c4392a')),
  'biaoti01.png': caption('功能开启', 50, { glow: '#ff7a2c' }),
  'band.png': sized(520, 46, (g, w, h) => veil(g, w, h, '#2a0f0a', 0.92)),

  '189-01.png': caption('新功能开启', 60, { glow: '#ff7a2c' }),
  '189-07.png': sized(540, 420, setting('#3d6fb0')),
  '189-04.png': sized(320, 64, titlePlate),

  'xiake.png': crest(170, {
    emblem: { shape: 'fox-head', of: ['amber', 'bone'] },
    colours: 'jade',
    setting: 'lotus',
  }),
  'wenzi.png': caption('灵宠召唤中', 26, { material: 'jade' }),
  'Summon01.png': sized(253, 25, trough),
  'Summon02.png': sized(247, 19, (g, w, h) => fill(g, w, h, '#3fae8c')),
};
