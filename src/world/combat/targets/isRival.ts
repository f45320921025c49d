/*
 * Tells whether one entity may strike another as a player, by joining the PK check with the map's
 * safe areas.
 */
import { EntityType } from '../../entity/EntityType';
import type { GameEntity } from '../../entity/GameEntity';
import { MapAreaId } from '../../map/MapConfigFile';
import { MapModel } from '../../map/MapModel';
import { PKRelationManager } from './PKRelationManager';

const isSafe = ({ positionComponent: { tile_x, tile_y } }: GameEntity) =>
  MapModel.instance.getServerArea(tile_x, tile_y) === MapAreaId.SAFE_AREAID;

/** A player whom he may strike where both stand. */
export function isRival(caster: GameEntity, one: GameEntity): boolean {
  if (one.entityType !== EntityType.PLAYER || one === caster) return false;
  // One of the two standing in a safe area is enough to rule it out.
  return PKRelationManager.checkPKState(caster, one) && !isSafe(caster) && !isSafe(one);
}
