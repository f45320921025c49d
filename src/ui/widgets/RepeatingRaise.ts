import { Global } from '../../core/Global';
import type { Node, PointerInput } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { AwaitedAnswer } from './AwaitedAnswer';

// Milliseconds
const USUAL_HOLD = 500;
/** A tip of the server is a refusal, unless the answer follows it within this time. */
const AFTER_TIP = 300;

/** The setting "LongPress": until a hold begins to repeat and, where it has a second number, between two raises. */
function delays() {
  const setting = Global.model.user.getGameSetVo('LongPress')?.value || String(USUAL_HOLD);
  const [hold, between = hold] = setting.split(';').map(Number);
  return { hold, between };
}

/**
 * A button that raises once for a click, and again and again while it is held or set to automatic. Only one request
 * is under way at a time. The repeat ends when the finger lifts or slides off, at the top, with a shortage or a refusal, and
 * when the button leaves the stage. Make it once, in `initMdr`, and tell it of each answer:
 *
 *     this._raise = new RepeatingRaise(ui.btn_up, () => this.checkAndSend());
 *     this.subscribe(EventEnum.WING_ADD, () => this._raise.answered(model.isTop));
 */
export class RepeatingRaise {
  /** False: holding the button does no more than a click. */
  repeatsWhenHeld = true;
  /** Milliseconds between two raises, in place of the setting's. */
  pause: number | undefined;
  /** The repeat has begun or ended: for the caption of an automatic button. */
  onRepeat: ((isRepeating: boolean) => void) | undefined;
  private _isRepeating = false;
  private readonly _answer = new AwaitedAnswer(() => this.answered(true), AFTER_TIP);
  /** The press has raised already, so the click that ends it does not. */
  private _wasHeld = false;
  /** This repeat has raised already. */
  private _goesOn = false;

  /**
   * `_send` checks, and answers whether it has sent the request. It offers what is missing, but not in a repeat that goes
   * on: an offer would come up under the finger, or where he only wanted to use up what he has.
   */
  constructor(
    private readonly _button: Node,
    private readonly _send: (goesOn: boolean) => boolean,
  ) {
    _button.on('down', this, this.press);
    _button.on('click', this, () => this._wasHeld || this.raise());
    _button.on('undisplay', this, () => this.answered(true));
  }

  get isRepeating(): boolean {
    return this._isRepeating;
  }

  /** Repeats without a finger on the button, until `stop`. */
  start() {
    this.setRepeating(true);
    this.raise();
  }

  /** A request that is under way is still waited for. */
  stop() {
    timer.clear(this, this.hold);
    timer.clear(this, this.raise);
    stage.off('up', this, this.stop);
    stage.off('move', this, this.follow);
    this.setRepeating(false);
  }

  /** `isLast` ends the repeat: at the top, or wherever else the page wants a pause. */
  answered(isLast = false) {
    this._answer.end();
    if (isLast) this.stop();
    else if (this._isRepeating) timer.once(this.pause ?? delays().between, this, this.raise);
  }

  private press({ finger }: PointerInput) {
    this._wasHeld = false;
    if (!this.repeatsWhenHeld) return;
    timer.once(delays().hold, this, this.hold);
    stage.on('up', this, this.stop);
    stage.on('move', this, this.follow, [finger]);
  }

  /** Sliding off is a way out, as it is for a click. */
  private follow(finger: number, { finger: moved, target }: PointerInput) {
    if (moved === finger && !this._button.contains(target)) this.stop();
  }

  private hold() {
    this._wasHeld = true;
    this.start();
  }

  private raise() {
    if (this._answer.isWaiting) return;
    if (!this._send(this._goesOn)) return this.stop();
    this._answer.begin();
    this._goesOn = this._isRepeating;
  }

  private setRepeating(isRepeating: boolean) {
    if (isRepeating === this._isRepeating) return;
    this._isRepeating = isRepeating;
    this._goesOn = false;
    this.onRepeat?.(isRepeating);
  }
}
