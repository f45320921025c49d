// What a good costs and how often it may be bought. The realm sells by these very functions.
import { GameEnum } from '../../core/GameEnum';
import { type Items, readItems } from '../../core/helpers/goods';
import type { Limit } from '../../ui/widgets/limitLine';
import { FastShopVo, type MeiritehuiVo, type ScretShopVo, type ShopVo } from './tables';

/** A window that no other feature opens. */
export const SHOP_BUY = 'Shop_buy';

/** Where quick buy leads when the nobility's allowance is spent. */
export const LINK_ID_MORE_PURCHASES = 593;
/** Which nobility allows how many more. */
export const TEXT_NOBLE_NEXT = 3810;

export type Good = ShopVo | FastShopVo | ScretShopVo | MeiritehuiVo;

/** The `shopId` of an item in quick buy. */
export const fastBuyId = (itemId: string) => `FASTBUY_${itemId}`;
/** The same of the mall's plain offer. */
export const mallId = (itemId: string) => `SHOP_${itemId}`;

/** Nobody is sold what he has yet to grow for. */
export const isSoldAt = (level: number, item: { readonly lv: number } | undefined) =>
  level >= (item?.lv ?? 0);

/** The first limit that a good sets. One that is marked as limited and sets none cannot be bought. */
export function limitOf(good: Good): Limit | undefined {
  const ever = good.maxCount || ('activityLimitNum' in good ? good.activityLimitNum : 0);
  if (good.personNum) return { period: 'day', most: good.personNum };
  if (ever) return { period: 'ever', most: ever };
  const isLimited = good.personWeekNum > 0 || good.type === GameEnum.LIMIT_SHOP;
  return isLimited ? { period: 'week', most: good.personWeekNum } : undefined;
}

/** Purchases that its limit still allows; endless without one. */
export function leftOf(good: Good, bought: number): number {
  return Math.max(0, (limitOf(good)?.most ?? Infinity) - bought);
}

/** Whether the nobility grants its purchases, at prices that rise through the day. */
export const isNoble = (good: FastShopVo) => good.isGuiZhu > 0;

/** Of the `count` purchases that follow those already bought, each at its own price. */
export function sumPrices(priceOf: (n: number) => number, bought: number, count: number): number {
  let total = 0;
  for (let n = bought + 1; n <= bought + count; n++) total += priceOf(n);
  return total;
}

export function totalOf(good: Good, bought: number, count: number): number {
  if (!(good instanceof FastShopVo && isNoble(good))) return good.price * count;
  return sumPrices((n) => good.getPriceByCount(n) ?? good.price, bought, count);
}

/** The good of so many purchases, and what comes with it. */
export function bought(good: Good, count: number): { own: Items; extras: Items[] } {
  const pairs = good instanceof FastShopVo ? good.buyAllItems.slice(1).filter(([id]) => id) : [];
  return {
    own: readItems(good.itemId, good.count * count),
    extras: pairs.map(([id, each]) => readItems(id, Number(each) * count)),
  };
}

/** What of that comes into the bag: some goods are used at once, and further entries and challenges count at once. */
export function gainsOf(good: Good, count: number): Items[] {
  const { own, extras } = bought(good, count);
  return good instanceof FastShopVo && (good.isUse || isNoble(good)) ? extras : [own, ...extras];
}

/** A double exchange costs something besides, and yields more. */
export const ExchangeType = { SINGLE: 1, DOUBLE: 2 } as const;
/** Asked before it. */
export const TIP_DOUBLE_EXCHANGE = 51_116;
