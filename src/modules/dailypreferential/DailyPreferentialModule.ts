/*
 * Runs the window of the daily offers, which holds one page at a time in box_ui. Opening starts on
 * the offers and asks the server about them; the answer reaches the page by event, not through
 * this class. Both tabs go through turnTo, which keeps the tabs, the hint and the page in step.
 */
import { Global } from '../../core/Global';
import { AppModule } from '../../ui/AppModule';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase, type WindowClass } from '../../ui/UIBase';
import { DailyPreferentialBuyMediator } from './DailyPreferentialBuyMediator';
import { DailyPreferentialExchangeMediator } from './DailyPreferentialExchangeMediator';
import { DailyPreferentialUI } from './layouts';

/** Three offers a day, and a shop for the coupons that come with them. */
export class DailyPreferentialModule extends UIBase<InstanceType<typeof DailyPreferentialUI>> {
  /**
   * The page now in the window, undefined until the first turn. It has to be hidden along with the
   * window.
   */
  private _page: UIBase | undefined;

  protected override initMdr() {
    const ui = (this._view = new DailyPreferentialUI());
    ui.btnLeft.on('click', this, () => this.turnTo(DailyPreferentialBuyMediator));
    ui.btnRight.on('click', this, () => this.turnTo(DailyPreferentialExchangeMediator));
    new CloseHandle(this, ui.btn_close);
  }

  protected override opened() {
    this.turnTo(DailyPreferentialBuyMediator);
    this.inquire(() => Global.model.dailyPreferentialProxy.sendDailyPreBuyInfo());
  }

  override hide() {
    this._page?.hide();
    super.hide();
  }

  private turnTo(type: WindowClass) {
    const ui = this._view;
    ui.btnLeft.selected = type === DailyPreferentialBuyMediator;
    ui.btnRight.selected = !ui.btnLeft.selected;
    // The shop's goods tell their own limits.
    ui.lb_text.text = `${ui.btnLeft.selected ? '每种礼包限购1次，' : ''}每日0点刷新`;
    // The old page goes before the new one is placed, so two never share the box. Turning to the
    // page already shown hides it and shows it again.
    this._page?.hide();
    this._page = AppModule.getInstance().viewOf(type);
    this._page.parent = ui.box_ui;
    this._page.show();
  }
}
