/*
 * Makes new beasts from the wolf and the bat by dye; chiyanlang also wears hackles. Each chain
 * starts with sepia, which draws the colours together before the later filters tint them.
 */
import { hackles } from '../beasts/regalia';
import type { Variant } from '../Sculptor';

export default [
  {
    id: 'chiyanlang',
    of: 'shuanglang',
    name: '赤焰幼狼',
    dye: 'sepia(0.85) saturate(2.4) hue-rotate(-32deg) brightness(0.78)',
    dyeSkin: true,
    adorn: hackles('#ff8a2e', '#4a1a12'),
  },
  {
    id: 'chitonglang',
    of: 'shuanglang',
    name: '赤瞳狼',
    dye: 'sepia(0.7) hue-rotate(-45deg) saturate(2.2) brightness(0.6)',
    dyeSkin: true,
  },
  {
    id: 'fufu',
    of: 'dongxuefu',
    name: '金翅福蝠',
    dye: 'sepia(1) saturate(1.9) brightness(1.45)',
    dyeSkin: true,
  },
] satisfies Variant[];
