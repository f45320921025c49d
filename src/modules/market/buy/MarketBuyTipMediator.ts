/*
 * Takes a purchase from the question to the request. The confirming button leads to
 * onClickHandler, which looks at the bag and then at the money: whoever has enough buys at once,
 * anyone else is asked whether gold may cover the rest. A yes goes through toBuyHandler, which
 * checks again before buy closes the dialog and sends the request.
 */
import type { AuctionData } from '#proto/auction';
import { Global } from '../../../core/Global';
import { standIns } from '../../../core/helpers/goods';
import { Lang } from '../../../core/Lang';
import { timer } from '../../../kit/time/Timer';
import { CloseHandle } from '../../../ui/CloseHandle';
import { UIBase } from '../../../ui/UIBase';
import { AuctionShowType } from '../terms';
import { BuyTipsUI } from './BuyTipsUI';

const TIP_EXCHANGE = 664;
const TEXT_ASK = 3548;

/** What changes hands there is never bound. */
const gainsOf = ({ itemid: id, count }: AuctionData) => [{ id, count, bind: false }];
const totalOf = ({ singleprice, count }: AuctionData) => singleprice * count;
/**
 * Above zero while money is missing: 3 pieces at 900 cost 2700, so with 2000 in hand the shortfall
 * is 700. Without user data the player counts as having none.
 */
const shortfallOf = (listing: AuctionData) => totalOf(listing) - (Global.model.user.userData?.money ?? 0);

/** Asks before a listing is bought, and offers gold for the money that is missing. */
export class MarketBuyTipMediator extends UIBase<InstanceType<typeof BuyTipsUI>, AuctionData> {
  protected override initMdr() {
    const ui = (this._view = new BuyTipsUI());
    this.mobileScaleShow(ui);
    ui.btn_sure.on('click', this, this.onClickHandler);
    new CloseHandle(this, ui.btn_cancel);
    new CloseHandle(this, ui.btn_close);
  }

  protected override opened(listing: AuctionData) {
    const ui = this._view;
    ui.box_icon.show(listing.itemid, listing.count);
    ui.lb_num.show(standIns.money, totalOf(listing));
    ui.htm_text.html = Lang.get(TEXT_ASK, totalOf(listing));
  }

  override hide() {
    // The offer may still be waiting for its frame; without this it would appear after the dialog
    // has gone.
    timer.clear(this, this.offerTopUp);
    super.hide();
  }

  private onClickHandler() {
    const { market, props, tips } = Global.model;
    const listing = this._params;
    // The bag comes before the money, so that nobody is asked to exchange gold for goods he has no
    // room for.
    if (!listing || !props.checkBagCellNum(gainsOf(listing))) return;
    if (shortfallOf(listing) <= 0) return this.buy(listing, 0);
    const { gold, money } = market.terms.exchangeFor(shortfallOf(listing));
    // The callback holds on to this listing, so the answer counts for the one that was asked
    // about, whatever _params holds by then.
    tips.showTip(TIP_EXCHANGE, (yes) => yes && this.toBuyHandler(listing, gold), gold, money);
  }

  /** The server does the exchange with the purchase. */
  private toBuyHandler(listing: AuctionData, gold: number) {
    // The bag is checked a second time because it can change while the question stands open. The
    // gold is compared here for the first time.
    const { props, user } = Global.model;
    // The next question has to wait until this one has closed.
    if (gold > (user.userData?.gold ?? 0)) timer.frameOnce(1, this, this.offerTopUp);
    else if (props.checkBagCellNum(gainsOf(listing))) this.buy(listing, gold);
  }

  private offerTopUp() {
    Global.model.user.diamondNotEnoughTip();
  }

  private buy({ id, singleprice }: AuctionData, gold: number) {
    this.hide();
    const { market, marketProxy } = Global.model;
    marketProxy.sendAuctionBuy(id, singleprice, gold);
    // Sent after the purchase, so that the answer can already show what is left in the category.
    marketProxy.sendAuctionShow(AuctionShowType.CATEGORY, market.browsed);
  }
}
