import type { ItemInfo } from '#proto/item';
import { Global } from '../../core/Global';
import type { Node } from '../../kit/display/Node';
import { View } from '../../kit/display/View';
import { timer } from '../../kit/time/Timer';
import { PropsViewHasBetter } from '../../ui/cells/PropsViewHasBetter';
import { TradeEnum } from './TradeEnum';
import type { TradeBagEntry } from './TradeModel';

const { MY, BAG, OTHER } = TradeEnum.CONTAINER_TYPE;
/** Milliseconds that a tooltip waits for the second half of a double click. */
const TIP_DELAY = 150;
const SIZE = 62;

/** An item of the trade window. A click shows its tooltip; a double click moves it between bag and offer. */
export class TradePropItem extends View {
  private readonly _cell = this.addChild(new PropsViewHasBetter());
  private _item: ItemInfo | undefined;

  /** `clicked` is the node whose clicks it takes, if not itself. */
  constructor(clicked?: Node) {
    super();
    this.size(SIZE, SIZE);
    Object.assign(this._cell, { hasName: false, hasLock: false, canClick: false });
    (clicked ?? this).on('click', this, this.onClick);
    (clicked ?? this).on('doubleclick', this, this.onDoubleClick);
    this.on('undisplay', this, this.dropTip);
  }

  set dataSource(entry: TradeBagEntry | undefined) {
    this._cell.dataSource = entry?.propData;
    this._item = entry?.gray ? undefined : entry?.propData;
    this.name = entry?.propData.id ?? '';
    this.visible = !!entry;
    this.gray = !!entry?.gray;
  }

  private get container(): number {
    return Global.model.trade.getContainTypeById(this._item?.realId ?? '');
  }

  private onClick() {
    if (this.container === OTHER) this.showTip();
    else timer.once(TIP_DELAY, this, this.showTip);
  }

  private showTip() {
    if (this._item) this._cell.tipHandler();
  }

  private dropTip() {
    timer.clear(this, this.showTip);
  }

  private onDoubleClick() {
    const { tips, trade, tradeProxy } = Global.model;
    const { _item: item, container } = this;
    this.dropTip();
    // A slow double click has let it open.
    tips.closeTooltip();
    if (!item || (container !== MY && container !== BAG) || !trade.checkEnough(['iNotLock'])) return;
    if (container === MY) tradeProxy.removeItem(trade.isInMyProps(item.realId) - 1);
    else if (trade.checkEnough(['lessThanMaxTradeNum'])) tradeProxy.addItem(item.position);
  }
}
