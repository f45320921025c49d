/*
 * Makes weapon 500006 from 500002 by a red dye.
 */
import type { Variant } from '../Sculptor';

export default [
  { id: 500006, of: 500002, name: '赤霄刀', dye: 'sepia(1) saturate(4) hue-rotate(-35deg)' },
] satisfies Variant[];
