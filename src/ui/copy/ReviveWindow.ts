import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MoneyType } from '../../core/helpers/goods';
import { MessageManager } from '../../core/MessageManager';
import type { Dialog } from '../../kit/display/Dialog';
import { dialogs } from '../../kit/display/DialogManager';
import { timer } from '../../kit/time/Timer';
import { MediatorDisPlayManager } from '../effects/MediatorDisPlayManager';
import { layers } from '../layers';
import { LayoutManager } from '../LayoutManager';
import { UIBase } from '../UIBase';
import { UIManager } from '../UIManager';
import { CountDownTimer } from '../widgets/CountDownTimer';
import { currencyOf } from '../widgets/currency';

/** Asked before gold goes. */
const TIP_STAND_UP = 51_134;

/** Base of the windows in which the dead wait for their revival, or pay for it. */
export abstract class ReviveWindow<V extends Dialog> extends UIBase<V, undefined> {
  protected override _needHideMain = true;
  protected _count!: CountDownTimer;

  /** Of the main screen, so it stays when a way through the world closes all windows. */
  constructor() {
    super(layers.layHudContainer);
  }

  /** Over what the player was reading when he fell. What he opens from here, as to top up, comes over it. */
  protected override addToParent() {
    layers.layUiContainer.addChild(this._view);
  }

  /** Nothing hides his choice: neither a talk or a pop-up that is open, nor what was on its way when he fell. */
  protected override registerN() {
    for (const dialog of dialogs.all.toReversed()) dialogs.clickBeside(dialog);
    // By then those have gone that make way by themselves, and come back.
    timer.callLater(MediatorDisPlayManager, MediatorDisPlayManager.removeModuleByParent, [
      [layers.layTopContainer],
    ]);
    this.subscribe(UIBase.SHOW, () => this._count.isHeld || this.addToParent());
  }

  protected countDown(show: (seconds: number) => void) {
    this._count = new CountDownTimer(this._view, show);
  }

  protected override opened() {
    const ui = this._view;
    this._count.isHeld = undefined;
    this.mobileScaleShow(ui);
    // Only the manager of pop-ups does that by itself.
    ui.scale = ui.clientScale;
    LayoutManager.center(ui);
  }

  /** He may stand up where he lies, for gold: not by the tap that was meant for his foe. */
  protected offerSpot(price: number, standUp: () => void) {
    const gold = currencyOf(MoneyType.GOLD);
    if (gold.held < price) this.offerTopUp();
    else {
      gold.spend(price, TIP_STAND_UP, () => this.isShow && standUp());
      // The choice must not run out behind the question.
      this._count.isHeld = () => {
        const isAsked = !Global.isRest && !!dialogs.topmost;
        if (!isAsked) this._count.isHeld = undefined;
        return isAsked;
      };
    }
  }

  override hide() {
    super.hide();
    MessageManager.event(EventEnum.HIDE_ALERT, { tipId: TIP_STAND_UP });
  }

  /**
   * Gold is short. The choice must not run out while the player tops up for it: he has the whole time again when he is
   * back. Who has gone away meanwhile doesn't lie there for ever.
   */
  private offerTopUp() {
    this._count.isHeld = () => {
      const isAway = !Global.isRest && (dialogs.topmost || UIManager.isLoading() || this.isCovered);
      if (!isAway) this.opened();
      return !!isAway;
    };
    Global.model.user.diamondNotEnoughTip((yes) => yes && this.clearBelow());
  }

  private get isCovered(): boolean {
    return layers.layUiContainer.children.findLast(({ visible }) => visible) !== this._view;
  }

  /** The top-up would turn a page down there, or lead back to what he was reading. */
  private clearBelow() {
    for (const window of Object.values(UIManager.allModuleInstance))
      if (window !== this && window?.getView()?.parent === layers.layUiContainer) window.hide();
  }
}
