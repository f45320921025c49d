/*
 * Maps slot numbers to component types, so that `GameEntity.getComponent` returns the right type
 * for a slot and `ComponentFactory.register` accepts only a fitting class. It exists for the type
 * checker alone. The imports are type imports and vanish when compiled, so this folder can name
 * features such as combat without loading them or forming an import cycle.
 */
import type { AIComponent } from '../auto/AIComponent';
import type { BiaoCheComponent } from '../auto/BiaoCheComponent';
import type { BuffComponent } from '../combat/buff/BuffComponent';
import type { CritterSKillLogicComponent } from '../combat/cast/CritterSKillLogicComponent';
import type { SkillComponent } from '../combat/cast/SkillComponent';
import type { SelfPetSkillComponent } from '../combat/pet/SelfPetSkillComponent';
import type { TrapComponent } from '../combat/trap/TrapComponent';
import type { ComponentConst } from './ComponentConst';
import type { EffectComponent } from './components/EffectComponent';
import type { HeadComponent } from './components/HeadComponent';
import type { InfoComponent } from './components/InfoComponent';
import type { JumpComponent } from './components/JumpComponent';
import type { MotionComponent } from './components/MotionComponent';
import type { MoveComponent } from './components/MoveComponent';
import type { PositionComponent } from './components/PositionComponent';
import type { RenderComponent } from './components/RenderComponent';
import type { ShadowComponent } from './components/ShadowComponent';
import type { StateComponent } from './components/StateComponent';
import type { TeleportTitleComponent } from './components/TeleportTitleComponent';
import type { FSMComponent } from './states/FSMComponent';

/** What stands in each slot. A feature that fills another one types it here and registers its class. */
export interface Components {
  /**
   * An entry tells what a slot may hold, not that it is filled: without `allowCreate`,
   * `getComponent` gives undefined until somebody has made the component.
   */
  [ComponentConst.STATE]: StateComponent;
  [ComponentConst.RENDER]: RenderComponent;
  [ComponentConst.POSITION]: PositionComponent;
  [ComponentConst.MOVE]: MoveComponent;
  [ComponentConst.INFO]: InfoComponent;
  [ComponentConst.MOTION]: MotionComponent;
  [ComponentConst.EFFECT]: EffectComponent;
  [ComponentConst.FSM]: FSMComponent;
  [ComponentConst.JUMP]: JumpComponent;
  /**
   * The factory doesn't register this slot itself. The class must be registered before an entity
   * is first asked to create the component, or it gets none.
   */
  [ComponentConst.BUFF]: BuffComponent;
  [ComponentConst.CRITTER_TRAP]: TrapComponent;
  [ComponentConst.SKILL]: SkillComponent;
  [ComponentConst.CRITTER_SKILL]: CritterSKillLogicComponent;
  [ComponentConst.HEAD]: HeadComponent;
  [ComponentConst.SHADOW]: ShadowComponent;
  [ComponentConst.TITLE]: TeleportTitleComponent;
  /**
   * Like `SKILL` and `CRITTER_SKILL`, this slot is emptied first when an entity is destroyed,
   * while figure and position still exist.
   */
  [ComponentConst.BEAUTY_SKILL]: SelfPetSkillComponent;
  [ComponentConst.AI]: AIComponent;
  [ComponentConst.BIAO_CHE]: BiaoCheComponent;
}
