import type { Place } from '../../../src/core/helpers/tiles';
import type { Player } from '../Player';
import { tilesBetween } from './places';
import { sceneOf } from './Scene';

/** Tiles on either axis: the client acts from 3, and may be 10 ahead of where the realm sees it. */
const REACH = 13;

/** Whether the player may be talking to somebody, or working on something, at a tile. */
export function isNear(player: Player, mapId: string, tile: Place): boolean {
  const traveller = sceneOf(player).travellerOf(player);
  return traveller?.mapId === mapId && tilesBetween(traveller.tile, tile) <= REACH;
}
