import type { BuffInfo } from '#proto/common';
import { ComponentConst } from '../../entity/ComponentConst';
import type { GameEntity } from '../../entity/GameEntity';
import { buffsOf, BuffUtils } from './BuffUtils';
import type { BuffVo } from './BuffVo';

const allowsJump = ({ res }: BuffVo) => res.canJump;

/** Buffs for all outside combat: `Global.model.buffSystem`. */
export class BuffSystem {
  checkBuffMove(entity: GameEntity): boolean {
    return entity.getComponent(ComponentConst.BUFF)?.canMove ?? true;
  }

  /** A buff forbids jumping unless its row allows it. Jump points don't ask. */
  checkBuffJump(entity: GameEntity): boolean {
    return buffsOf(entity).every(allowsJump);
  }

  /** Whether no buff forbids all skills. */
  checkBuffCanUseSkill(entity: GameEntity): boolean {
    return BuffUtils.checkBuffCanUseSkill(entity);
  }

  checkHasBuff(entity: GameEntity | undefined, buffId: string): boolean {
    return !!entity && BuffUtils.checkHasBuff(entity, buffId);
  }

  doBuffArray(buffers: readonly BuffInfo[], entity: GameEntity, skillRealId?: string, ownerId?: string) {
    BuffUtils.doBuffArray(buffers, entity, skillRealId, ownerId);
  }
}
