import { EventEnum } from '../../../core/EventEnum';
import { MessageManager } from '../../../core/MessageManager';
import { Single, single } from '../../../core/single';
import { ComponentConst } from '../../entity/ComponentConst';
import { EntityType } from '../../entity/EntityType';
import type { GameEntity } from '../../entity/GameEntity';
import { PKRelationManager } from './PKRelationManager';

/** The one entity that the player has selected, with its mark. */
export class SelectSpriteMouseManager extends Single {
  static readonly CURSOR_ATTACK_EFFECT = 'ef/changjing/xianzemubiao_hong_byte';
  static readonly CURSOR_NORMAL_BOSS_EFFECT = 'ef/changjing/bossjiaodiguangquan_byte';
  static readonly CURSOR_NORMAL_EFFECT = 'ef/changjing/xianzemubiao_lv_byte';

  static get instance(): SelectSpriteMouseManager {
    return single(SelectSpriteMouseManager);
  }

  private _selected: GameEntity | undefined;

  get selectEntity(): GameEntity | undefined {
    return this._selected;
  }
  set selectEntity(entity: GameEntity | undefined) {
    const before = this._selected;
    if (entity === before || entity?.entityType === EntityType.GOODS || entity?.isDestroy()) return;
    if (before) {
      before.getComponent(ComponentConst.EFFECT)?.removeEffect();
      // What closes for that takes the selection with it: there must be none by then.
      this._selected = undefined;
      MessageManager.event(EventEnum.TARGET_LEFT, before);
    }
    this._selected = entity;
    if (!entity || entity.entityType === EntityType.STATIC_ATTACK) return;
    MessageManager.event(EventEnum.TARGET_TAKEN, entity);
    entity.getComponent(ComponentConst.EFFECT, true).addEffect(markOf(entity));
  }

  clearEntity(entity: GameEntity) {
    if (entity === this._selected) this.selectEntity = undefined;
  }

  /** Somebody's life has changed. */
  updateBar(entity: GameEntity) {
    if (entity === this._selected) MessageManager.event(EventEnum.TARGET_LIFE, entity);
  }
}

function markOf(entity: GameEntity): string {
  const marks = SelectSpriteMouseManager;
  if (entity.infoComponent.pkRelation !== PKRelationManager.ENEMY) return marks.CURSOR_NORMAL_EFFECT;
  return entity.isBoss ? marks.CURSOR_NORMAL_BOSS_EFFECT : marks.CURSOR_ATTACK_EFFECT;
}
