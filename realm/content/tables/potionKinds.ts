import { PropertyType as P } from '../../../src/core/attributes/PropertyType';
import type { Rates } from './ladders';

/** The tabs of the potions' window, with what one potion of the first grade gives. */
export const potionKinds: readonly { tab: string; name: string; rates: Rates }[] = [
  { tab: '生命', name: '长生露', rates: { [P.HP]: 100 } },
  { tab: '攻击', name: '虎力酒', rates: { [P.MIN_ATK]: 4, [P.MAX_ATK]: 6 } },
  { tab: '防御', name: '金身液', rates: { [P.MIN_DEF]: 5, [P.MAX_DEF]: 8 } },
  { tab: '暴击', name: '破煞浆', rates: { [P.CRIT_DAM]: 4, [P.CRIT_DEF]: 3 } },
];

/** Both count from 1. */
export const potionId = (kind: number, grade: number) => `I16112${kind}${grade}`;
