/*
 * Shows the running trade as the model holds it. The events carry no data, so each handler reads
 * the model afresh and redraws one side, or just the button. A click only sends a request through
 * the proxy; the page changes when the answer has changed the model and raised an event.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { color, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { TradeEnum } from './TradeEnum';
import { TradeUI } from './TradeUI';

const { BEFORE_LOCK, LOCK, BEFORE_TRADE, TRADE } = TradeEnum.STATUS;
const TEXT_HIS_ITEMS = 3265;
/**
 * A status without an entry here gets the caption for confirming.
 */
const captions: Record<number, string | undefined> = { [BEFORE_LOCK]: '锁 定', [LOCK]: '已锁定' };

/** Both offers, the bag, and the button that first locks and then confirms. */
export class TradeMediator extends UIBase<InstanceType<typeof TradeUI>> {
  override get mdrName() {
    return 'TradeMediator';
  }

  protected override initMdr() {
    this._view = new TradeUI();
    this._view.btn_lock.on('click', this, this.proceed);
  }

  protected override registerN() {
    this.subscribe(EventEnum.I_TRADE_ADD_ITEM, this.showMine);
    this.subscribe(EventEnum.LOCK_MY_TRADE, this.showMine);
    // Items are offered by their cells, and loot may have come or gone.
    this.subscribe(EventEnum.BAG_CHANGE, this.showMine);
    this.subscribe(EventEnum.UPDATE_LV, this.showMine);
    this.subscribe(EventEnum.OTHER_TRADE_ADD_ITEM, this.showHis);
    this.subscribe(EventEnum.LOCK_OTHER_TRADE, this.showHis);
    // These two touch only the button, because the offers and the lock masks stay the same once
    // both sides have locked.
    this.subscribe(EventEnum.ENTER_BEFORE_TRADE, this.showButton);
    this.subscribe(EventEnum.I_CONFIRM_TRADE, this.showButton);
  }

  protected override opened() {
    this.showMine();
    this.showHis();
  }

  private showMine() {
    const { trade } = Global.model;
    const ui = this._view;
    const bag = trade.getForSaleArr();
    ui.list_my.array = trade.getMyProps();
    ui.list_0.array = bag;
    ui.img_empty.showIf(!bag.length);
    // The mask stays on through the later statuses too: BEFORE_TRADE is 2, which is still at least
    // LOCK, 1.
    ui.img_lock_my.visible = trade.myStatus >= LOCK;
    this.showButton();
  }

  private showHis() {
    const { trade } = Global.model;
    const ui = this._view;
    // His confirmation arrives by LOCK_OTHER_TRADE as well, so the status has to tell a lock from
    // a confirmation.
    const hasConfirmed = trade.otherStatus === TRADE;
    const name = trade.curTradeTarget?.playerName ?? '';
    ui.lb_player.text = hasConfirmed ? `${name} 已确认` : name + Lang.get(TEXT_HIS_ITEMS);
    ui.lb_player.color = hasConfirmed ? color.enough : text.heading.color;
    ui.list_other.array = trade.getOtherProps();
    ui.img_lock_other.visible = trade.otherStatus >= LOCK;
  }

  private showButton() {
    const { myStatus } = Global.model.trade;
    const ui = this._view;
    const isMyTurn = myStatus === BEFORE_LOCK || myStatus === BEFORE_TRADE;
    ui.btn_lock.label = captions[myStatus] ?? '确认交易';
    ui.box_lock.gray = !isMyTurn;
    ui.btn_lock.mouseEnabled = isMyTurn;
  }

  private proceed() {
    const { trade, tradeProxy } = Global.model;
    // Room in the bag is checked only before confirming, since BEFORE_TRADE is reached after both
    // sides have locked.
    if (trade.myStatus === BEFORE_LOCK) tradeProxy.lockTrade();
    else if (trade.myStatus === BEFORE_TRADE && trade.checkEnough(['myEnoughBag']))
      tradeProxy.confirmTrade(TradeEnum.CONFIRM_TYPE.CONFIRM);
  }
}
