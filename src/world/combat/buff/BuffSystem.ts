import type { BuffInfo } from '#proto/common';
import { ComponentConst } from '../../entity/ComponentConst';
import type { GameEntity } from '../../entity/GameEntity';
import { BuffUtils } from './BuffUtils';
import type { BuffVo } from './BuffVo';

/** Buffs for all outside combat: `Global.model.buffSystem`. */
export class BuffSystem {
  /** The player's buffs that his character does not carry, by id. */
  private readonly _private = new Map<string, BuffVo>();

  /** In place of one of its kind; one that is over only takes that away. */
  addSelfPrivateBuff(buff: BuffVo) {
    if (buff.isOver) this._private.delete(buff.id);
    else this._private.set(buff.id, buff);
  }

  /** A login tells all of them anew. */
  clearSelfPrivateBuffs() {
    this._private.clear();
  }

  getSelfPrivateBuffById(id: string): BuffVo | undefined {
    return this._private.get(id);
  }

  checkBuffMove(entity: GameEntity): boolean {
    return entity.getComponent(ComponentConst.BUFF)?.canMove ?? true;
  }

  /** Whether no buff forbids all skills. */
  checkBuffCanUseSkill(entity: GameEntity): boolean {
    return BuffUtils.checkBuffCanUseSkill(entity);
  }

  checkHasBuff(entity: GameEntity | undefined, buffId: string): boolean {
    return !!entity && BuffUtils.checkHasBuff(entity, buffId);
  }

  doBuffArray(buffers: readonly BuffInfo[], entity: GameEntity) {
    BuffUtils.doBuffArray(buffers, entity);
  }
}
