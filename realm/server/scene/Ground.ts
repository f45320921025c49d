import type { Place } from '../../../src/core/helpers/tiles';
import type { MapConfig } from '../../../src/world/map/MapConfigFile';
import { MapConst } from '../../../src/world/map/MapConst';
import { MapEditorConfig } from '../../../src/world/map/MapEditorConfig';
import { GameFindPath } from '../../../src/world/nav/GameFindPath';
import { type MapFacts, walkGrid } from '../../content/maps';
import { tilesTowards } from './places';

const TRIES = 100;

const grounds = new Map<string, Ground>();

/** The ground of a map, as the client knows it. All places are tiles. */
export class Ground {
  readonly grid: MapEditorConfig;
  private readonly _finder = new GameFindPath(MapConst.TILE_SIZE);

  constructor(config: MapConfig) {
    this.grid = new MapEditorConfig(config);
    this._finder.init(config);
  }

  /** Maps that share a painting share its ground too. */
  static of(map: MapFacts): Ground {
    let ground = grounds.get(map.resource);
    if (!ground) grounds.set(map.resource, (ground = new Ground(walkGrid(map))));
    return ground;
  }

  /** The way between two tiles, both included; empty when there is none. */
  route(from: Place, to: Place): Place[] {
    return [...this._finder.findPath(from, to)];
  }

  /** The nearest tile to stand on. */
  nearest(tile: Place): Place {
    return this.grid.getGroundWalkableTile(tile) ?? tile;
  }

  /**
   * One of the tiles that `choose` offers where somebody stands in full view, clear of what is beside and before him, and
   * for which `isFree` holds.
   */
  openPlace(choose: () => Place, isFree = (_place: Place) => true): Place {
    const isOpen = (x: number, y: number) => !this.grid.isSolid(x, y) && !this.grid.isTransparent(x, y);
    for (let i = 0; i < TRIES; i++) {
      const { x, y } = choose();
      const isClear = isOpen(x, y) && isOpen(x - 1, y) && isOpen(x + 1, y) && isOpen(x, y + 1);
      if (isClear && isFree({ x, y })) return { x, y };
    }
    return this.nearest(choose());
  }

  /** The last tile on the straight line to another that can be reached along it. */
  furthest(from: Place, to: Place): Place {
    return tilesTowards(from, to).findLast((tile) => this.isWay([from, tile])) ?? from;
  }

  /**
   * Beside somebody on a tile, so far from him. Where that side is blocked it is the other, then his own row, and his own place
   * only if all are. A row on his other side is left to whoever has it.
   */
  aside(tile: Place, { x, y }: Place): Place {
    const sides = [
      [x, y],
      [-x, y],
      [x, 0],
      [-x, 0],
    ].map(([dx, dy]) => this.furthest(tile, { x: tile.x + dx, y: tile.y + dy }));
    const widthOf = (side: Place) => Math.abs(side.x - tile.x);
    return sides.reduce((best, side) => (widthOf(side) > widthOf(best) ? side : best));
  }

  /** Whether somebody can go straight from the middle of each tile to that of the next. */
  isWay(path: readonly Place[]): boolean {
    return path.every((tile, i) => this.grid.isStraightWay(path[Math.max(i - 1, 0)], tile));
  }
}
