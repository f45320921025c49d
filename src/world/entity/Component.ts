import type { GameEntity } from './GameEntity';

/** A part of an entity. The entity makes it on demand and ends it. */
export class Component {
  /** Its entity has let go of it: what arrives late must leave it alone. */
  isDisposed = false;

  constructor(readonly entity: GameEntity) {}

  get entityKey(): string {
    return this.entity.key;
  }

  /** One frame, for the slots that `SystemMgr` names; it also has the time that has passed. */
  step() {}

  /** Releases what it holds, while its entity and the components of higher slots are still there. */
  destroy() {}
}
