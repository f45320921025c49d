import { type Allowance, copyWithNoble, type NobleVo } from './tables';

/** Further purchases of entries that a level of nobility allows on a day with so many; for pages and server alike. */
export const purchasesLeft = (nobility: NobleVo | undefined, of: Allowance, bought: number) =>
  Math.max((nobility?.[of] ?? 0) - bought, 0);

/** The same for a good of a shop, whose row names its allowance by a number; without one it is sold endlessly. */
export function granted(nobility: NobleVo | undefined, allowance: number, bought: number): number {
  const of = copyWithNoble[allowance];
  return of ? purchasesLeft(nobility, of, bought) : Infinity;
}
