import type { Place } from '../../../src/core/helpers/tiles';
import { sceneTables } from '../../../src/world/scene/tables';
import type { Player } from '../Player';
import { rowsOf } from '../tables';
import { tilesBetween } from './places';
import { sceneOf } from './Scene';

/** Tiles on either axis: the client acts from 3, and may be 10 ahead of where the realm sees it. */
const REACH = 13;

/** The same for one of the people on the maps. */
export function isNearPerson(player: Player, npcId: number): boolean {
  const { map, commonData } = rowsOf(sceneTables.npcVos)[npcId];
  return isNear(player, map, commonData.point);
}

/** Whether the player may be talking to somebody, or working on something, at a tile. */
export function isNear(player: Player, mapId: string, tile: Place): boolean {
  const traveller = sceneOf(player).travellerOf(player);
  return traveller?.mapId === mapId && tilesBetween(traveller.tile, tile) <= REACH;
}
