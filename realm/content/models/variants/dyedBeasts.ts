import { hackles } from '../beasts/regalia';
import type { Variant } from '../Sculptor';

export default [
  {
    id: 'chiyanlang',
    of: 'shuanglang',
    name: '赤焰幼狼',
    dye: 'sepia(1) saturate(5) hue-rotate(-28deg)',
    dyeSkin: true,
    adorn: hackles('#ffb03a'),
  },
  { id: 'fufu', of: 'dongxuefu', name: '金翅福蝠', dye: 'sepia(1) saturate(4) brightness(2)', dyeSkin: true },
] satisfies Variant[];
