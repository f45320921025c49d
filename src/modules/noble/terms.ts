import type { Allowance, NobleVo } from './tables';

/** Further purchases of entries that a level of nobility allows on a day with so many; for pages and server alike. */
export const purchasesLeft = (nobility: NobleVo | undefined, of: Allowance, bought: number) =>
  Math.max((nobility?.[of] ?? 0) - bought, 0);
