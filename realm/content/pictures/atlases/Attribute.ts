/*
 * Pairs the captions for a character's attributes with a tall frosty banner and two veils. Both
 * veils are 309 wide, so they fit one column, the stripe much fainter at 0.22 against 0.9.
 */
import { banner } from '../banners/banner';
import { veil } from '../parts/cells';
import { caption, sized } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'title.png': caption('角色属性', 30),
  'bigImage/Attribute/stage.png': banner(400, 580, {
    colours: 'frost',
    motif: ['peaks', 'bamboo', 'clouds'],
  }),
  'jichushuxing.png': caption('基础属性', 19),
  'qitashuxing.png': caption('其他属性', 19),
  'waiguanshezhi.png': caption('外观设置', 19),
  'power.png': caption('战力', 30),
  'powerGround.png': sized(309, 48, (g, w, h) => veil(g, w, h, '#7a140c', 0.9)),
  'stripe.png': sized(309, 30, (g, w, h) => veil(g, w, h, '#8a673a', 0.22, false)),
};
