import type { Place } from '../../../src/core/helpers/tiles';
import type { Player } from '../Player';
import { sceneOf } from './Scene';

/** Tiles on either axis: the client acts from 3, and may be 10 ahead of where the realm sees it. */
const REACH = 13;

/** Whether the player may be talking to somebody, or working on something, at a tile. */
export function isNear(player: Player, mapId: string, { x, y }: Place): boolean {
  const traveller = sceneOf(player).travellerOf(player);
  if (traveller?.mapId !== mapId) return false;
  return Math.abs(traveller.tile.x - x) <= REACH && Math.abs(traveller.tile.y - y) <= REACH;
}
