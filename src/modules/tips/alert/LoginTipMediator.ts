import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { removeFrom } from '../../../core/helpers/lists';
import { ViewTools } from '../../../core/helpers/ViewTools';
import { MessageManager } from '../../../core/MessageManager';
import { UIBase } from '../../../ui/UIBase';
import { LoginTipUI } from './LoginTipUI';

/** What stands on the buttons. */
export type Captions = readonly [yes: string, cancel?: string];

interface LoginTip {
  msg: string;
  yesHandler?: () => void;
  cancelHandler?: () => void;
  captions?: Captions;
}

/**
 * Tells of a lost or taken connection, with one or two ways on. Only its buttons close it, and whoever has found another
 * way on. Its code comes with the start: without a connection it could not be fetched.
 */
export class LoginTipMediator extends UIBase<InstanceType<typeof LoginTipUI>, LoginTip> {
  /** The first one shows. A failing network fails in several places, and each needs its answer to go on. */
  private readonly _tips: LoginTip[] = [];

  protected override initMdr() {
    const ui = (this._view = new LoginTipUI());
    ui.isShowEffect = false;
    this.mobileScaleShow(ui);
    Global.shieldDialogOnSideObj[ui.$_GID] = true;
    ViewTools.initialHtmlDiv(ui.html_txt, 8, 18);
    ui.html_txt.width = 384;
    ui.box_sure.on('click', this, () => this.choose(this._tips[0].yesHandler));
    ui.box_cancel.on('click', this, () => this.choose(this._tips[0].cancelHandler));
    ui.btn_close.on('click', this, () => this.choose(this._tips[0].cancelHandler));
  }

  /** What says the same as an open one takes its place. */
  override show(tip: LoginTip) {
    // The loading screen would cover it.
    MessageManager.event(EventEnum.LOADING_ZORDER);
    const alike = this._tips.findIndex(({ msg }) => msg === tip.msg);
    this._tips.splice(alike < 0 ? this._tips.length : alike, 1, tip);
    super.show(tip);
    if (this.isShow) this.fill();
  }

  override hide() {
    this._tips.length = 0;
    super.hide();
  }

  private fill() {
    const ui = this._view;
    const { msg, cancelHandler, captions: [yes, cancel = '取 消'] = ['确 定'] } = this._tips[0];
    ui.html_txt.html = msg;
    ui.html_txt.y = Math.round((ui.box_sure.y - ui.html_txt.height) / 2) + 10;
    ui.btn_sure.label = yes;
    ui.btn_cancel.label = cancel;
    // With one way on there is nothing to close: the player would stay before a still screen.
    ui.box_cancel.visible = ui.btn_close.visible = !!cancelHandler;
    ui.box_sure.x = cancelHandler ? 245 : 161;
  }

  private choose(handler?: () => void) {
    this.remove(this._tips[0]);
    handler?.();
  }

  /** It has answered itself. */
  takeBack(msg: string) {
    this.remove(this._tips.find((tip) => tip.msg === msg));
  }

  private remove(tip?: LoginTip) {
    if (!removeFrom(this._tips, tip)) return;
    if (this._tips.length) this.fill();
    else this.hide();
  }
}
