/*
 * Keeps a table from slot number to component class, which `GameEntity` reads when it needs a
 * component that it doesn't have yet. The slots of this folder are filled in as the class is
 * evaluated, the others through `register` by the code that owns them. The table holds classes,
 * not instances: the entity constructs the component and keeps it.
 */
import type { Component } from './Component';
import { ComponentConst } from './ComponentConst';
import type { Components } from './Components';
import { EffectComponent } from './components/EffectComponent';
import { HeadComponent } from './components/HeadComponent';
import { InfoComponent } from './components/InfoComponent';
import { JumpComponent } from './components/JumpComponent';
import { MotionComponent } from './components/MotionComponent';
import { MoveComponent } from './components/MoveComponent';
import { PositionComponent } from './components/PositionComponent';
import { RenderComponent } from './components/RenderComponent';
import { ShadowComponent } from './components/ShadowComponent';
import { StateComponent } from './components/StateComponent';
import { TeleportTitleComponent } from './components/TeleportTitleComponent';
import type { GameEntity } from './GameEntity';
import { FSMComponent } from './states/FSMComponent';

type ComponentClass<T extends Component = Component> = new (entity: GameEntity) => T;

/** The class of each slot. Features above this folder register theirs when they start. */
export class ComponentFactory {
  /**
   * Must stand above the static block: static parts run in the order in which they are written,
   * and `register` writes into this array.
   */
  private static readonly _classes: (ComponentClass | undefined)[] = [];

  static {
    this.register(ComponentConst.STATE, StateComponent);
    this.register(ComponentConst.RENDER, RenderComponent);
    this.register(ComponentConst.POSITION, PositionComponent);
    this.register(ComponentConst.MOVE, MoveComponent);
    this.register(ComponentConst.INFO, InfoComponent);
    this.register(ComponentConst.MOTION, MotionComponent);
    this.register(ComponentConst.EFFECT, EffectComponent);
    this.register(ComponentConst.FSM, FSMComponent);
    this.register(ComponentConst.JUMP, JumpComponent);
    this.register(ComponentConst.HEAD, HeadComponent);
    this.register(ComponentConst.SHADOW, ShadowComponent);
    this.register(ComponentConst.TITLE, TeleportTitleComponent);
  }

  /**
   * The key ties the class to the type that `Components` gives for that slot. A later call for the
   * same slot replaces the class, but components already made stay as they are.
   */
  static register<K extends keyof Components>(kind: K, type: ComponentClass<Components[K]>) {
    this._classes[kind] = type;
  }

  /**
   * Despite its name it hands out the class. For an unregistered slot it gives undefined, upon
   * which `GameEntity` logs an error and leaves the slot empty.
   */
  static createComponent(kind: number): ComponentClass | undefined {
    return this._classes[kind];
  }
}
