import type { Variant } from '../Sculptor';

/** The seven of the lamp's dream lived three hundred years before the townspeople, and are none of them. */
export default [
  {
    id: 'yuechangfeng',
    of: 'zs_nan_0',
    name: '大侠岳长风',
    dye: 'hue-rotate(40deg) saturate(0.8) brightness(1.1)',
  },
  {
    id: 'liutingyu',
    of: 'fss_nan_0',
    name: '书生柳听雨',
    dye: 'hue-rotate(-70deg) saturate(0.7) brightness(1.35)',
  },
  {
    id: 'yanshisan',
    of: 'loutixiaderenqun_yishengmenbangzong',
    name: '神箭雁十三',
    dye: 'sepia(0.6) saturate(2.6) hue-rotate(-35deg)',
  },
  {
    id: 'sunbuliu',
    of: 'npc_laofuzi',
    name: '药叟孙不留',
    dye: 'sepia(0.7) saturate(1.9) hue-rotate(50deg)',
  },
  {
    id: 'shigandang',
    of: 'loutixiaderenqun_matougongren03',
    name: '铁臂石敢当',
    dye: 'sepia(0.8) saturate(2.4) hue-rotate(-25deg) brightness(0.85)',
  },
] satisfies Variant[];
