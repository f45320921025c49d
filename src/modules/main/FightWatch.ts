import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { Turns } from '../../ui/Turns';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { waitSpinner } from '../../ui/waitSpinner';
import { ComponentConst } from '../../world/entity/ComponentConst';
import { MapProxy } from '../../world/scene/MapProxy';
import { isNormalMap } from './NormalMapWindows';

/** Who gathers has gone on to the next plant by then, and who has come to fight has begun. */
const CALM = 4 * SECOND;
/** Who strikes by hand has found the next one by then. */
const SEARCH = 10 * SECOND;
/** Who walks by taps has tapped again by then. */
const NEXT_TAP = 1.5 * SECOND;

/** Keeps what comes up by itself away from fights and labours, also when he only watches them. */
export class FightWatch {
  private _calmAt = 0;
  private _steeredAt = -Infinity;

  constructor() {
    const works = () => (this._calmAt = timer.now() + CALM);
    MessageManager.on(EventEnum.COLLECT_REACHED, this, works);
    // Who killed him may stand there still.
    MessageManager.on(EventEnum.LEAD_RELIVE, this, works);
    MessageManager.on(EventEnum.MAIN_CHAR_FIGHTS, this, () => {
      if (Global.model.autoPlay.myState === GameEnum.HAND_CONTROL) this._calmAt = timer.now() + SEARCH;
    });
    // The first blow falls in a moment.
    MessageManager.on(EventEnum.MAP_COMPLETED, this, () => {
      if (!isNormalMap() || Global.transferAutoFight) works();
    });
    Turns.isFighting = waitSpinner.isInTheWay = () =>
      Global.model.autoPlay.myState === GameEnum.AUTO_FIGHT ||
      Global.model.fightClock.isOn ||
      timer.now() < this._calmAt ||
      Global.model.scene.isRockerMoving ||
      Global.model.user.death ||
      this.isAtWork() ||
      // It may lead into a dungeon; and its loading window covers what comes up before that has gone.
      MapProxy.instance.changing ||
      UIManager.isShow(UIEnum.LOADING);
    Turns.isSteering = () => {
      const { autoPlay, entityMgr } = Global.model;
      const walk = entityMgr.getMainChar()?.getComponent(ComponentConst.MOVE)?.movePathArr;
      if (walk?.length && autoPlay.myState === GameEnum.HAND_CONTROL) this._steeredAt = timer.now();
      return timer.now() < this._steeredAt + NEXT_TAP;
    };
  }

  /** What the work has brought is told before anything else. */
  private isAtWork(): boolean {
    const isAtWork = !!contributions.labours?.some((isUnderWay) => isUnderWay());
    if (isAtWork) this._calmAt = timer.now() + CALM;
    return isAtWork;
  }
}

declare module '../../core/contributions' {
  interface Contributions {
    /** Whether the player is at something that nothing else may come up in: it has its bar on the main screen, or the story plays. */
    labours: (() => boolean)[];
  }
}
