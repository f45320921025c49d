// The runes' kinds and ids, for their rows, their icons and all that gives them.
import { PropertyType as P } from '../../../src/core/attributes/PropertyType';
import type { Rates } from './ladders';

export const RUNE_KINDS = 10;
export const RUNE_QUALITIES = 5;

export { RUNE_ESSENCE } from '../../../src/modules/rune/terms';

/** Both count from 1. */
export const runeId = (kind: number, quality: number) => `I3801${String(kind).padStart(2, '0')}${quality}`;

/** The kinds: the number, which is for good, the name, the sign on the stone, and what a level of the first quality gives. */
export const runeKinds: readonly [kind: number, name: string, sign: string, rates: Rates][] = [
  [1, '破军', '攻', { [P.MIN_ATK]: 8, [P.MAX_ATK]: 14 }],
  [2, '长生', '命', { [P.HP]: 220 }],
  [3, '磐石', '御', { [P.MIN_DEF]: 10, [P.MAX_DEF]: 17 }],
  [4, '狂澜', '暴', { [P.CRIT_DAM]: 15 }],
  [5, '不屈', '韧', { [P.CRIT_DEF]: 15 }],
  [6, '追魂', '追', { [P.APPEND_DAM]: 15 }],
  [7, '天罚', '罚', { [P.HURT_RATIO]: 0.001, [P.HP]: 150 }],
  [8, '金刚', '护', { [P.RHURT_RATIO]: 0.001, [P.HP]: 150 }],
  [9, '诛魔', '诛', { [P.SK_BOSSZENGSHANG]: 0.002, [P.APPEND_DAM]: 10 }],
  [10, '悟道', '悟', { [P.EXP_RATE]: 0.002, [P.HP]: 200 }],
];
