import { EventEnum } from '../../../core/EventEnum';
import { MessageManager } from '../../../core/MessageManager';
import { ComponentConst } from '../ComponentConst';
import { EntityState } from '../EntityState';
import { IState } from './IState';

/** Stands. What a player does who is left standing is in `auto/Wishes`. */
export class IdleState extends IState {
  readonly stateName = EntityState.IDLE;

  override enter() {
    const { owner } = this;
    // A flight goes on with its own motions.
    if (!owner.isJumping) owner.getComponent(ComponentConst.MOTION)?.playIdleAnimation();
    if (owner.isMain) MessageManager.event(EventEnum.MAIN_CHAR_STANDS);
  }
}
