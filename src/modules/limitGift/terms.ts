/** Its window. */
export const LIMITGIFT = 'LimitGift';

/** The system of the goods for a limited time. */
export const ID_LIMITGIFT = 29_104;

/** The shop of its goods, for the tooltip that sells. */
export const SHOP_LIMITGIFT = 3;

/**
 * How many more of a good he may buy in this sale; endlessly many without a limit. Before his first purchase the limit is
 * `personNum`, afterwards `maxBuyCount`.
 */
export const leftOf = (
  { maxBuyCount, personNum }: { readonly maxBuyCount: number; readonly personNum: number },
  bought = 0,
) => (bought ? maxBuyCount - bought : personNum || Infinity);
