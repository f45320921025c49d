import type { IntKeyValue } from '#proto/base';
import { Global } from '../../core/Global';
import { readItems } from '../../core/helpers/goods';
import { readLater } from '../../core/tables/readLater';
import type { Terms } from '../../ui/widgets/Offer';
import { limitGiftTables } from './tables';
import { leftOf } from './terms';

/** The gift that is on sale for a time. */
export class LimitGiftModel extends readLater(limitGiftTables) {
  /** The server time at which the sale ends. */
  TimeLimit = 0;
  /** A key of `timelimitGift`. */
  shopid = 0;
  /** Purchases, by the id of the good. */
  buyTimeList: Record<string, IntKeyValue | undefined> = {};
  /** Purchases that he can still put to use, by the id of the good; of most, endlessly many. */
  useful: Record<string, number | undefined> = {};

  termsOf(id: string): Terms | undefined {
    const gift = this.limitgiftshop[id];
    if (!gift) return undefined;
    return {
      paidIn: gift.moneyType,
      maxBuyCount: gift.maxBuyCount,
      left: Math.min(leftOf(gift, this.buyTimeList[id]?.value), this.useful[id] ?? Infinity),
      total: (count) => gift.price * count,
      gains: (count) => [readItems(gift.itemid, gift.count * count)],
      send: (count) => Global.model.limitGiftProxy.buyitem(gift.id, count),
    };
  }
}
