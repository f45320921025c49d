import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { MessageManager } from '../../core/MessageManager';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { MediatorDisPlayManager } from '../../ui/effects/MediatorDisPlayManager';

/** Sees every click. Without one for long, the client rests; with one, pop-ups beside it close. */
export class RestWatch {
  private _prevStageClickTime = Global.serverTime;
  private readonly _restAfter = gameSetNumber('RestTime') * SECOND;

  constructor() {
    MessageManager.on(EventEnum.CLICK_TARGET, this, this.onStageClickHandler);
    timer.loop(SECOND, this, this.mainLoopEx);
  }

  private mainLoopEx() {
    if (Global.serverTime - this._prevStageClickTime > this._restAfter) Global.isRest = true;
  }

  /** The click that wakes does nothing more. */
  private onStageClickHandler() {
    this._prevStageClickTime = Global.serverTime;
    if (Global.isRest) {
      Global.isRest = false;
      return;
    }
    MediatorDisPlayManager.checkHideMoreSysMediator();
    MediatorDisPlayManager.checkHideSuspensions();
  }
}
