import type { Node } from '../kit/display/Node';
import { timer } from '../kit/time/Timer';
import { Turns } from './Turns';
import { UIBase } from './UIBase';

/** A pop-up that comes by itself, and may have several things to tell at once: it tells them one after another. */
export class SerialPopup<V extends Node, P> extends UIBase<V, P> {
  /** Whose turn it is among the others: `Turns.answer` for what answers a step of the player. */
  protected readonly lineUp: 'take' | 'answer' = 'take';
  private _due: P[] = [];

  override show(params?: P) {
    this._due.push(params as P);
    if (!this.isShow) this.next();
  }

  override hide() {
    super.hide();
    // Its dialog may be about to close.
    if (this._due.length) timer.callLater(this, this.next);
  }

  /** What has become needless while it waited is told no more. */
  protected drop(isNeedless: (params: P) => boolean) {
    this._due = this._due.filter((params) => !isNeedless(params));
    if (!this._due.length) Turns.withdraw(this);
  }

  private next() {
    Turns[this.lineUp](this, () => this._due.length && super.show(this._due.shift()));
  }
}
