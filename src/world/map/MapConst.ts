import { Global } from '../../core/Global';
import { scaleWorld } from '../../kv3d/base/Object3D';

const SMALLEST_SCALE = 0.3;
let mapScale = 1.2;
scaleWorld.setTo(mapScale, mapScale, mapScale);

/** Sizes in map pixels. What the server calls a point of the map is a tile. */
export const MapConst = {
  /** A tile of the walk grid. */
  TILE_SIZE: Global.GRID_WIDTH,
  /** Tiles per pixel: a pixel times this, truncated, is its tile. */
  TILE_SIZE_NUMBER: 1 / Global.GRID_WIDTH,
  /** A picture of the ground. */
  CHUNK_SIZE: Global.TILE_WIDTH,
  /** A view block: what stands in the blocks around the camera exists. */
  MAP_BLOCK_WIDTH: Global.EYE_BLOCK_WID,
  MAP_BLOCK_HEIGHT: Global.EYE_BLOCK_HEI,

  /** Stage pixels per map pixel. The 3D world follows it. */
  get MAP_SCALE(): number {
    return mapScale;
  },
  set MAP_SCALE(scale: number) {
    if (!(scale >= SMALLEST_SCALE)) return;
    mapScale = scale;
    scaleWorld.setTo(scale, scale, scale);
  },
};
