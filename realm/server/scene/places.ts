import { getDistance, type Place } from '../../../src/core/helpers/tiles';
import { Scene_data } from '../../../src/kv3d/base/Scene_data';
import { MapConst } from '../../../src/world/map/MapConst';

// Sprites stand at map pixels and walk from tile to tile. The content gives map pixels as pairs.

const { TILE_SIZE } = MapConst;

export const tileAt = ({ x, y }: Place): Place => ({
  x: Math.floor(x / TILE_SIZE),
  y: Math.floor(y / TILE_SIZE),
});

/** The same for a place of the content. */
export const tileOf = ([x, y]: readonly [number, number]): Place => tileAt({ x, y });

export const middleOf = ({ x, y }: Place): Place => ({ x: (x + 0.5) * TILE_SIZE, y: (y + 0.5) * TILE_SIZE });

/** Clients may send anything. */
export const isTile = ({ x, y }: Place) => Number.isInteger(x) && Number.isInteger(y);

/** On the longer axis. */
export const tilesBetween = (a: Place, b: Place) => getDistance(a.x, a.y, b.x, b.y);

/** The tiles of the straight line from one to another, without the first. */
export function tilesTowards(from: Place, to: Place): Place[] {
  const steps = tilesBetween(from, to);
  return Array.from({ length: steps }, (_, i) => ({
    x: Math.round(from.x + ((to.x - from.x) * (i + 1)) / steps),
    y: Math.round(from.y + ((to.y - from.y) * (i + 1)) / steps),
  }));
}

/** Between two places in map pixels, measured on the ground, as the reach of a skill is. */
export const groundDistance = (a: Place, b: Place) => Math.hypot(a.x - b.x, (a.y - b.y) * Scene_data.SCALE_Z);

/** The place so far over the ground from one place towards another, or beyond it. */
export function towards(from: Place, to: Place, distance: number): Place {
  const share = distance / (groundDistance(from, to) || Infinity);
  return { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
}
