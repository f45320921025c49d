import { Trace } from '../../../core/Trace';
import { Component } from '../Component';
import { EntityState } from '../EntityState';
import type { GameEntity } from '../GameEntity';
import { IdleState } from './IdleState';
import { JumpState } from './JumpState';
import { MoveState } from './MoveState';
import { StateMachine } from './StateMachine';

/** What the entity is doing. Fights and death add their states here. */
export class FSMComponent extends Component {
  readonly fsm = new StateMachine();

  constructor(entity: GameEntity) {
    super(entity);
    const { fsm } = this;
    fsm.addState(new IdleState(entity), true);
    fsm.addState(new MoveState(entity));
    const jump = fsm.addState(new JumpState(entity));
    fsm.addTransition(EntityState.IDLE, { from: '*' });
    fsm.addTransition(EntityState.MOVE, { from: [EntityState.IDLE, EntityState.MOVE, EntityState.ATTACK] });
    fsm.addTransition(EntityState.JUMP, {
      from: [EntityState.IDLE, EntityState.MOVE],
      guard: () => jump.hasLanding(),
    });
  }

  canSwitch(state: EntityState): boolean {
    return this.fsm.canSwitch(state);
  }

  switchState(state: EntityState) {
    const before = this.fsm.currStateName;
    if (this.fsm.switchState(state) && this.entity.isMain) Trace.log(`切换状态:${before} to: ${state}`);
  }

  override step(elapsed: number) {
    this.fsm.update(elapsed);
  }
}
