import type { Variant } from '../Sculptor';

/** The second look of each body, and of each job's weapon. */
export default [
  {
    id: 'zs_taozhuang02_nan',
    of: 'zs_nan_0',
    name: '鎏金战甲（男）',
    dye: 'sepia(0.75) saturate(1.7) brightness(1.1)',
  },
  { id: 'zs_taozhuang02_nv', of: 'zs_nv_0', name: '碧波战甲（女）', dye: 'hue-rotate(170deg)' },
  {
    id: 'fss_taozhuang02_nan',
    of: 'fss_nan_0',
    name: '墨松法袍（男）',
    dye: 'hue-rotate(-85deg) saturate(0.55) brightness(0.8)',
  },
  {
    id: 'fss_taozhuang02_nv',
    of: 'fss_nv_0',
    name: '鹅黄法衣（女）',
    dye: 'hue-rotate(195deg) saturate(1.2) brightness(1.1)',
  },
  {
    id: 'ds_taozhuang02_nan',
    of: 'ds_nan_0',
    name: '玄墨道袍（男）',
    dye: 'hue-rotate(190deg) saturate(2.2) brightness(0.5)',
  },
  { id: 'ds_taozhuang02_nv', of: 'ds_nv_0', name: '丹霞道衣（女）', dye: 'hue-rotate(215deg) saturate(1.3)' },
  {
    id: 500011,
    of: 500001,
    name: '赤霄法杖',
    dye: 'hue-rotate(160deg) saturate(1.3)',
    effect: 'ef/weapon/fire',
  },
  { id: 500012, of: 500002, name: '鎏金大刀', dye: 'sepia(1) saturate(2.2)', effect: 'ef/weapon/gold' },
  {
    id: 500013,
    of: 500003,
    name: '紫电剑',
    dye: 'sepia(0.6) hue-rotate(230deg) saturate(2)',
    effect: 'ef/weapon/thunder',
  },
] satisfies Variant[];
