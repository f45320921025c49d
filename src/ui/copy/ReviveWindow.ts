import { Global } from '../../core/Global';
import type { Dialog } from '../../kit/display/Dialog';
import { dialogs } from '../../kit/display/DialogManager';
import { layers } from '../layers';
import { LayoutManager } from '../LayoutManager';
import { UIBase } from '../UIBase';
import { UIManager } from '../UIManager';
import { CountDownTimer } from '../widgets/CountDownTimer';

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

  /** Gold is short. While the player tops up, the choice that he does it for must not run out. */
  protected offerTopUp() {
    this._count.isHeld = () => {
      const isCovered =
        dialogs.topmost || UIManager.isLoading() || this._view.parent?.children.at(-1) !== this._view;
      if (!isCovered) this._count.isHeld = undefined;
      return !!isCovered;
    };
    Global.model.user.diamondNotEnoughTip();
  }
}
