import type { Place } from '../../core/helpers/tiles';
import type { MapConfig } from '../map/MapConfigFile';
import type { NavMesh } from './mesh/NavMesh';
import { NavRectMeshFactory } from './mesh/NavRectMeshFactory';
import { NavPathFinder } from './search/NavPathFinder';
import { TileWalk } from './TileWalk';

/** The distance to keep from walls, in tiles: well away where there is room, else as far as a gap of one tile allows. */
const WIDE = 1;
const TIGHT = 0.48;
/** Beside outlines that leave the grid, some free tiles have less room than that. */
const NONE = 0;
/** Nobody goes so many times as far as he must, only to keep well away. */
const DETOUR = 1.25;

/** Finds the way between two tiles of the current map. */
export class GameFindPath {
  private _mesh: NavMesh | null = null;
  private readonly _pathFinder = new NavPathFinder(this.pointCreateFunction);
  // In pixels.
  private readonly _wide: Place[] = [];
  private readonly _tight: Place[] = [];
  /** The one in tiles that callers get. */
  private readonly _path: Place[] = [];
  private _walk: TileWalk | null = null;

  constructor(private readonly _tileSize: number) {}

  /** The current map's mesh. Walls may come and go in it between searches. */
  get mesh() {
    return this._mesh;
  }

  /** Takes over a map that has just loaded. Only its outlines count, not its walk grid. */
  init(config: Pick<MapConfig, 'columns' | 'rows' | 'coordinates'>) {
    const size = this._tileSize;
    const mesh = NavRectMeshFactory.buildRectangle(config.columns * size, config.rows * size);
    for (const group of config.coordinates) mesh.insertConstraintShape(group);
    this._mesh = mesh;
    this._pathFinder.mesh = mesh;
    this._walk = new TileWalk(mesh, size, this._path);
  }

  /**
   * The tiles from `start` to `over`, or to where the walker first comes within `distance` pixels of it; empty when
   * there is no way. The next call fills the same list anew.
   */
  findPath(start: Place, over: Place, distance = 0): Place[] {
    const { _wide: wide, _tight: tight, _path: path } = this;
    path.length = 0;
    const wideLength = this.search(start, over, WIDE, wide);
    const straight = Math.hypot(over.x - start.x, over.y - start.y) * this._tileSize;
    if (wideLength <= DETOUR * straight && this.walk(wide, over, distance)) return path;
    const tightLength = this.search(start, over, TIGHT, tight);
    if (wideLength <= DETOUR * tightLength && this.walk(wide, over, distance)) return path;
    if (this.walk(tight, over, distance)) this._walk!.straighten();
    else if (!this.walk(wide, over, distance)) {
      this.search(start, over, NONE, tight);
      this.walk(tight, over, distance);
    }
    return path;
  }

  /** Answers how long the way is; without one, it is endless. */
  private search(start: Place, over: Place, radius: number, points: Place[]): number {
    if (!this._mesh) return Infinity;
    const size = this._tileSize;
    this._pathFinder.findPath(
      (start.x + 0.5) * size,
      (start.y + 0.5) * size,
      (over.x + 0.5) * size,
      (over.y + 0.5) * size,
      points,
      radius * size,
    );
    return points.length ? lengthOf(points) : Infinity;
  }

  /** Turns a way into tiles; false when there is none, or none that can be walked from tile to tile. */
  private walk(points: Place[], over: Place, distance: number): boolean {
    if (!points.length) return false;
    if (distance > 0) this.cut(points, over.x * this._tileSize, over.y * this._tileSize, distance);
    return this._walk!.follow(points);
  }

  pointCreateFunction(x: number, y: number): Place {
    return { x, y };
  }

  /** Ends the path where a walker in steps of one tile first comes within `distance` of a position. */
  private cut(points: Place[], x: number, y: number, distance: number) {
    const isFar = (point: Place) => Math.hypot(point.x - x, point.y - y) > distance;
    const last = points.findLastIndex(isFar);
    if (last < 0 || last === points.length - 1) return;
    const from = points[last];
    const to = points[last + 1];
    const length = Math.hypot(to.x - from.x, to.y - from.y);
    const end = { ...from };
    for (let walked = 0; walked < length && isFar(end);) {
      walked = Math.min(walked + this._tileSize, length);
      end.x = from.x + ((to.x - from.x) * walked) / length;
      end.y = from.y + ((to.y - from.y) * walked) / length;
    }
    points.length = last + 1;
    points.push(this.pointCreateFunction(Math.trunc(end.x), Math.trunc(end.y)));
  }
}

function lengthOf(points: readonly Place[]): number {
  let length = 0;
  for (let i = 1; i < points.length; i++) {
    length += Math.hypot(points[i].x - points[i - 1].x, points[i].y - points[i - 1].y);
  }
  return length;
}
