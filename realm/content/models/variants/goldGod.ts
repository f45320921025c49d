import { crown } from '../beasts/regalia';
import type { Variant } from '../Sculptor';

export default [
  {
    id: 'caishen',
    of: 'shanzeitou',
    name: '钻石财神',
    dye: 'sepia(1) saturate(4) brightness(1.35)',
    dyeSkin: true,
    adorn: crown('#ffd34a'),
    effect: 'ef/monster/fireAura',
  },
] satisfies Variant[];
