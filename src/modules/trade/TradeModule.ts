import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';
import { TradeEnum, TradeTip } from './TradeEnum';

/** The window of a running trade. Closing it cancels the trade. */
export class TradeModule extends UIModule {
  protected override readonly pages = [async () => (await import('./TradeMediator')).TradeMediator];

  protected override registerN() {
    this.subscribe(EventEnum.TRADE_SUCCESS, this.ended);
    this.subscribe(EventEnum.TRADE_FAILED, this.ended);
    this.subscribe(EventEnum.RECONNECTED, this.lost);
    this.subscribe(EventEnum.NOTICE_TO_LEAVE, this.somebodyLeft);
    this.subscribe(EventEnum.HURT_OTHER_OR_ME, () => this.hide());
  }

  /** The back button may lead here, and a trade may be over before its window has loaded. */
  protected override opened() {
    if (!Global.model.trade.curTradeTarget) this.ended();
  }

  override hide(notSend = false) {
    const { trade, tradeProxy } = Global.model;
    super.hide();
    trade.reset();
    if (!notSend) tradeProxy.confirmTrade(TradeEnum.CONFIRM_TYPE.CANCEL);
  }

  private ended() {
    this.hide(true);
  }

  /** Its last word may have been that both had confirmed; if not, the other side shall not wait. */
  private lost() {
    Global.model.tips.showCommonTip('连接曾中断，交易已结束，以背包中的物品为准');
    this.hide();
  }

  private somebodyLeft(id: string) {
    if (id !== Global.model.trade.curTradeTarget?.playerId) return;
    Global.model.tips.showTip(TradeTip.OUT_OF_SIGHT);
    this.hide();
  }
}
