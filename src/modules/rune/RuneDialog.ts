/*
 * Gives the dialogs of the rune window their atlas and common set-up: a subclass passes its new
 * view to `adopt`, which wires the close button, stores the view and returns it.
 */
import type { Dialog } from '../../kit/display/Dialog';
import type { Node } from '../../kit/display/Node';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { UiModel } from '../../ui/UiModel';

/** A dialog of the rune window. */
export class RuneDialog<V extends Dialog & { btn_close: Node }, P = unknown> extends UIBase<V, P> {
  protected override _loadAssets = [`${UiModel.UI_PATH}Rune.atlas`];

  protected adopt(view: V): V {
    new CloseHandle(this, view.btn_close);
    this.mobileScaleShow(view);
    return (this._view = view);
  }
}
