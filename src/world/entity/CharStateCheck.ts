import { Global } from '../../core/Global';
import { ComponentConst } from './ComponentConst';
import type { GameEntity } from './GameEntity';

/** Whether an entity may set out. */
export class CharStateCheck {
  /** Not only a question: who may move has ended what he was doing. */
  static canMove(entity: GameEntity): boolean {
    if (entity.dataInfo?.death || entity.isJumping) return false;
    if (!Global.model.buffSystem.checkBuffMove(entity)) return false;
    return entity.breakCurAction();
  }

  /** One jumps at the end of a path, not in passing. */
  static canJump(entity: GameEntity): boolean {
    return !entity.getComponent(ComponentConst.MOVE)?.movePathArr.length;
  }
}
