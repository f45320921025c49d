import { type Allowance, copyWithNoble, type NobleVo } from './tables';

/** Further purchases of entries that a level of nobility allows on a day with so many; for pages and server alike. */
export const purchasesLeft = (nobility: NobleVo | undefined, of: Allowance, bought: number) =>
  Math.max((nobility?.[of] ?? 0) - bought, 0);

/** The same by the number that a good names the allowance by; endlessly many of one that names none. */
export function granted(nobility: NobleVo | undefined, allowance: number, bought: number): number {
  const of = copyWithNoble[allowance];
  return of ? purchasesLeft(nobility, of, bought) : Infinity;
}
