import { CDManager } from '../../../core/helpers/CDManager';
import { timer } from '../../../kit/time/Timer';

/** Milliseconds after which an answer counts as lost. */
const PATIENCE = 2000;

/** Who has sent a cast and waits for its answer: the player, by his job, or his pet, by `JOB_TYPE_PET`. */
export class CastRequests {
  private static readonly _timeouts: Record<number, () => void> = {};

  static isOut(user: number): boolean {
    return !!CDManager.requesting[user];
  }

  static sent(user: number) {
    CDManager.requesting[user] = true;
    timer.once(PATIENCE, this, (this._timeouts[user] ??= () => this.clear(user)));
  }

  static clear(user: number) {
    CDManager.requesting[user] = false;
    if (user in this._timeouts) timer.clear(this, this._timeouts[user]);
  }

  static clearAll() {
    CDManager.requesting = {};
    timer.clearAll(this);
  }
}
