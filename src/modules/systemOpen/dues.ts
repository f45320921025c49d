import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { LoginProxy } from '../../net/login/LoginProxy';

/**
 * What the player is given or offered for as long as he lacks it. It follows from how things stand and not from a moment,
 * so a reload, a lost line or a fight in that moment costs him nothing.
 */
export interface Due {
  /** Not before this system is open, and its opening has been told. */
  readonly system?: number;
  /** All that features ask for in their `enter` has been answered. */
  isDue(): boolean;
  /** Who has only just come in has asked for no window. */
  offer(isEntering?: boolean): void;
}

declare module '../../core/contributions' {
  interface Contributions {
    dues: Due[];
  }
}

/** Milliseconds after an entry: what shows to be due in them has been so before. */
const ARRIVAL = 5 * SECOND;

export class Dues {
  private _enteredAt = -Infinity;

  /** Looks again when something may have become due. */
  watch() {
    for (const event of [EventEnum.SYS_OPENED, EventEnum.UPDATE_LV, EventEnum.ZHUAN_SHENG] as const)
      MessageManager.on(event, this, this.look);
  }

  /** Into the game, or back after a lost line: he may have missed any of those moments. */
  enter() {
    this._enteredAt = timer.now();
    this.look();
  }

  /** Once for all that happens in one frame, and when the server has told how it stands. */
  look() {
    timer.callLater(this, this.ask);
  }

  private ask() {
    LoginProxy.instance.whenAnswered(() => {
      for (const { system, isDue, offer } of contributions.dues ?? [])
        if ((!system || Global.model.systemPrem.checkSysOpen(system)) && isDue())
          offer(timer.now() < this._enteredAt + ARRIVAL);
    });
  }
}
