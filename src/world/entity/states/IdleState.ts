import { ComponentConst } from '../ComponentConst';
import { EntityState } from '../EntityState';
import { IState } from './IState';

export class IdleState extends IState {
  readonly stateName = EntityState.IDLE;

  override enter() {
    this.owner.getComponent(ComponentConst.MOTION)?.playIdleAnimation();
  }
}
