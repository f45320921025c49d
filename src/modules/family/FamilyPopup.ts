import { EventEnum } from '../../core/EventEnum';
import type { Dialog } from '../../kit/display/Dialog';
import type { Node } from '../../kit/display/Node';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { familyAtlas } from './look';

/** A dialog of the guild. It brings the guild's pictures, so it can open anywhere. */
export class FamilyPopup<V extends Dialog, P = unknown> extends UIBase<V, P> {
  protected override _loadAssets = [familyAtlas()];

  /** Without the guild its buttons would only be refused. */
  private watchMembership() {
    this.subscribe(EventEnum.FAMILY_EXIT, this.hide);
  }

  /** For `initMdr`: takes the view, and the buttons that only close it. */
  protected use(view: V, closers: (view: V) => Node[]): V {
    this._view = view;
    view.on('display', this, this.watchMembership);
    this.mobileScaleShow(view);
    for (const button of closers(view)) new CloseHandle(this, button);
    return view;
  }
}
