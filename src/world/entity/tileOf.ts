import type { Place } from '../../core/helpers/tiles';
import type { GameEntity } from './GameEntity';

/** Where somebody stands. */
export function tileOf({ positionComponent: { tile_x, tile_y } }: GameEntity): Place {
  return { x: tile_x, y: tile_y };
}
