import { nested } from '../../core/tables/derived';
import type { NobleVo } from '../noble/tables';

export const TIP_NOBLE_NEEDED = 155;
export const TIP_STORE_FULL = 188;

/** What the hunt's store holds. */
export const STORE_CELLS = 200;

/** The stage of a wish value, from 1, by the setting "probability". Above every stage it is 1 again. */
export function wishStage(probability: string, wishValue: number): number {
  return nested(probability).findIndex(([next]) => wishValue < Number(next)) + 1 || 1;
}

/** The first level of nobility that grants something; nothing if none does. */
export function nobleFor(levels: Record<string, NobleVo>, grant: 'lotteryPackages' | 'digPrecious') {
  return Object.values(levels).find((level) => level[grant] === 1)?.lv;
}
