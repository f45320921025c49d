import type { Place } from '../../../src/core/helpers/tiles';
import { Scene_data } from '../../../src/kv3d/base/Scene_data';
import { MapConst } from '../../../src/world/map/MapConst';

const { TILE_SIZE } = MapConst;

export const tileAt = ({ x, y }: Place): Place => ({
  x: Math.floor(x / TILE_SIZE),
  y: Math.floor(y / TILE_SIZE),
});

export const middleOf = ({ x, y }: Place): Place => ({ x: (x + 0.5) * TILE_SIZE, y: (y + 0.5) * TILE_SIZE });

/** Between two places in map pixels, measured on the ground, as the reach of a skill is. */
export const groundDistance = (a: Place, b: Place) => Math.hypot(a.x - b.x, (a.y - b.y) * Scene_data.SCALE_Z);

/** The place so far over the ground from one place towards another, or beyond it. */
export function towards(from: Place, to: Place, distance: number): Place {
  const share = distance / (groundDistance(from, to) || Infinity);
  return { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
}
