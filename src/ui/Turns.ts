import { MessageManager } from '../core/MessageManager';
import { timer } from '../kit/time/Timer';
import { UIBase } from './UIBase';
import { UIManager } from './UIManager';

/**
 * Pop-ups that come up by themselves, and go by themselves, take turns: none lies over another of them, nor over a full
 * window that the player has opened. In the class of such a pop-up:
 *
 *     override show(params: P) {
 *       Turns.take(this, () => super.show(params));
 *     }
 */
export class Turns {
  /** Of each pop-up only the newest call waits. */
  private static readonly _waiting = new Map<UIBase, () => void>();
  private static _current: UIBase | undefined;

  static take(popup: UIBase, show: () => void) {
    if (popup.isShow) return show();
    this._waiting.set(popup, show);
    this.next();
  }

  private static next() {
    if (!this._current?.isShow && this._waiting.size)
      UIManager.mainParts.whenUncovered(this, () => this.begin());
  }

  private static begin() {
    const [popup, show] = [...this._waiting][0];
    this._waiting.delete(popup);
    this._current = popup;
    show();
    // It may have had nothing to show.
    if (!popup.isShow) this.next();
  }

  static {
    MessageManager.on(UIBase.HIDE, this, (window) => {
      if (window === this._current) timer.callLater(this, this.next);
    });
  }
}
