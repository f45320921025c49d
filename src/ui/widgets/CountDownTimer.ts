import { Global } from '../../core/Global';
import { SECOND } from '../../core/timeUnits';
import type { Node } from '../../kit/display/Node';
import { timer } from '../../kit/time/Timer';

/** A tick that comes so long after the last one was held back with the page. */
const HELD_BACK = 1500;

const serverTime = () => Global.serverTime;
const pageTime = () => timer.now();

/** A button's caption while it counts: "确定(5秒)". */
export const withSeconds = (caption: string, seconds: number) => `${caption}(${seconds}秒)`;

/**
 * Counts whole seconds down to 0 and then acts, once. It belongs to a node: it waits until that is on the stage, and
 * is over, without acting, when that leaves. For a plain text there is the label `CountDown`; this is for the rest:
 *
 *     const closing = new CountDownTimer(ui.btn_sure, (seconds) => (ui.btn_sure.label = withSeconds('确定', seconds)));
 *     closing.start(10, () => this.hide());
 */
export class CountDownTimer {
  /** Time in which the page stood still does not count: for what must not happen unseen. */
  waitsForPage = false;
  /** Asked with each second: one in which it holds does not count. */
  isHeld: (() => boolean) | undefined;
  private _lastTick = 0;
  private _clock = pageTime;
  private _end = 0;
  private _onEnd: (() => void) | undefined;
  private _isRunning = false;
  /** The server time whose end ran last, and when it did, on the page's clock. */
  private _reached = NaN;
  private _reachedAt = 0;

  constructor(
    private readonly _owner: Node,
    private readonly _show?: (seconds: number) => void,
  ) {
    _owner.on('display', this, this.resume);
    _owner.on('undisplay', this, this.left);
  }

  get isRunning(): boolean {
    return this._isRunning;
  }

  /** Counts so many seconds from now, in place of what it was counting. */
  start(seconds: number, onEnd?: () => void) {
    this.run(pageTime, pageTime() + seconds * SECOND, onEnd);
  }

  /**
   * Counts to a server time, in ms. One that has passed ends with the next frame. Set again after its end, it ends again
   * a second after that: an end may ask a server whose clock is not there yet, and the answer sets the same time.
   */
  until(time: number, onEnd?: () => void) {
    this.run(serverTime, time, onEnd);
  }

  /** The end doesn't run. */
  stop() {
    this._isRunning = false;
    this._onEnd = undefined;
    timer.clear(this, this.tick);
  }

  private get msLeft(): number {
    return Math.max(this._end - this._clock(), 0) || 0;
  }

  /** What is left of the second after the same end, in ms. */
  private get pause(): number {
    const isRepeated = this._clock === serverTime && this._end === this._reached;
    return isRepeated ? Math.max(this._reachedAt + SECOND - pageTime(), 0) : 0;
  }

  private run(clock: () => number, end: number, onEnd: (() => void) | undefined) {
    this._clock = clock;
    this._end = end;
    this._onEnd = onEnd;
    this._isRunning = true;
    this.resume();
  }

  private resume() {
    if (!this._isRunning) return;
    const { msLeft } = this;
    this._lastTick = this._clock();
    // Wakes when the number changes, so it neither skips a second nor shows one twice.
    if (this._owner.onStage) timer.once(msLeft ? msLeft % SECOND || SECOND : this.pause, this, this.tick);
    this._show?.(Math.ceil(msLeft / SECOND));
  }

  private tick() {
    const pause = this._clock() - this._lastTick;
    const isLost = this.isHeld?.() || (this.waitsForPage && pause >= HELD_BACK);
    if (isLost && this._end > this._lastTick) this._end += pause;
    if (this.msLeft > 0) return this.resume();
    const onEnd = this._onEnd;
    if (onEnd && this._clock === serverTime) {
      this._reached = this._end;
      this._reachedAt = pageTime();
    }
    this.stop();
    this._show?.(0);
    onEnd?.();
  }

  private left() {
    this.stop();
    this._reached = NaN;
  }
}
