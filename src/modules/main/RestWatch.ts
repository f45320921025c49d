import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { MessageManager } from '../../core/MessageManager';
import { SECOND } from '../../core/timeUnits';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { MediatorDisPlayManager } from '../../ui/effects/MediatorDisPlayManager';

/** Sees every click and key. Without one for long, the client rests; with a click, pop-ups beside it close. */
export class RestWatch {
  private _prevStageClickTime = Global.serverTime;
  private readonly _restAfter = gameSetNumber('RestTime') * SECOND;

  constructor() {
    MessageManager.on(EventEnum.CLICK_TARGET, this, this.onStageClickHandler);
    stage.on('keydown', this, this.wake);
    timer.loop(SECOND, this, this.mainLoopEx);
  }

  private wake() {
    this._prevStageClickTime = Global.serverTime;
    Global.isRest = false;
  }

  private mainLoopEx() {
    if (Global.serverTime - this._prevStageClickTime > this._restAfter) Global.isRest = true;
  }

  /** The click that wakes does nothing more. */
  private onStageClickHandler() {
    const hasRested = Global.isRest;
    this.wake();
    if (hasRested) return;
    MediatorDisPlayManager.checkHideMoreSysMediator();
    MediatorDisPlayManager.checkHideSuspensions();
  }
}
