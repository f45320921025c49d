import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ComponentConst } from '../entity/ComponentConst';
import { EntityState } from '../entity/EntityState';

/** What comes of the player's arrival, with or without a step. It ends automatic play when the player takes over. */
export class FindPathManger extends Single {
  static get ins(): FindPathManger {
    return single(FindPathManger);
  }

  constructor() {
    super();
    MessageManager.on(EventEnum.MAIN_CHAR_ARRIVE, this, this.endHandel);
  }

  private endHandel(key: string) {
    const { autoPlay, drops, entityMgr } = Global.model;
    if (key !== entityMgr.getMainChar()?.key) return;
    autoPlay.moveComplete(GameEnum.MOVE_STOP_TYPE_FINISH);
    drops.tryPick();
  }

  /** Ends automatic walking and fighting. */
  stop() {
    const { autoPlay, entityMgr } = Global.model;
    autoPlay.stopMove();
    MessageManager.event(EventEnum.STOP_AUTO_MOVE);
    MessageManager.event(EventEnum.STOP_AUTO_FIGHT);
    const player = entityMgr.getMainChar();
    player?.getComponent(ComponentConst.MOVE)?.clearPath();
    // Without a way he would run on the spot.
    const fsm = player?.getComponent(ComponentConst.FSM)?.fsm;
    if (fsm?.currStateName === EntityState.MOVE) fsm.switchState(EntityState.IDLE);
  }
}
