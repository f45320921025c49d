// The offers of each kind of shop.
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { Offer } from './Offer';
import { ShopVo } from './tables';
import { type Good, leftOf, limitOf, totalOf } from './terms';

/**
 * `bought` is fixed when the offer is made, so `left` and every total start from that same count.
 * Once more has been bought, a new offer has to be made.
 */
export function goodOffer(good: Good, bought: number): Offer {
  // Only a `ShopVo` of the limited type shows its limit; any other good gets `undefined` there.
  const showsLimit = good instanceof ShopVo && good.type === GameEnum.LIMIT_SHOP;
  return new Offer({
    paidIn: good.moneyType,
    maxBuyCount: good.maxBuyCount,
    left: leftOf(good, bought),
    limit: showsLimit ? limitOf(good) : undefined,
    total: (count) => totalOf(good, bought, count),
    send: (count) => Global.model.shopProxy.buyGoodsRqst(good.shopId, count),
  });
}

/** A good of the limited gifts: once it has been bought, its `maxBuyCount` is its limit. */
export function giftOffer(id: string): Offer | undefined {
  const { limitGift, limitGiftProxy } = Global.model;
  const gift = limitGift.limitgiftshop[id];
  if (!gift) return undefined;
  // Nothing is recorded here before the first purchase. With a `maxBuyCount` of 5, a recorded
  // value of 2 leaves 3; without a record `personNum` counts, and a 0 there sets no bound.
  const bought = limitGift.buyTimeList[id];
  return new Offer({
    paidIn: gift.moneyType,
    maxBuyCount: gift.maxBuyCount,
    left: bought ? gift.maxBuyCount - bought.value : gift.personNum || Infinity,
    // The price is flat: unlike in `goodOffer`, earlier purchases don't change it.
    total: (count) => gift.price * count,
    send: (count) => limitGiftProxy.buyitem(gift.id, count),
  });
}

/** An exchange of the daily offers, paid in items. */
export function exchangeOffer(id: string): Offer | undefined {
  const { tabBase, dailyPreferentialProxy } = Global.model;
  const exchange = tabBase.tbDailyPreExchangeData[id];
  if (!exchange) return undefined;
  return new Offer({
    paidIn: exchange.costParInfo[0],
    maxBuyCount: exchange.maxBuyCount,
    left: Infinity,
    total: (count) => exchange.price * count,
    send: (count) => dailyPreferentialProxy.sendDailyPreExchange(exchange.id, count),
  });
}
