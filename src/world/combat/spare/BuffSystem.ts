import type { GameEntity } from '../../entity/GameEntity';
import { BuffSystem as Used } from '../buff/BuffSystem';
import { buffsOf } from '../buff/BuffUtils';

/** `BuffSystem` with the test for a jump. */
export class BuffSystem extends Used {
  /** A buff forbids jumping unless its row allows it. Jump points don't ask. */
  checkBuffJump(entity: GameEntity): boolean {
    return buffsOf(entity).every(({ res }) => res.canJump);
  }
}
