/*
 * Plain data for how blades and souls look: an emblem joined with a name and a tint. Nothing here
 * is computed, and entries carry no number of their own, so position in a list is all that tells
 * one level from the next.
 */
import type { Emblem } from '../pictures/parts/emblems';

type Look = Emblem & { name: string; tint: string };

/** The levels of the dual blades, for their rows, pictures and effects. */
export const blades: Look[] = [
  { name: '寒铁双匕', shape: 'sacrificial-dagger', pair: true, of: ['steel', 'leather'], tint: '#7f9ab8' },
  { name: '碧水双剑', shape: 'crossed-swords', of: ['jade', 'gold'], tint: '#2fbf8a' },
  { name: '霜月双钩', shape: 'hook-swords', of: ['frost', 'silver'], tint: '#4fa8ff' },
  { name: '紫电双锋', shape: 'dervish-swords', of: ['amethyst', 'gold'], tint: '#a05cff' },
  { name: '血饮狂刀', shape: 'crossed-sabres', of: ['ruby', 'gold'], tint: '#ff3d2a' },
  { name: '绝世好剑', shape: 'swords-emblem', of: ['gold', 'flame'], tint: '#ffb02e' },
];

export const souls: Look[] = [
  { name: '炎魄', shape: 'relic-blade', of: ['flame', 'gold'], tint: '#ff5a2c' },
  { name: '霜魂', shape: 'shard-sword', of: ['frost', 'silver'], tint: '#4fa8ff' },
  { name: '雷灵', shape: 'zeus-sword', of: ['amethyst', 'gold'], tint: '#a05cff' },
];

/**
 * Six names, as many as `blades` has entries; inserting one shifts those after it.
 */
export const cuttingNames = ['斩铁', '青霜', '断水', '紫电', '龙雀', '弑神'];
export const boneNames = ['凡骨', '玉骨', '冰骨', '雷骨', '金骨', '神骨'];
