import type { Variant } from '../Sculptor';

/** Bosses are known from afar by their aura. */
export default [
  { id: 'shiwang', of: 'shimo', name: '镇洞石王', effect: 'ef/monster/stoneAura' },
  { id: 'zhaizhu', of: 'shanzeitou', name: '黑风寨主', effect: 'ef/monster/bloodAura' },
  {
    id: 'yanmo',
    of: 'shimo',
    name: '赤焰魔王',
    dye: 'sepia(1) saturate(5) hue-rotate(-35deg)',
    dyeSkin: true,
    effect: 'ef/monster/bloodAura',
  },
] satisfies Variant[];
