/*
 * Lists one variant, which recolours the model `shanzeitou` and its skin, puts a crown on it and
 * names an aura from `ef/monster`.
 */
import { crown } from '../beasts/regalia';
import type { Variant } from '../Sculptor';

export default [
  {
    id: 'caishen',
    of: 'shanzeitou',
    name: '散宝财神',
    dye: 'sepia(1) saturate(2.4) hue-rotate(-12deg) brightness(1.3)',
    dyeSkin: true,
    adorn: crown('#ffd34a'),
    effect: 'ef/monster/fireAura',
  },
] satisfies Variant[];
