/*
 * Gives the settings pages their common life: build the view, label its foot, and fill it at
 * opening and after a reset. A page supplies makeView and updateView. Both buttons of the foot ask
 * first, and act only on a yes.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { MessageManager } from '../../../core/MessageManager';
import type { Button } from '../../../kit/display/Button';
import type { Node } from '../../../kit/display/Node';
import { UIBase } from '../../../ui/UIBase';

const TEXT_SWITCH_ACCOUNT = 3096;
const TEXT_RESTORE = 3097;
const TIP_RESTORE = 68;
const TIP_SWITCH_ACCOUNT = 69;

type WithFoot = Node & { readonly box_change: Button; readonly box_default: Button };

/** A page of the settings. It reads them when it shows and when the defaults are restored, not at every change. */
export abstract class SetPage<V extends WithFoot> extends UIBase<V> {
  protected abstract makeView(): V;
  abstract updateView(): void;

  protected override initMdr() {
    // The view has to exist before opened calls updateView, which writes into it.
    const { box_change, box_default } = (this._view = this.makeView());
    box_change.label = Lang.get(TEXT_SWITCH_ACCOUNT);
    box_default.label = Lang.get(TEXT_RESTORE);
    box_change.on('click', this, () => confirm(TIP_SWITCH_ACCOUNT, () => Global.reloadGame()));
    box_default.on('click', this, () => confirm(TIP_RESTORE, restoreDefaults));
  }

  /**
   * A page that overrides this must call super, or it keeps showing the old values after a reset.
   */
  protected override registerN() {
    this.subscribe(EventEnum.GAME_RESET, this.updateView);
  }

  protected override opened() {
    this.updateView();
  }
}

function confirm(tip: number, act: () => void) {
  Global.model.tips.showTip(tip, (yes) => yes && act());
}

function restoreDefaults() {
  // Reset first: the event makes the pages read the settings again.
  Global.model.settings.reset();
  MessageManager.event(EventEnum.GAME_RESET);
}
