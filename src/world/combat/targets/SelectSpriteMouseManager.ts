import { ColorUtils } from '../../../core/ColorUtils';
import { EventEnum } from '../../../core/EventEnum';
import { MessageManager } from '../../../core/MessageManager';
import { Single, single } from '../../../core/single';
import { ComponentConst } from '../../entity/ComponentConst';
import { EntityType } from '../../entity/EntityType';
import type { GameEntity } from '../../entity/GameEntity';
import { nameColor } from '../../entity/nameColor';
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
    this.mark();
  }

  /** Also when the selected player has become a foe, or is one no more. */
  mark() {
    const { _selected: entity } = this;
    if (!entity || entity.entityType === EntityType.STATIC_ATTACK) return;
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

/** It has the colour of the name above a player. */
function isFoe({ entityType, dataInfo, infoComponent }: GameEntity): boolean {
  if (entityType === EntityType.PLAYER) return !!dataInfo && nameColor(dataInfo) === ColorUtils.RED_TEXT;
  return infoComponent.pkRelation === PKRelationManager.ENEMY;
}

function markOf(entity: GameEntity): string {
  const marks = SelectSpriteMouseManager;
  if (!isFoe(entity)) return marks.CURSOR_NORMAL_EFFECT;
  return entity.isBoss ? marks.CURSOR_NORMAL_BOSS_EFFECT : marks.CURSOR_ATTACK_EFFECT;
}
