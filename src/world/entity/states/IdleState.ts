import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { gameSetNumber } from '../../../core/helpers/gameSetNumber';
import { timer } from '../../../kit/time/Timer';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { ComponentConst } from '../ComponentConst';
import { EntityState } from '../EntityState';
import { IState } from './IState';

/** Stands. A player who does nothing for a while goes on with his main task, or at high levels to a hunting ground. */
export class IdleState extends IState {
  readonly stateName = EntityState.IDLE;

  override enter() {
    const { owner } = this;
    // A flight goes on with its own motions.
    if (!owner.isJumping) owner.getComponent(ComponentConst.MOTION)?.playIdleAnimation();
    const treasureMap = owner.isMain ? Global.model.treasureMap : undefined;
    if (treasureMap?.isInFindTreasure()) treasureMap.changeDigStatus();
  }

  override udpate() {
    if (!this.owner.isMain) return;
    const { user, scene, autoPlay } = Global.model;
    if (!user.autoTask || autoPlay.myState === GameEnum.AUTO_YABIAO) return;
    const isBeginner = user.lv <= gameSetNumber('autoTaskLevel');
    if (isBeginner ? !scene.currentMap?.autoMainTask : !user.isHandUp) return;
    const pause = gameSetNumber('autoTaskTime');
    timer.once(pause, this, isBeginner ? this.newHeadTask : this.autoGuaJi);
    user.autoTask = false;
    if (!isBeginner) user.isHandUp = false;
  }

  newHeadTask() {
    // That screen starts the first task itself. On a slow line it may take longer to load than the pause lasts.
    if (UIManager.isLoading(UIEnum.BEGIN_GAME) || UIManager.isShow(UIEnum.BEGIN_GAME)) return;
    Global.model.taskProxy.nextTask();
  }

  autoGuaJi() {
    Global.model.systems.goHangUp();
  }

  override clearTime() {
    timer.clearAll(this);
  }
}
