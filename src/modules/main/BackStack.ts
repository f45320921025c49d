import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { type KeyInput, stage } from '../../kit/stage/Stage';
import { closeTopmost } from '../../ui/closeTopmost';
import { UIBase } from '../../ui/UIBase';
import { UIManager } from '../../ui/UIManager';

/**
 * Of the windows that can be returned to, one is open at a time, and the back button leads one step back. The main
 * screen is unseen while any full window is open.
 */
export class BackStack {
  private _curModule: UIBase | undefined;
  /** The window that the current one replaced. */
  private _prevModule: UIBase | undefined;
  private readonly _covering = new Set<UIBase>();

  constructor() {
    MessageManager.on(UIBase.SHOW, this, this.uiShowHandler);
    MessageManager.on(UIBase.HIDE, this, this.uiHideHandler);
    MessageManager.on(EventEnum.BACK, this, this.backHandler);
    stage.on('keydown', this, ({ key, typing }: KeyInput) => key === 'Escape' && !typing && closeTopmost());
  }

  private uiShowHandler(window: UIBase) {
    if (window.needHideMain) this.cover(window, true);
    if (!window.canBack) return;
    const replaced = this._curModule;
    if (replaced?.isShow) {
      if (replaced.name === window.name) return;
      // Its hiding empties the stack, so it is noted afterwards.
      replaced.setAside();
      this._prevModule = replaced;
    }
    this._curModule = window;
  }

  private uiHideHandler(window: UIBase) {
    // A window that asks before it closes may go only when the next one stands already.
    const isLate = window !== this._curModule && this._curModule?.isShow;
    if (window.canBack && !isLate) this._curModule = this._prevModule = undefined;
    if (this._covering.has(window)) this.cover(window, false);
  }

  /** One that stands above the current window leaves that as it is. */
  private backHandler(pressed: UIBase) {
    if (pressed === this._curModule) {
      this._prevModule?.comeBack();
      this._prevModule = undefined;
    }
    pressed.hide();
  }

  private cover(window: UIBase, isOpen: boolean) {
    if (isOpen) this._covering.add(window);
    else this._covering.delete(window);
    UIManager.changeMainUIVisible(!this._covering.size);
  }
}
