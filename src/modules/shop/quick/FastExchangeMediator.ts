/*
 * Changes one money into another, and offers for sale what the day's exchanges can't cover. `show`
 * only asks the server; the answer reaches `told`, which opens the popup or goes straight to
 * `sellRest`. After each exchange `exchanged` makes the same choice with the new count. `_curId`
 * tells which answers are meant for this popup, and `_wanted` holds the goal from which the
 * missing rest is worked out.
 */
import { TEXT_TIMES } from '../../../core/commonWords';
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import type { Showpiece } from '../../../ui/cells/Showpiece';
import { CloseHandle } from '../../../ui/CloseHandle';
import { color } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { currencyOf, watchHoldings } from '../../../ui/widgets/currency';
import type { FastExchangeVo } from '../tables';
import { ExchangeType, TIP_DOUBLE_EXCHANGE } from '../terms';
import { FastExchangeUI } from './FastExchangeUI';

/** `missing` is how much he lacks: what the day's exchanges don't bring of that is offered for sale. */
type Params = readonly [exchangeId: string, missing: number];

/** Changes one money into another, a few times a day. It shows only once the server has said that some are left. */
export class FastExchangeMediator extends UIBase<InstanceType<typeof FastExchangeUI>, Params> {
  private _curId = '';
  /** How much he needs to have. */
  private _wanted = 0;

  override get mdrName() {
    return 'FastExchangeMediator';
  }

  /**
   * A call while the popup is open changes nothing, so the goal of the first one stands.
   */
  override show(params: Params) {
    if (!this.isShow) this.openView(params);
  }

  private openView(params: Params) {
    const [exchangeId, missing] = params;
    this._curId = exchangeId;
    // A goal rather than a gap, because the holding changes with each exchange. Holding 300 and
    // missing 200 makes 500; once 150 have come in, `sellRest` offers 50.
    this._wanted = this.held + missing;
    // Drops the listener of an earlier question, so that one answer isn't handled twice. The new
    // one is in place before the question goes out.
    this.unSubscribeAll();
    this.subscribe(EventEnum.FAST_EXCHANGE_INFO, () => this.told(params));
    this.inquire(() => Global.model.shopProxy.FastExchangeInfoRqst(exchangeId));
  }

  private told(params: Params) {
    const { shop } = Global.model;
    // An answer about another exchange is treated like one with none left.
    if (shop.fastExchangeId === this._curId && shop.fastExchangeCount > 0) super.show(params);
    else this.sellRest();
  }

  private get held(): number {
    return Number(Global.model.user.heavenlyCoin);
  }

  private sellRest() {
    const { tips, props } = Global.model;
    // Worked out from the present holding, so nothing is offered once the goal is reached.
    const missing = this._wanted - this.held;
    this.hide();
    if (this._curId === GameEnum.EXCHANGE_HEAVENLY_COIN && missing > 0)
      tips.showFastBuy(props.tdb_id, 0, missing);
  }

  protected override initMdr() {
    const ui = (this._view = new FastExchangeUI());
    this.mobileScaleShow(ui);
    ui.btn_exchange.on('click', this, () => this.exchange(ExchangeType.SINGLE));
    ui.btn_doubleexchange.on('click', this, () => this.exchange(ExchangeType.DOUBLE));
    new CloseHandle(this, ui.btn_close);
    // Who is short may get more on the spot.
    watchHoldings(ui, () => this.showHeld());
  }

  protected override registerN() {
    this.subscribe(EventEnum.FAST_EXCHANGE, this.exchanged);
  }

  protected override opened() {
    const { _view: ui, row } = this;
    const { shop } = Global.model;
    ui.lb_surplusnum.text = shop.fastExchangeCount + Lang.get(TEXT_TIMES);
    // Without a row only the count is shown; `exchange` then does nothing either.
    if (!row) return;
    showAmount(ui.paid, row.consumeMagic, row.consumePar);
    this.showHeld();
    showAmount(ui.got, row.getMagic, row.getPar);
    ui.price.show(row.moreConsumeMagic, Number(row.moreConsumePar));
  }

  private showHeld() {
    const { _view: ui, row } = this;
    const isEnough = row && Global.model.props.checkConsumeByMagic(row.consumeMagic, row.consumePar);
    ui.paid.lb_name.color = isEnough ? color.enough : color.short;
  }

  private get row(): FastExchangeVo | undefined {
    return Global.model.shop.fastExchangeVos[this._curId];
  }

  private exchange(type: number) {
    const { props, shopProxy } = Global.model;
    const { row } = this;
    if (!row || !props.checkConsumeByMagic(row.consumeMagic, row.consumePar, true, this)) return;
    // Kept as a function because a double exchange hands it to `spend` along with its extra price,
    // while a single one runs it at once.
    const exchange = () => shopProxy.FastExchangeRqst(row.id, type);
    if (type === ExchangeType.SINGLE) return exchange();
    currencyOf(row.moreConsumeMagic).spend(Number(row.moreConsumePar), TIP_DOUBLE_EXCHANGE, exchange, this);
  }

  private exchanged() {
    const { fastExchangeId, fastExchangeCount } = Global.model.shop;
    if (fastExchangeId !== this._curId) return;
    // Fills the popup in again, as the count and the colour of the cost may have changed.
    if (fastExchangeCount > 0) this.opened();
    else this.sellRest();
  }
}

function showAmount(piece: Showpiece, kind: string, amount: string) {
  // `show` comes first, because the amount is put in front of the name that it leaves in the
  // label.
  piece.show(Global.model.props.getItemIdByMagic(kind));
  piece.lb_name.text = amount + piece.lb_name.text;
}
