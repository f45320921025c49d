import { TIP_MONEY_SHORT, TIP_SOLD_OUT } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { MoneyType, readItems } from '../../core/helpers/goods';
import type { Load } from '../../core/helpers/room';
import { type Currency, currencyOf } from './currency';
import type { Limit } from './limitLine';

const TIP_TOO_MANY = 99;
const TIP_ITEM_SHORT = 697;
const TIP_NOT_FOR_SALE = 903;
/** Contribution and points have tips of their own. */
const shortTips: Record<number | string, number | undefined> = {
  [MoneyType.FAMILY_MONEY]: 92,
  [MoneyType.POINTS]: 856,
};

/** What a good is sold for, and how often. */
export interface Terms {
  /** A money type, or the id of the item that pays. */
  readonly paidIn: number | string;
  /** Most purchases at once. */
  readonly maxBuyCount: number;
  /** Purchases that are left to the player; endless without a limit. */
  readonly left: number;
  /** Only a limit that the player is to see. */
  readonly limit?: Limit;
  total(count: number): number;
  /** What so many purchases bring. */
  gains(count: number): readonly Load[];
  send(count: number): void;
}

declare module '../../core/contributions' {
  interface Contributions {
    /** Goods of other features that the count panel sells: by `shopType`, from the good's id. */
    offers: Record<number, (id: string) => Terms | undefined>;
    /** Who sells: the shop. */
    store: {
      /** `shopType` is a `SHOP_…` or `DP_EXCHANGE` of `GameEnum`. */
      getOffer(shopId: string, shopType: number): Offer | undefined;
      /** Of an item in quick buy. */
      boughtToday(itemId: string): number;
      buy(shopId: string, count: number): void;
    };
  }
}

/** Something that is bought in a quantity: how many the player can have, and why not more. */
export class Offer {
  private readonly _currency: Currency;

  constructor(readonly terms: Terms) {
    this._currency = currencyOf(terms.paidIn);
  }

  /** The most that money, the limit and one purchase allow. */
  get cap(): number {
    let [most, tooMany] = [0, Math.min(this.terms.maxBuyCount, this.terms.left) + 1];
    // Prices may rise from one purchase to the next, so the money is not simply divided.
    while (tooMany - most > 1) {
      const count = Math.floor((most + tooMany) / 2);
      if (this.canAfford(count)) most = count;
      else tooMany = count;
    }
    return most;
  }

  canAfford(count: number): boolean {
    return this.terms.total(count) <= this._currency.held;
  }

  /** Tells why a count that the player asked for is not to be had; the max button asks for no more than there is. */
  explain(wanted: number, isMax: boolean) {
    const { tips } = Global.model;
    if (wanted < 1) return;
    if (!this.canAfford(1)) this.tellShort(1);
    else if (!this.canAfford(wanted)) {
      if (!isMax) tips.showTip(shortTips[this.terms.paidIn] ?? TIP_MONEY_SHORT);
    } else if (wanted > this.terms.maxBuyCount) tips.showTip(TIP_TOO_MANY);
  }

  /** Asks the server for it, or tells why not. */
  buy(count: number) {
    const { tips, props } = Global.model;
    if (this.terms.maxBuyCount <= 0) tips.showTip(TIP_NOT_FOR_SALE);
    else if (this.terms.left <= 0) tips.showTip(TIP_SOLD_OUT);
    else if (!count || !this.canAfford(count)) this.tellShort(count || 1);
    else if (props.checkBagCellNum(props.cellsFor(this.terms.gains(count), this.price(count))))
      this.terms.send(count);
  }

  /** The last of the coupons that pay make room for what they bring. */
  private price(count: number): Load[] {
    return [readItems(this._currency.id, this.terms.total(count))];
  }

  private tellShort(count: number) {
    if (typeof this.terms.paidIn === 'number') this._currency.tellShort(this.terms.total(count));
    else Global.model.tips.showTip(TIP_ITEM_SHORT, null, this._currency.name);
  }
}
