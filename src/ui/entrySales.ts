/** Further entries for today that are sold for gold. */
export interface EntrySale {
  readonly title: string;
  readonly bought: number;
  readonly mostPerDay: number;
  /** Of the day's n-th, from 1. */
  priceOf(n: number): number;
  buy(count: number): void;
}

declare module '../core/contributions' {
  interface Contributions {
    /** By the mode of `tips.showBuyCount`. */
    entrySales: Record<number, () => EntrySale>;
  }
}
