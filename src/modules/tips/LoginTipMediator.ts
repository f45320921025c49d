/*
 * Shows a message with a yes button and, where a cancel handler is given, a second button. The
 * clicks are wired once and look up `_tip` only when they happen, so they run the handlers of the
 * latest tip shown. A newer tip replaces the one before it, whose handlers are dropped.
 */
import { Global } from '../../core/Global';
import { ViewTools } from '../../core/helpers/ViewTools';
import { UIBase } from '../../ui/UIBase';
import { LoginTipUI } from './LoginTipUI';

interface LoginTip {
  msg: string;
  yesHandler?: () => void;
  cancelHandler?: () => void;
}

/** Tells of a lost or taken connection, with one or two ways on. Only its buttons close it. */
export class LoginTipMediator extends UIBase<InstanceType<typeof LoginTipUI>, LoginTip> {
  private _tip: LoginTip = { msg: '' };

  protected override initMdr() {
    const ui = (this._view = new LoginTipUI());
    ui.isShowEffect = false;
    Global.shieldDialogOnSideObj[ui.$_GID] = true;
    ViewTools.initialHtmlDiv(ui.html_txt, 8, 16);
    ui.html_txt.width = 350;
    ui.box_sure.on('click', this, () => this.choose(this._tip.yesHandler));
    ui.box_cancel.on('click', this, () => this.choose(this._tip.cancelHandler));
    ui.btn_close.on('click', this, () => this.choose(this._tip.cancelHandler));
  }

  override show(tip: LoginTip) {
    super.show(tip);
    if (!this.isShow) return;
    this._tip = tip;
    const ui = this._view;
    ui.html_txt.html = tip.msg;
    ui.box_cancel.visible = !!tip.cancelHandler;
    // A lone button is centred: (452 - 130) / 2 = 161. Beside the other, 245 leaves 77 at the
    // right, as much as that one has at the left.
    ui.box_sure.x = tip.cancelHandler ? 245 : 161;
  }

  private choose(handler?: () => void) {
    // Hides first: a handler may show the next tip, which this would otherwise close.
    this.hide();
    handler?.();
  }
}
