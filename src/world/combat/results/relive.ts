/*
 * Brings an entity back to life from a server message. `relive` writes the new values and clears
 * the death flag, moves the entity if a point is given, and then has `standUp` restore its looks.
 * `standUp` reads no message, so it can also be called alone.
 */
import type { SC357_Relive } from '#proto/skill';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { ComponentConst } from '../../entity/ComponentConst';
import { EntityState } from '../../entity/EntityState';
import { EntityType } from '../../entity/EntityType';
import type { GameEntity } from '../../entity/GameEntity';
import { MapConst } from '../../map/MapConst';
import { endGlide, setpixelPoint } from '../display/bodyMoves';
import { keepCorpse } from './DeathCommand';

/** Somebody lives again: a monster, something to gather, another player, or the player himself. */
export function relive({ id, point, curHp, curMp, maxHp, maxMp }: SC357_Relive) {
  const { entityMgr, entityUtils } = Global.model;
  const entity = entityMgr.getEntity(id);
  if (!entity?.dataInfo) return;
  // The flag and the new life must be written before `standUp`, which refreshes the life bar.
  Object.assign(entity.dataInfo, { curHp, curMp, maxHp, maxMp, death: false });
  endGlide(entity);
  if (point) {
    const { TILE_SIZE } = MapConst;
    Object.assign(entity.dataInfo, { tile_x: point.x, tile_y: point.y });
    // A jump still under way is broken off before the entity is placed, so that it doesn't compete
    // with the new position.
    entity.getComponent(ComponentConst.JUMP)?.abort();
    // The middle of the tile: x 7 becomes 7.5 tile sizes.
    setpixelPoint(entity, (point.x + 0.5) * TILE_SIZE, (point.y + 0.5) * TILE_SIZE);
  }
  standUp(entity);
  if (entity.entityType === EntityType.GATHER) entity.isCanCollect = true;
  if (entity.entityType === EntityType.MONSTER) entityUtils.createEntityRefreshEffect(entity);
  if (entity.isMain) MessageManager.event(EventEnum.UPDATE_MP);
  MessageManager.event(EventEnum.CHANGE_SPRITE);
}

/** Takes back all that a death has done to an entity's looks. */
export function standUp(entity: GameEntity) {
  keepCorpse(entity);
  if (entity.shieldBoo) entity.showEntity();
  entity.renderComponent.updateShadow();
  if (entity.entityType === EntityType.PLAYER) Global.model.sceneCharUtil.updateMount(entity.key);
  if (entity.isMain) entity.headComponent.isShowBlood = true;
  // Things to gather are left out: their life bar isn't refreshed.
  if (entity.entityType !== EntityType.GATHER) entity.headComponent.updateHp();
  entity.getComponent(ComponentConst.FSM)?.switchState(EntityState.IDLE);
  entity.getComponent(ComponentConst.MOTION, true).playIdleAnimation();
}
