import type { IntKeyValue } from '#proto/base';
import { Global } from '../../core/Global';
import { readItems } from '../../core/helpers/goods';
import { checkIdEnoughByStr } from '../../core/helpers/requirements';
import { readLater } from '../../core/tables/readLater';
import type { Terms } from '../../ui/widgets/Offer';
import { limitGiftTables, type TimeLimitGiftShopVo } from './tables';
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

  get goods(): TimeLimitGiftShopVo[] {
    return this.timelimitGift[this.shopid]?.idlist.flatMap((id) => this.limitgiftshop[id] ?? []) ?? [];
  }

  /** Something is left that he may buy. */
  get hasOffer(): boolean {
    const isOffered = ({ id, checkmagic, checkLv }: TimeLimitGiftShopVo) =>
      this.termsOf(id)!.left > 0 && checkIdEnoughByStr(checkmagic, checkLv);
    return this.TimeLimit > Global.serverTime && this.goods.some(isOffered);
  }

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
