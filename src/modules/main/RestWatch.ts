import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { MINUTE, SECOND } from '../../core/timeUnits';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { MediatorDisPlayManager } from '../../ui/effects/MediatorDisPlayManager';

/** A hidden page's timers still run once a minute: where they come later, it has slept. */
const SLEEP = 1.5 * MINUTE;

/** Tells when the player has gone away, and when he is back. With a click, pop-ups beside it close. */
export class RestWatch {
  private _lookedAt = timer.currTimer;
  /** The last press has ended a rest. */
  private _hasWoken = false;

  constructor() {
    MessageManager.on(EventEnum.CLICK_TARGET, this, this.onStageClickHandler);
    stage.on('down', this, this.wake);
    stage.on('keydown', this, this.wake);
    timer.loop(SECOND, this, this.mainLoopEx);
  }

  private wake() {
    this._hasWoken = Global.isRest;
    Global.isRest = false;
  }

  private mainLoopEx() {
    const { autoPlay } = Global.model;
    const now = timer.currTimer;
    // Who takes his phone up again could press nothing meanwhile: his hero must not set out before he can.
    if (now > this._lookedAt + SLEEP) autoPlay.touchedAt = now;
    this._lookedAt = now;
    Global.isRest = autoPlay.isAway;
  }

  /** The click that wakes does nothing more. */
  private onStageClickHandler() {
    if (this._hasWoken) return;
    MediatorDisPlayManager.checkHideMoreSysMediator();
    MediatorDisPlayManager.checkHideSuspensions();
  }
}
