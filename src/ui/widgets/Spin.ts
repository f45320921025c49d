import type { EventDispatcher } from '../../kit/events/EventDispatcher';
import { Ease, type Easing } from '../../kit/time/Ease';
import { Tween } from '../../kit/time/Tween';
import { AwaitedAnswer } from './AwaitedAnswer';

export interface SpinSteps {
  /** Sends the request that pays for the draw. */
  ask(): void;
  /** Draws the wheel at a value of its run: an angle, or a count of slots. */
  move(value: number): void;
  /** Tells the server to hand the prize out. Once for each draw, also when the window closes first. */
  confirm(): void;
  /** The run has ended before the player's eyes. */
  landed?(): void;
}

export interface SpinRun {
  from?: number;
  to: number;
  /** Milliseconds; 0 for a draw without animation. */
  duration: number;
  ease?: Easing;
}

/** The course of a wheel of fortune: `press` asks and locks, `turn` runs to the prize that the answer names. */
export class Spin {
  private readonly _answer = new AwaitedAnswer();
  private _isTurning = false;
  private readonly _run = { value: 0 };

  /** It ends its run when the node leaves the stage. */
  constructor(
    private readonly _node: EventDispatcher & { readonly onStage: boolean },
    private readonly _steps: SpinSteps,
  ) {
    _node.on('undisplay', this, this.settle);
  }

  /** From the click until the refusal, or the end of the run. */
  get isBusy(): boolean {
    return this._answer.isWaiting || this._isTurning;
  }

  press() {
    if (this.isBusy) return;
    this._answer.begin();
    this._steps.ask();
  }

  turn({ from = 0, to, duration, ease = Ease.circInOut }: SpinRun) {
    if (!this._node.onStage) return;
    this.settleRun();
    this._isTurning = true;
    this._run.value = from;
    Tween.to(this._run, { value: to }, duration, {
      ease,
      onUpdate: () => this._steps.move(this._run.value),
      onComplete: () => {
        this.settle();
        this._steps.landed?.();
      },
    });
  }

  /** Confirms what is under way, without a run or the rest of it. A draw that is only asked for will be there by then. */
  settle() {
    if (!this.isBusy) return;
    Tween.stopAll(this._run);
    this.unlock();
    this._steps.confirm();
  }

  private settleRun() {
    if (this._isTurning) this.settle();
    else this.unlock();
  }

  private unlock() {
    this._isTurning = false;
    this._answer.end();
  }
}
