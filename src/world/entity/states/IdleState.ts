import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { gameSetNumber } from '../../../core/helpers/gameSetNumber';
import { MessageManager } from '../../../core/MessageManager';
import { MINUTE } from '../../../core/timeUnits';
import { timer } from '../../../kit/time/Timer';
import { Turns } from '../../../ui/Turns';
import { UIManager } from '../../../ui/UIManager';
import { ComponentConst } from '../ComponentConst';
import { EntityState } from '../EntityState';
import { EntityType } from '../EntityType';
import { IState } from './IState';

/** After so long somebody at a high level is away, and not only looking, talking or waiting for a friend. */
const AWAY = 5 * MINUTE;

/** Stands. A player who does nothing for a while goes on with his main task, or at high levels to a hunting ground. */
export class IdleState extends IState {
  readonly stateName = EntityState.IDLE;

  override enter() {
    const { owner } = this;
    // A flight goes on with its own motions.
    if (!owner.isJumping) owner.getComponent(ComponentConst.MOTION)?.playIdleAnimation();
    if (owner.isMain) MessageManager.event(EventEnum.MAIN_CHAR_STANDS);
  }

  override udpate() {
    if (!this.owner.isMain) return;
    const { user, scene, autoPlay } = Global.model;
    if (!autoPlay.autoTask || scene.isHideMainByUI || autoPlay.myState === GameEnum.AUTO_YABIAO) return;
    const isBeginner = user.lv <= gameSetNumber('autoTaskLevel');
    // Nobody is led out of a dungeon.
    if (isBeginner ? !scene.currentMap?.autoMainTask : !autoPlay.isHandUp || !scene.checkShow()) return;
    const pause = isBeginner ? gameSetNumber('autoTaskTime') : AWAY;
    timer.once(pause, this, this.goOn, [isBeginner, scene.currentMapID, timer.currTimer]);
    autoPlay.autoTask = false;
    if (!isBeginner) autoPlay.isHandUp = false;
  }

  private goOn(isBeginner: boolean, mapId: string, since: number) {
    const { autoPlay, scene } = Global.model;
    // On a slow line a window may take longer to come than the pause lasts.
    const isReading = UIManager.isOccupied || UIManager.isLoading() || Turns.isTaken;
    const isBusy = isReading || isFighting() || (isBeginner ? isWithFriend() : hasCompany());
    // Meanwhile he has gone to another map without a step of his own, reads a window or a long talk, or has just left one:
    // the pause begins anew.
    const isThere = isBusy || scene.isHideMainByUI || autoPlay.touchedAt > since;
    if (mapId !== scene.currentMapID || isThere) autoPlay.goOnAlone(true);
    else if (isBeginner) this.newHeadTask();
    else this.autoGuaJi();
  }

  newHeadTask() {
    Global.model.taskProxy.nextTask();
  }

  autoGuaJi() {
    Global.model.systems.goHangUp();
  }

  override clearTime() {
    timer.clearAll(this);
  }
}

/** From afar one strikes for long without a step; and who has chosen the automatic fight waits for the next monsters. */
function isFighting(): boolean {
  const { autoPlay, fightClock } = Global.model;
  return fightClock.isOn || autoPlay.myState === GameEnum.AUTO_FIGHT;
}

/** One of his team stands in sight, or he looks at another player. */
function isWithFriend(): boolean {
  const { entityMgr, selection, user } = Global.model;
  const { teamId } = user.data;
  if (selection.selectEntity?.entityType === EntityType.PLAYER) return true;
  return !!teamId && entityMgr.list.some((one) => !one.isMain && one.dataInfo?.teamId === teamId);
}

/** He belongs to a team, or looks at somebody. */
function hasCompany(): boolean {
  const { selection, user } = Global.model;
  return !!user.data.teamId || !!selection.selectEntity;
}
