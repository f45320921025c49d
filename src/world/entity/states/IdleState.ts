import { ComponentConst } from '../ComponentConst';
import { EntityState } from '../EntityState';
import { IState } from './IState';

export class IdleState extends IState {
  readonly stateName = EntityState.IDLE;

  override enter() {
    // A flight goes on with its own motions.
    if (!this.owner.isJumping) this.owner.getComponent(ComponentConst.MOTION)?.playIdleAnimation();
  }
}
