import type { Place } from '../../core/helpers/tiles';
import type { NavFace } from './mesh/NavFace';
import { NavGeom2D } from './mesh/NavGeom2D';
import type { NavMesh } from './mesh/NavMesh';

/**
 * Turns a path in pixels into the tiles to walk over. A walker goes straight from the middle of one tile to the middle
 * of the next, so it is these lines that must be free of walls.
 */
export class TileWalk {
  /** The face under the middle of each tile. */
  private readonly _faces: NavFace[] = [];

  constructor(
    private readonly _mesh: NavMesh,
    private readonly _tileSize: number,
    /** The tiles of the latest walk. */
    readonly tiles: Place[],
  ) {}

  /** Fills `tiles`; false, and none, when the path can't be walked from tile to tile. */
  follow(path: readonly Place[]): boolean {
    this.tiles.length = this._faces.length = 0;
    const start = this.tileAt(path[0].x, path[0].y);
    const location = NavGeom2D.locatePosition(this.middle(start.x), this.middle(start.y), this._mesh);
    const face = NavGeom2D.faceOf(location);
    if (!face) return false;
    this.tiles.push(start);
    this._faces.push(face);
    for (let i = 1; i < path.length; i++) {
      if (this.reach(path[i - 1], path[i])) continue;
      this.tiles.length = 0;
      return false;
    }
    return true;
  }

  /** Leaves out the tiles that the walk can do without. */
  straighten() {
    for (let i = 1; i < this.tiles.length - 1;) {
      if (this.goStraight(i - 1, this.tiles[i + 1])) {
        this.tiles.splice(i, 1);
        this._faces.splice(i, 1);
        i = Math.max(i - 1, 1);
      } else {
        i++;
      }
    }
  }

  /** Goes on to the tile of a point of the path; `before` is the point that was reached last. */
  private reach(before: Place, point: Place): boolean {
    const last = this.tiles[this.tiles.length - 1];
    const tile = this.tileAt(point.x, point.y);
    if ((tile.x === last.x && tile.y === last.y) || this.step(tile)) return true;
    if (Math.abs(tile.x - last.x) > 1 || Math.abs(tile.y - last.y) > 1) {
      const half = { x: (before.x + point.x) / 2, y: (before.y + point.y) / 2 };
      return this.reach(before, half) && this.reach(half, point);
    }
    // The tiles touch at a corner with a wall: go around it over the free one of the other two.
    return this.stepOver({ x: tile.x, y: last.y }, tile) || this.stepOver({ x: last.x, y: tile.y }, tile);
  }

  private stepOver(between: Place, tile: Place): boolean {
    if (!this.step(between)) return false;
    if (this.step(tile)) return true;
    this.tiles.pop();
    this._faces.pop();
    return false;
  }

  private step(tile: Place): boolean {
    const face = this.goStraight(this.tiles.length - 1, tile);
    if (!face) return false;
    this.tiles.push(tile);
    this._faces.push(face);
    return true;
  }

  private goStraight(from: number, to: Place): NavFace | null {
    const { x, y } = this.tiles[from];
    return NavGeom2D.goStraight(
      this.middle(x),
      this.middle(y),
      this.middle(to.x),
      this.middle(to.y),
      this._faces[from],
    );
  }

  private tileAt(x: number, y: number): Place {
    // Paths often run right along a border between tiles: rounding must not make them waver.
    const column = Math.trunc(x / this._tileSize + 1e-6);
    return { x: column, y: Math.trunc(y / this._tileSize + 1e-6) };
  }

  private middle(tile: number) {
    return (tile + 0.5) * this._tileSize;
  }
}
