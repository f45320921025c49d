import type { PropertyInfo } from '#proto/property';

/** A sprite's properties by their number, to four decimals. */
export function parserProperty(list: readonly PropertyInfo[]): Record<number, number> {
  const base: Record<number, number> = {};
  for (const { type, value } of list) base[type] = Math.round(value * 10_000) / 10_000 || 0;
  return base;
}
