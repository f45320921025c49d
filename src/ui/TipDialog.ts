import type { Dialog } from '../kit/display/Dialog';
import { dialogs } from '../kit/display/DialogManager';
import { UIBase } from './UIBase';
import { UIEnum } from './UIEnum';

/** Darker than the usual shade; closing any dialog brings that back. */
export const TIP_SHADE = 0.8;

/** A small dialog that is filled anew each time it is shown, also while it is open. */
export abstract class TipDialog<V extends Dialog, P = void> extends UIBase<V, P> {
  /** As far as the stage has room for it. */
  protected readonly scale: number = UIEnum.uiScale;

  /** May change the view's height, or close it. */
  protected abstract fill(params: P): void;

  protected override opened(params: P) {
    this.fill(params);
    if (!this.isShow) return;
    // Its height may have changed, and another dialog may have opened over it.
    this.mobileScaleShow(this._view, this.scale);
    this._view.popup();
    dialogs.maskAlpha = TIP_SHADE;
  }
}
