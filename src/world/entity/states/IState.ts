import type { EntityState } from '../EntityState';
import type { GameEntity } from '../GameEntity';

/** Something that an entity may be doing. Each entity has its own. */
export abstract class IState {
  abstract readonly stateName: EntityState;

  constructor(readonly owner: GameEntity) {}

  enter() {}

  /** One frame. */
  udpate() {}

  exit() {}

  /** Somebody wants the entity to do something else: what was to begin later must not. */
  clearTime() {}
}
