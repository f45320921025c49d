import { PropertyType as P } from '../../../src/core/attributes/PropertyType';
import type { Rates } from './ladders';

/** The tabs of the potions' window, with what one potion of the first grade gives. */
export const potionKinds: readonly { type: number; tab: string; name: string; rates: Rates }[] = [
  { type: 1, tab: '生命', name: '长生露', rates: { [P.HP]: 100 } },
  { type: 2, tab: '攻击', name: '虎力酒', rates: { [P.MIN_ATK]: 4, [P.MAX_ATK]: 6 } },
  { type: 3, tab: '防御', name: '金身液', rates: { [P.MIN_DEF]: 5, [P.MAX_DEF]: 8 } },
  { type: 4, tab: '暴击', name: '破煞浆', rates: { [P.CRIT_DAM]: 4, [P.CRIT_DEF]: 3 } },
];

export const potionId = (type: number, grade: number) => `I16112${type}${grade}`;
