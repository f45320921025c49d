import type { Variant } from '../Sculptor';

/** Bosses are known from afar by their aura. */
export default [
  { id: 'shiwang', of: 'shimo', name: '镇洞石王', effect: 'ef/monster/stoneAura' },
  { id: 'zhaizhu', of: 'shanzeitou', name: '黑风寨主', effect: 'ef/monster/bloodAura' },
] satisfies Variant[];
