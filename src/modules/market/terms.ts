// The market's rules that client and realm must agree on.
import { NumberUtils } from '../../core/helpers/NumberUtils';
import { names } from '../../core/names';
import { MINUTE } from '../../core/timeUnits';

/** Its windows. */
export const MARKET_SALE = 'Market_sale';
export const MARKET_BUY = 'Market_buy';
export const MARKET = 'Market';

/** The system of the market. */
export const ID_MARKET = 47;

/** What a request 666 asks for. */
export const AuctionShowType = { CATEGORY: 0, MINE: 1, RECORDS: 2 } as const;
export const RecordType = { BOUGHT: 0, SOLD: 1 } as const;
/** The `state` of a listing that is no longer on sale. */
export const OFF_SALE = 1;
/** The category that holds all others. A sub-type of 0 likewise holds all of its main type. */
export const EVERYTHING = '0,0';

export class MarketTerms {
  constructor(private readonly _setting: (key: string) => string | undefined) {}

  get defaultCategory(): string {
    return this._setting('AuctionDefaultShow') ?? EVERYTHING;
  }

  /** Milliseconds that a listing stays on sale. */
  get saleTime(): number {
    return this.number('AuctionSellTime') * MINUTE;
  }

  /** Of a listing, in milliseconds; 0 once it is off sale by itself. */
  timeLeft(listedAt: number, now: number): number {
    return Math.max(0, listedAt + this.saleTime - now);
  }

  get highestPrice(): number {
    return this.number('AuctionSellPriceMax');
  }

  get mostListings(): number {
    return this.number('AuctionMaxCount');
  }

  feeOf(total: number): number {
    return NumberUtils.cut(total * this.number('AuctionPoundage')) || 1;
  }

  /** The gold that makes up for so much missing money, and the money that it brings. */
  exchangeFor(shortfall: number): { gold: number; money: number } {
    const unit = this.number(MarketSetting.TreasureRatio);
    const units = Math.ceil(shortfall / unit);
    return { gold: units * this.number(MarketSetting.DiamondRatio), money: units * unit };
  }

  /** Money for a good that costs so much gold elsewhere. */
  worthOf(gold: number): number {
    return (gold / this.number(MarketSetting.DiamondRatio)) * this.number(MarketSetting.TreasureRatio);
  }

  private number(key: string): number {
    return Number(this._setting(key));
  }
}

/** So much money is had for so much gold, when a purchase needs it. */
export const MarketSetting = names(['TreasureRatio', 'DiamondRatio']);
