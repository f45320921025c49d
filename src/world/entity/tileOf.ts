/*
 * Takes tiles out of the position components of entities, for one place or for a distance.
 */
import { getDis, type Place } from '../../core/helpers/tiles';
import type { GameEntity } from './GameEntity';

/** Where somebody stands. */
export function tileOf({ positionComponent: { tile_x, tile_y } }: GameEntity): Place {
  // A copy, which stays as it is when the entity walks on.
  return { x: tile_x, y: tile_y };
}

export function tilesBetween(
  { positionComponent: a }: GameEntity,
  { positionComponent: b }: GameEntity,
): number {
  return getDis(a.tile_x, a.tile_y, b.tile_x, b.tile_y);
}
