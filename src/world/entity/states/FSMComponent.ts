/*
 * Gives an entity its five states and the table of which may follow which. A change is asked for
 * through switchState and checked against that table, while step keeps the current state running.
 * States switch through this component too, as a walk does on arrival and a jump on landing.
 */
import { Trace } from '../../../core/Trace';
import { Component } from '../Component';
import { ComponentConst } from '../ComponentConst';
import { EntityState } from '../EntityState';
import type { GameEntity } from '../GameEntity';
import { FightAttack } from './FightAttack';
import { FightDie } from './FightDie';
import { IdleState } from './IdleState';
import { JumpState } from './JumpState';
import { MoveState } from './MoveState';
import { StateMachine } from './StateMachine';

/** What the entity is doing. */
export class FSMComponent extends Component {
  readonly fsm = new StateMachine();

  constructor(entity: GameEntity) {
    super(entity);
    const { fsm } = this;
    fsm.addState(new IdleState(entity), true);
    fsm.addState(new MoveState(entity));
    fsm.addState(new FightAttack(entity));
    fsm.addState(new FightDie(entity));
    const jump = fsm.addState(new JumpState(entity));
    fsm.addTransition(EntityState.IDLE, { from: '*' });
    fsm.addTransition(EntityState.MOVE, { from: [EntityState.IDLE, EntityState.MOVE, EntityState.ATTACK] });
    fsm.addTransition(EntityState.ATTACK, { from: [EntityState.IDLE, EntityState.MOVE] });
    // JUMP is left out: a player who dies in the air lands first, and JumpState goes to IDLE
    // before it asks for DIE.
    fsm.addTransition(EntityState.DIE, { from: [EntityState.IDLE, EntityState.MOVE, EntityState.ATTACK] });
    fsm.addTransition(EntityState.JUMP, {
      from: [EntityState.IDLE, EntityState.MOVE],
      // JumpState.enter takes the jump for granted, so a target without one has to be refused
      // here.
      guard: () => jump.hasLanding(),
    });
  }

  canSwitch(state: EntityState): boolean {
    return this.fsm.canSwitch(state);
  }

  switchState(state: EntityState) {
    const before = this.fsm.currStateName;
    if (this.fsm.switchState(state) && this.entity.isMain) Trace.log(`切换状态:${before} to: ${state}`);
    // Whoever wants something else of the player ends a cast that shows nothing just now.
    const skills = this.entity.getComponent(ComponentConst.SKILL);
    // Runs even if the switch was refused: the wish alone ends such a cast.
    if (skills?.hasSkillContorl && skills.isCanBreck()) skills.destroy();
  }

  override step() {
    this.fsm.update();
  }
}
