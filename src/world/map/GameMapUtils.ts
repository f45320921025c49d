import { type Place, world2tile } from '../../core/helpers/tiles';
import { MapConst } from './MapConst';
import { MapModel } from './MapModel';

const { TILE_SIZE, MAP_BLOCK_WIDTH, MAP_BLOCK_HEIGHT } = MapConst;
const HALF_TILE = TILE_SIZE / 2;
/** Map pixels between two places that are tried on a way. */
const RAY_STEP = 6;

/** Written anew by each call that answers with a block. */
const block: Place = { x: 0, y: 0 };

/** Where things are on the current map. For directions see `GameMathUtils`. */
export class GameMapUtils {
  /** The view block of a pixel. The next call overwrites the answer. */
  static getBlockByPixel(px: number, py: number): Readonly<Place> {
    block.x = Math.trunc((px + HALF_TILE) / MAP_BLOCK_WIDTH);
    block.y = Math.trunc((py + HALF_TILE) / MAP_BLOCK_HEIGHT);
    return block;
  }

  /** The view block of a tile's middle. The next call overwrites the answer. */
  static getBlockByTile(col: number, row: number): Readonly<Place> {
    return this.getBlockByPixel(col * TILE_SIZE, row * TILE_SIZE);
  }

  static getBlockIndexByTitle(col: number, row: number): number {
    const { x, y } = this.getBlockByTile(col, row);
    return y * MapModel.instance.editorCfg!.mapLumpColumns + x;
  }

  /** Moves a pixel that lies beyond the map's edge onto that edge. */
  static fixMapPoint(point: Place) {
    const { width, height } = MapModel.instance.editorCfg!;
    point.x = Math.min(Math.max(point.x, 0), width - 1);
    point.y = Math.min(Math.max(point.y, 0), height - 1);
  }

  /** Whether somebody can go straight from one pixel to another. */
  static isWayFree(from: Place, to: Place): boolean {
    return MapModel.instance.isStraightWay(tileAt(from), tileAt(to));
  }

  /**
   * How far one gets on the straight way from a pixel towards another: the aim itself when the way is free, else the last
   * place before the wall, or with `crossBlock` the first blocked one seen from the aim. It always tells the direction.
   */
  static getRayWalkablePixel(
    fromX: number,
    fromY: number,
    toX: number,
    toY: number,
    crossBlock = false,
  ): Place {
    const map = MapModel.instance;
    const from = { x: fromX, y: fromY };
    const length = Math.hypot(toX - fromX, toY - fromY);
    const isEnd = (place: Place) => {
      const { x, y } = tileAt(place);
      return crossBlock ? map.isSolid(x, y) : this.isWayFree(from, place);
    };
    for (let way = length; way > 0; way -= RAY_STEP) {
      const place = {
        x: fromX + ((toX - fromX) * way) / length,
        y: fromY + ((toY - fromY) * way) / length,
      };
      if (isEnd(place)) return place;
    }
    if (crossBlock || !length) return { x: toX, y: toY };
    return { x: fromX + (toX - fromX) / length, y: fromY + (toY - fromY) / length };
  }

  /** The tiles of the square ring at a distance around a tile, row by row. */
  static getPointsByLayer(tile: Place, ring = 1): Place[] {
    const tiles: Place[] = [];
    for (let dy = -ring; dy <= ring; dy++) {
      const step = Math.abs(dy) === ring ? 1 : 2 * ring;
      for (let dx = -ring; dx <= ring; dx += step) tiles.push({ x: tile.x + dx, y: tile.y + dy });
    }
    return tiles;
  }

  /** The outlines of tiles as segments x1, y1, x2, y2 in map pixels: top, right, bottom and left of each. */
  static getCoordinates(tiles: readonly Place[]): number[] {
    return tiles.flatMap(({ x, y }) => {
      const [left, top, right, bottom] = [x, y, x + 1, y + 1].map((side) => side * TILE_SIZE);
      return [
        left,
        top,
        right,
        top,
        right,
        top,
        right,
        bottom,
        right,
        bottom,
        left,
        bottom,
        left,
        bottom,
        left,
        top,
      ];
    });
  }
}

const tileAt = ({ x, y }: Place): Place => world2tile(x, y, true);
