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
import { groundDistance, livingPlayer, selected } from '../../world/auto/nodes/measures';
import { MarkedGround } from '../../world/combat/targets/MarkedGround';
import { EntityType } from '../../world/entity/EntityType';
import { MapProxy } from '../../world/scene/MapProxy';
import { isNormalMap } from './NormalMapWindows';

/** So long after the last blow, given or taken, a fight is over; and who gathers has gone on to the next plant by then. */
const CALM = 4 * SECOND;
/** Map pixels within which a wounded foe is still upon him. */
const NEAR = 600;

/** Keeps what comes up by itself away from fights and labours. What goes on while the player is away bothers nobody. */
export class FightWatch {
  private _calmAt = 0;

  constructor() {
    const fights = () => (this._calmAt = timer.now() + CALM);
    MessageManager.on(EventEnum.MAIN_CHAR_FIGHTS, this, fights);
    MessageManager.on(EventEnum.COLLECT_REACHED, this, fights);
    // The first blow falls in a moment. It must not make him defend himself: that ends with the wave, while the fight
    // that the map is about to begin goes on.
    const arrives = () => {
      fights();
      Global.model.autoPlay.touchedAt = timer.currTimer;
    };
    // Late though the blow may be, and though it may miss him.
    MessageManager.on(EventEnum.GROUND_MARKED, this, () => {
      this._calmAt = Math.max(this._calmAt, MarkedGround.instance.warnedUntil + CALM);
    });
    // Who killed him may stand there still.
    MessageManager.on(EventEnum.LEAD_RELIVE, this, arrives);
    MessageManager.on(EventEnum.MAP_COMPLETED, this, () => {
      if (!isNormalMap() || Global.transferAutoFight) arrives();
    });
    Turns.isFighting = waitSpinner.isInTheWay = () =>
      !Global.isRest &&
      (Global.model.autoPlay.myState === GameEnum.AUTO_FIGHT ||
        timer.now() < this._calmAt ||
        Global.model.scene.isRockerMoving ||
        Global.model.user.death ||
        this.isAtWork() ||
        isChased() ||
        // It may lead into a dungeon; and its loading window covers what comes up before that has gone.
        MapProxy.instance.changing ||
        UIManager.isShow(UIEnum.LOADING));
  }

  /** What the work has brought is told before anything else. */
  private isAtWork(): boolean {
    const isAtWork = !!contributions.labours?.some((isUnderWay) => isUnderWay());
    if (isAtWork) this._calmAt = timer.now() + CALM;
    return isAtWork;
  }
}

/** Who steps back from a wounded foe has not ended the fight: that is healed first, or left behind. */
function isChased(): boolean {
  const foe = selected();
  const player = livingPlayer();
  if (!player || foe?.entityType !== EntityType.MONSTER || !foe.dataInfo) return false;
  const { curHp, maxHp } = foe.dataInfo;
  return curHp < maxHp && groundDistance(player, foe) < NEAR;
}

declare module '../../core/contributions' {
  interface Contributions {
    /** Whether the player is at something that takes some seconds, and has its bar on the main screen. */
    labours: (() => boolean)[];
  }
}
