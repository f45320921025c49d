/*
 * Wraps the page of price tiers in a popup with a close button. The popup lends the page its box
 * and hands it a callback that closes both, so starting a payment ends the window.
 */
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { AppModule } from '../../../ui/AppModule';
import { CloseHandle } from '../../../ui/CloseHandle';
import { UIBase } from '../../../ui/UIBase';
import { FirstChargeMediator } from './FirstChargeMediator';
import { ChargeCommonUI } from './layouts';

/** The first top-up as price tiers. No button leads here: its name belongs to `FirstTopUpModule`. */
export class FirstChargeModule extends UIBase<InstanceType<typeof ChargeCommonUI>> {
  private readonly _page = AppModule.getInstance().viewOf(FirstChargeMediator);

  /**
   * Does nothing once the first top-up is no longer on offer, whoever asks for the window.
   */
  override show() {
    if (Global.model.systemPrem.checkIsShowBtn(GameEnum.ID_FIRST_CHARGE)) super.show();
  }

  protected override initMdr() {
    this._view = new ChargeCommonUI();
    new CloseHandle(this, this._view.btn_close);
  }

  protected override opened() {
    // The page is put into the box before it is shown.
    this._page.parent = this._view.box_ui;
    this._page.show(() => this.hide());
    MessageManager.event(EventEnum.FIRSTCHAR_TIPS);
  }

  /**
   * The page goes first: it has its own closing work, such as telling the hosting page, which
   * hiding the popup alone would not call for.
   */
  override hide() {
    this._page.hide();
    super.hide();
  }
}
