import type { AuctionData } from '#proto/auction';
import type { ItemInfo } from '#proto/item';
import { TIP_BAG_FULL } from '../../../core/commonWords';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { tradableItems } from '../../../core/helpers/tradable';
import { Lang } from '../../../core/Lang';
import { MessageManager } from '../../../core/MessageManager';
import { CloseHandle } from '../../../ui/CloseHandle';
import { HelpNotesHandle } from '../../../ui/HelpNotesHandle';
import { UIBase } from '../../../ui/UIBase';
import { UINumBar } from '../../../ui/widgets/UINumBar';
import { AuctionShowType, OFF_SALE } from '../terms';
import { NewSaleTipsUI } from './NewSaleTipsUI';

const TIP_RULES = 662;
const Text = { LIST: 3123, RELIST: 3124, TAKE_OFF: 3143, TAKE_BACK: 3144 } as const;
/** How far the main button stands from the middle when it has the other beside it. */
const BESIDE = 117;

type Subject = ItemInfo | AuctionData;
const isListing = (subject: Subject): subject is AuctionData => 'singleprice' in subject;

/** Puts an item of the bag up for sale; of an own listing it changes the price, or takes it off sale and back. */
export class MarketSaleTipMediator extends UIBase<InstanceType<typeof NewSaleTipsUI>, Subject> {
  private _count!: UINumBar;
  private _price!: UINumBar;
  // One of the two is its subject.
  private _listing: AuctionData | undefined;
  private _item: ItemInfo | undefined;
  private _isOnSale = false;
  private _itemId = '';
  private _category = '';
  /** The lowest price on the market, or else what the thing costs elsewhere; 0 when nobody knows. */
  private _reference = 0;
  /** He was told that he has to find the price himself. */
  private _isWarned = false;
  /** By item: what the player asked for it last. Who takes a sale back and puts it up again means the same price. */
  private readonly _asked = new Map<string, number>();

  override get mdrName() {
    return 'MarketSaleTipMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new NewSaleTipsUI());
    const maxNum = Global.model.market.terms.highestPrice;
    this.mobileScaleShow(ui);
    this._count = new UINumBar(ui.box_num, () => this.onUpDateCost());
    this._price = new UINumBar(ui.box_single_price, () => this.onUpDateCost(), { maxNum });
    ui.btn_up.on('click', this, this.putUp);
    ui.btn_down.on('click', this, this.takeDown);
    new CloseHandle(this, ui.btn_close);
    new HelpNotesHandle(ui.btn_help, TIP_RULES);
  }

  protected override registerN() {
    this.subscribe(EventEnum.MARKET_ALL_DATA, this.onUpDatePrice);
    this.subscribe(EventEnum.BAG_CHANGE, this.followItem);
  }

  protected override opened(subject: Subject) {
    const { market, marketProxy, props } = Global.model;
    const listing = (this._listing = isListing(subject) ? subject : undefined);
    this._item = isListing(subject) ? undefined : subject;
    this._itemId = listing?.itemid ?? subject.id;
    this._category = props.getPropVoByID(this._itemId)?.marketInfo ?? '';
    this._isOnSale = !!listing && listing.state !== OFF_SALE && !market.getIsOverdue(listing);
    this._isWarned = false;
    this._reference = props.getEquipVoById(this._itemId)?.auctionDefaultPrice || market.worthOf(this._itemId);
    this._count.maxNum = subject.count;
    this._price.value = listing?.singleprice ?? this._asked.get(this._itemId) ?? Math.max(this._reference, 1);
    this._view.box_item.show(this._itemId, subject.count);
    this.showMode();
    this.inquire(() => marketProxy.sendAuctionShow(AuctionShowType.CATEGORY, this._category));
    this.onUpDatePrice();
    // The bag may have changed since the item was pointed at, while the market loaded for example.
    this.followItem();
  }

  /** It is sold by its cell, so it must not be mistaken for what lies there by then. */
  private followItem() {
    if (!this._item) return;
    const { realId } = this._item;
    this._item = tradableItems().find((item) => item.realId === realId);
    if (this._item) this._count.maxNum = this._item.count;
    else this.hide();
  }

  private showMode() {
    const { _view: ui, _listing: listing } = this;
    ui.box_num.visible = !listing;
    ui.lb_count.text = listing?.count ?? '';
    ui.btn_up.label = Lang.get(listing ? Text.RELIST : Text.LIST);
    ui.btn_up.centerX = listing ? BESIDE : 0;
    ui.btn_down.label = Lang.get(this._isOnSale ? Text.TAKE_OFF : Text.TAKE_BACK);
    ui.btn_down.visible = !!listing;
  }

  private onUpDatePrice() {
    const listed = Global.model.market.allData[this._category] ?? [];
    const prices = listed.filter(({ itemid }) => itemid === this._itemId).map((one) => one.singleprice);
    const proposed = Math.max(this._reference, 1);
    if (prices.length) this._reference = Math.min(...prices);
    // Nobody shall give his goods away by just pressing the button; nor shall a stranger's trifle pull the price down.
    if (this._item && this._price.value === proposed) this._price.value = Math.max(proposed, this._reference);
    this._view.lb_min_price.text = this._reference || '暂无';
    this.onUpDateCost();
  }

  private onUpDateCost() {
    const ui = this._view;
    const price = this._price.value;
    const total = price * (this._listing?.count ?? this._count.value);
    ui.lb_all_price.text = total;
    ui.lb_service_charge.text = Global.model.market.terms.feeOf(total);
    ui.lb_num.text = this._reference ? `${Math.floor((price * 100) / this._reference)}%` : '';
  }

  private putUp() {
    const { autoUse, marketProxy, tips } = Global.model;
    const { _listing: listing, _item: item } = this;
    if (!this._reference && this._price.value === 1 && !this._isWarned) {
      this._isWarned = true;
      return tips.showCommonTip('此物暂无参考价，请先设定单价；再次点击则以1铜钱上架');
    }
    this._asked.set(this._itemId, this._price.value);
    if (listing) marketProxy.sendAuctionAgainSell(listing.id, this._price.value);
    else if (item) {
      autoUse.giveAway(item);
      marketProxy.sendAuctionSell(item.position, this._count.value, this._price.value);
    }
    marketProxy.sendAuctionShow(AuctionShowType.MINE);
    this.hide();
  }

  private takeDown() {
    const { marketProxy, props, tips } = Global.model;
    if (!this._listing) return;
    const { id, itemid, count, singleprice } = this._listing;
    this._asked.set(itemid, singleprice);
    if (this._isOnSale) {
      marketProxy.sendAuctionNoSell(id);
      MessageManager.event(EventEnum.MARKET_WITHDRAWN, itemid);
    } else if (!props.hasRoom([{ id: itemid, count, bind: false }])) return tips.showTip(TIP_BAG_FULL);
    else marketProxy.sendAuctionGetBack(id);
    marketProxy.sendAuctionShow(AuctionShowType.MINE);
    this.hide();
  }
}
