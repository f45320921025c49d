import { EventEnum } from '../../../core/EventEnum';
import { MessageManager } from '../../../core/MessageManager';
import { Single, single } from '../../../core/single';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { ComponentConst } from '../../entity/ComponentConst';
import { SceneMonsterData } from '../../entity/data/SceneMonsterData';
import { EntityType } from '../../entity/EntityType';
import type { GameEntity } from '../../entity/GameEntity';
import { PKRelationManager } from './PKRelationManager';

/** A monster's `bigBloodType`: the large bar of one that can't be hurt, and that of a boss. */
const BAR_INVINCIBLE = 1;
const BAR_BOSS = 2;

/** The one entity that the player has selected, with its mark and its large health bar. */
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
      const bar = barOf(before);
      // A bar that closes takes the selection with it: there must be none by then. One that still loads looks by itself.
      this._selected = undefined;
      if (bar && UIManager.isShow(bar)) UIManager.hide(bar);
    }
    this._selected = entity;
    if (!entity || entity.entityType === EntityType.STATIC_ATTACK) return;
    const bar = barOf(entity);
    if (bar) UIManager.show(bar);
    entity.getComponent(ComponentConst.EFFECT, true).addEffect(markOf(entity));
  }

  /** The window of the selected one's large health bar. */
  get barName(): string | undefined {
    return this._selected && barOf(this._selected);
  }

  clearEntity(entity: GameEntity) {
    if (entity === this._selected) this.selectEntity = undefined;
  }

  /** Somebody's life has changed: the large bar of the selected one shows it. */
  updateBar(entity: GameEntity) {
    const bar = entity === this._selected && barOf(entity);
    if (!bar) return;
    if (!UIManager.isShow(bar)) UIManager.show(bar);
    MessageManager.event(bar === UIEnum.PLAYER_BLOOD ? EventEnum.PLAYER_BLOOD : EventEnum.BOSS_BLOOD);
  }
}

function barOf({ entityType, dataInfo, isBoss }: GameEntity) {
  if (entityType === EntityType.PLAYER) return UIEnum.PLAYER_BLOOD;
  const type = dataInfo instanceof SceneMonsterData ? dataInfo.xml?.bigBloodType : undefined;
  if (type === BAR_INVINCIBLE) return UIEnum.INVINCIBLE_BOSS_BLOOD;
  return isBoss && type === BAR_BOSS ? UIEnum.BOSS_BLOOD : undefined;
}

function markOf(entity: GameEntity): string {
  const marks = SelectSpriteMouseManager;
  if (entity.infoComponent.pkRelation !== PKRelationManager.ENEMY) return marks.CURSOR_NORMAL_EFFECT;
  return entity.isBoss ? marks.CURSOR_NORMAL_BOSS_EFFECT : marks.CURSOR_ATTACK_EFFECT;
}
