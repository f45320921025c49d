// What is near the player's character.
import { Global } from '../../core/Global';
import type { Place } from '../../core/helpers/tiles';
import { EntityType } from '../../world/entity/EntityType';
import type { GameEntity } from '../../world/entity/GameEntity';
import { tileOf, tilesBetween } from '../../world/entity/tileOf';
import { MapConst } from '../../world/map/MapConst';

/** One talks and gathers from fewer tiles than this, on either axis. */
export const NPC_TALK_DISTANCE = 3;

export function isWithinReach(mapId: string, { x, y }: Place): boolean {
  const { entityMgr, scene } = Global.model;
  const player = entityMgr.getMainChar();
  if (!player || mapId !== scene.currentMapID) return false;
  const own = tileOf(player);
  return Math.abs(own.x - x) < NPC_TALK_DISTANCE && Math.abs(own.y - y) < NPC_TALK_DISTANCE;
}

/** Whether the player sees a place. */
export function isInView(mapId: string, tile: Place): boolean {
  const { scene, world } = Global.model;
  const view = world.getCameraTopRect();
  const [x, y] = [tile.x * MapConst.TILE_SIZE - view.x, tile.y * MapConst.TILE_SIZE - view.y];
  return mapId === scene.currentMapID && x >= 0 && y >= 0 && x < view.width && y < view.height;
}

/** The nearest of a template that is alive. */
export function nearest(entities: readonly GameEntity[], templateId: string): GameEntity | undefined {
  const player = Global.model.entityMgr.getMainChar();
  if (!player) return undefined;
  return entities
    .filter(({ dataInfo }) => dataInfo?.templateId === templateId && !dataInfo.death)
    .sort((a, b) => tilesBetween(player, a) - tilesBetween(player, b))[0];
}

/** One that somebody else was seen working on comes last: he may have left it since. */
export function nearestGatherable(templateId: string): GameEntity | undefined {
  const all = Global.model.entityMgr.getEntityByType(EntityType.GATHER);
  const free = all.filter(({ isCanCollect }) => isCanCollect);
  return nearest(free, templateId) ?? nearest(all, templateId);
}
