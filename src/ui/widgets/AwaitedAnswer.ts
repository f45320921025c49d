import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { line } from '../../kit/host/line';
import { timer } from '../../kit/time/Timer';

/**
 * Milliseconds after which a request that got neither an answer nor a tip may be made again; but not while the line only
 * stalls: both would arrive, and be paid.
 */
const PATIENCE = 5000;

/**
 * The lock of a button whose request is under way. A refusal opens it, and so does silence: a request that was on
 * its way when the line broke is never answered.
 */
export class AwaitedAnswer {
  private _isWaiting = false;

  /** `_missed` runs when it opens without the answer, which may follow a tip within `_grace` milliseconds. */
  constructor(
    private readonly _missed?: () => void,
    private readonly _grace = 0,
  ) {}

  get isWaiting(): boolean {
    return this._isWaiting;
  }

  begin() {
    this._isWaiting = true;
    // The server refuses by a tip, and by nothing else.
    MessageManager.on(EventEnum.SERVER_TIP, this, this.told);
    timer.once(PATIENCE, this, this.doubt);
  }

  end() {
    this._isWaiting = false;
    MessageManager.off(EventEnum.SERVER_TIP, this, this.told);
    timer.clear(this, this.doubt);
    timer.clear(this, this.giveUp);
  }

  private told() {
    if (this._grace) timer.once(this._grace, this, this.giveUp);
    else this.giveUp();
  }

  private doubt() {
    line.whenAnswered(() => {
      if (this._isWaiting) this.giveUp();
    });
  }

  private giveUp() {
    this.end();
    this._missed?.();
  }
}
