/*
 * Counts down by the server's clock. `setTime` keeps a length and the moment it began, `opened`
 * starts the ticking, and each tick works out afresh what is left, so late ticks add up to no
 * error.
 */
import { Global } from '../../core/Global';
import { SECOND } from '../../core/timeUnits';
import type { FontClip } from '../../kit/display/FontClip';
import type { Node } from '../../kit/display/Node';
import { timer } from '../../kit/time/Timer';
import { UIBase } from '../UIBase';

const PERIOD = 500;

/** Large seconds over the map, before a wave or a fight. It hides at 0. */
export abstract class BaseCountDownTime<V extends Node = Node, P = unknown> extends UIBase<V, P> {
  private _seconds = 0;
  private _since = 0;

  /**
   * While it is undefined a tick does nothing, and doesn't hide either.
   */
  protected abstract get fc(): FontClip | undefined;

  override get canBack() {
    return false;
  }

  /** Before it is shown. */
  setTime(seconds: number) {
    this._seconds = seconds;
    this._since = Global.serverTime;
  }

  protected override opened(_params: P) {
    // Before the first `ontime`, which may hide at once: `hide` then finds the loop and clears it.
    timer.loop(PERIOD, this, this.ontime);
    this.ontime();
  }

  private ontime() {
    const { fc } = this;
    if (!fc) return;
    // 10 seconds set 3.6 seconds ago leave 6.4, shown as 6. Below half a second it rounds to 0 and
    // closes.
    const left = Math.round(this._seconds - (Global.serverTime - this._since) / SECOND);
    fc.value = String(Math.max(left, 0));
    if (left <= 0) this.hide();
  }

  override hide() {
    timer.clear(this, this.ontime);
    super.hide();
  }
}
