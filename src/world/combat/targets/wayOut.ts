import { GameMathUtils } from '../../../core/helpers/GameMathUtils';
import type { Place } from '../../../core/helpers/tiles';
import { Scene_data } from '../../../kv3d/base/Scene_data';
import { MapConst } from '../../map/MapConst';

// The realm's own newcomer runs by the same code.

const DIRECTIONS = 16;
const STEP = MapConst.TILE_SIZE;

/** On the ground, which is seen at an angle. In map pixels. */
export interface Circle extends Place {
  readonly radius: number;
}

/** Whether a straight way leads over a circle. */
export function crosses(circle: Circle, from: Place, to: Place): boolean {
  const [fromZ, toZ, z] = [from, to, circle].map(({ y }) => GameMathUtils.get3dZFromMapY(y));
  const [dx, dz] = [to.x - from.x, toZ - fromZ];
  const share = ((circle.x - from.x) * dx + (z - fromZ) * dz) / (dx * dx + dz * dz || 1);
  const nearest = Math.min(Math.max(share, 0), 1);
  return Math.hypot(from.x + dx * nearest - circle.x, fromZ + dz * nearest - z) <= circle.radius;
}

/**
 * The nearest tile outside a circle for somebody who stands in it, in map pixels, and goes straight. Nothing where
 * no way is free.
 */
export function wayOut(circle: Circle, from: Place, isFree: (tile: Place) => boolean): Place | undefined {
  for (let length = STEP; length <= 2 * circle.radius; length += STEP) {
    for (let i = 0; i < DIRECTIONS; i++) {
      const angle = (2 * Math.PI * i) / DIRECTIONS;
      const x = from.x + Math.cos(angle) * length;
      const y = from.y + (Math.sin(angle) * length) / Scene_data.SCALE_Z;
      if (GameMathUtils.get3dDistanceFromTowPixelPoint({ x, y }, circle) <= circle.radius) continue;
      const tile = { x: Math.floor(x / STEP), y: Math.floor(y / STEP) };
      if (isFree(tile)) return tile;
    }
  }
  return undefined;
}
