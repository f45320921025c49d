import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { pool } from '../../kit/events/Pool';
import { watchHoldings } from './currency';
import { showLimit } from './limitLine';
import type { Offer } from './Offer';
import { ShopCountUI } from './ShopCountUI';
import { UINumBarEx } from './UINumBar';

const POOL_SIGN = 'ShopCountMediator';

/** Asks how many of a good to buy. Dialogs and tooltips embed it, and call `onBuy` from a button of their own. */
export class ShopCountMediator extends ShopCountUI {
  static create(): ShopCountMediator {
    return pool.take<ShopCountMediator>(POOL_SIGN) ?? new ShopCountMediator();
  }

  private readonly _stepper = new UINumBarEx(this.numBar, (wanted, isMax) => this.setBuyNum(wanted, isMax));
  private _good: [shopId: string, shopType: number] | undefined;
  private _offer: Offer | undefined;
  private _buyNum = 0;
  /** What the opener or the player has asked for, also while the purse allows less. */
  private _wanted = 1;

  constructor() {
    super();
    watchHoldings(this, this.followPurse);
    // After a purchase, the answer may find the next one begun.
    this.on('display', this, () => MessageManager.on(EventEnum.LIMIT_SHOP_COUNT, this, this.countsArrived));
    this.on('undisplay', this, () =>
      MessageManager.off(EventEnum.LIMIT_SHOP_COUNT, this, this.countsArrived),
    );
  }

  recovery() {
    pool.put(POOL_SIGN, this.removeSelf());
  }

  /** `shopType` is a `SHOP_…` or `DP_EXCHANGE` of `GameEnum`. */
  initShop(shopId: string, shopType: number, count = 1) {
    const offer = contributions.store?.getOffer(shopId, shopType);
    this._good = [shopId, shopType];
    this._wanted = count;
    this.choose(offer, count);

    const limit = offer?.terms.limit;
    this.box_limit.visible = !!limit;
    if (limit) showLimit(this, limit, offer.terms.left);
    this.box_count.y = limit ? this.box_limit.height : 0;
    this.height = this.box_count.y + this.box_count.height;
    this.showTotal();
  }

  onBuy() {
    this._offer?.buy(this._buyNum);
  }

  private setBuyNum(wanted: number, isMax: boolean) {
    if (wanted !== this._buyNum) this._offer?.explain(wanted, isMax);
    if (this._offer) this._wanted = this._stepper.value || 1;
    this.showTotal();
  }

  private countsArrived() {
    if (this._good) this.initShop(...this._good, this._wanted);
  }

  /** Whoever was short and topped up can choose and buy at once. */
  private followPurse() {
    const { _offer: offer } = this;
    if (!offer || offer.cap === this._stepper.maxNum) return;
    this.choose(offer, this._buyNum === this._wanted ? undefined : this._wanted);
    this.showTotal();
  }

  /** The stepper reports these changes too, and they are no wishes of the player's. */
  private choose(offer: Offer | undefined, count: number | undefined) {
    this._offer = undefined;
    this._stepper.maxNum = offer?.cap ?? 0;
    if (count !== undefined) this._stepper.value = count;
    this._offer = offer;
  }

  private showTotal() {
    const terms = this._offer?.terms;
    this._buyNum = this._stepper.value;
    this.price.visible = !!terms;
    // Who can't pay even one sees what that would cost.
    if (terms) this.price.show(terms.paidIn, terms.total(this._buyNum || 1));
  }
}
