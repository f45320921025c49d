import type { Place } from '../../core/helpers/tiles';
import { CellType, type MapConfig } from './MapConfigFile';
import { MapConst } from './MapConst';

/** Neighbours of a tile, the nearest first. */
const CHECK_GROUD = [
  [0, 1],
  [1, 0],
  [0, -1],
  [-1, 0],
  [1, 1],
  [1, -1],
  [-1, 1],
  [-1, -1],
] as const;

/** Stands for every kind of blocked ground. */
const SOLID = -1;

/**
 * The walk grid of a map, and what walkers ask of it. Columns and rows may carry fractions, which are cut off.
 * Outside the grid everything is blocked.
 */
export class MapEditorConfig {
  /** In map pixels. */
  readonly width: number;
  readonly height: number;
  readonly columns: number;
  readonly rows: number;
  /** View blocks across and down. */
  readonly mapLumpColumns: number;
  readonly mapLumpRows: number;

  /** Of the search for walkable ground: the tiles that it has seen hold its number. */
  private _seen: Uint32Array | undefined;
  private _search = 0;
  private readonly _queue: number[] = [];

  constructor(private readonly _file: MapConfig) {
    this.width = _file.width;
    this.height = _file.height;
    this.columns = _file.columns;
    this.rows = _file.rows;
    this.mapLumpColumns = Math.ceil(_file.width / MapConst.MAP_BLOCK_WIDTH);
    this.mapLumpRows = Math.ceil(_file.height / MapConst.MAP_BLOCK_HEIGHT);
  }

  /** The outlines of what is blocked, each a list of segments x1, y1, x2, y2 in map pixels. */
  get coordinates(): number[][] {
    return this._file.coordinates;
  }

  /** The connected region that a tile belongs to; negative for none. */
  getTileArea(col: number, row: number): number {
    const at = this.indexOf(col, row);
    if (at >= 0) return this._file.pathAreas[at];
    throw new Error(`区域超出索引,最大有效范围为：${this.rows}_${this.columns}请求索引：${row}_${col}`);
  }

  isSolid(col: number, row: number): boolean {
    const at = this.indexOf(col, row);
    return at < 0 || this._file.pathAreas[at] < 0 || this._file.walkTypes[at] < CellType.NORMAL_CANGO;
  }

  getCellType(col: number, row: number): number {
    const at = this.indexOf(col, row);
    return at < 0 ? CellType.NORMAL_STOP : this._file.walkTypes[at];
  }

  isTransparent(col: number, row: number): boolean {
    const at = this.indexOf(col, row);
    return at >= 0 && this._file.transparents[at] !== 0;
  }

  getClientArea(col: number, row: number): number {
    const at = this.indexOf(col, row);
    return at < 0 ? 0 : this._file.clientAreas[at];
  }

  getServerArea(col: number, row: number): number {
    const at = this.indexOf(col, row);
    return at < 0 ? 0 : this._file.serverAreas[at];
  }

  /** The tile itself when one can walk there, else a new point for the nearest such tile; null for none. */
  getGroundWalkableTile(tile: Place): Place | null {
    if (!this.isSolid(tile.x, tile.y)) return tile;
    const start = this.indexOf(tile.x, tile.y);
    if (start < 0) return null;
    const { columns, rows, _queue: queue } = this;
    const seen = (this._seen ??= new Uint32Array(columns * rows));
    const search = ++this._search;
    queue.length = 0;
    queue.push(start);
    seen[start] = search;
    for (let next = 0; next < queue.length; next++) {
      const x = queue[next] % columns;
      const y = (queue[next] - x) / columns;
      for (const [dx, dy] of CHECK_GROUD) {
        const col = x + dx;
        const row = y + dy;
        const at = row * columns + col;
        if (col < 0 || row < 0 || col >= columns || row >= rows || seen[at] === search) continue;
        if (!this.isSolid(col, row)) return { x: col, y: row };
        seen[at] = search;
        queue.push(at);
      }
    }
    return null;
  }

  /**
   * Whether somebody can go straight from the middle of one tile to that of another, as the realm judges it: he enters no
   * blocked tile. One that the line only touches at a corner is no obstacle.
   */
  isStraightWay(from: Place, to: Place): boolean {
    const [width, height] = [Math.abs(to.x - from.x), Math.abs(to.y - from.y)];
    const [right, down] = [Math.sign(to.x - from.x), Math.sign(to.y - from.y)];
    let { x, y } = from;
    for (let columns = 0, rows = 0; !this.isSolid(x, y);) {
      if (columns >= width && rows >= height) return true;
      // Which border comes first; both at a corner.
      const order = (2 * columns + 1) * height - (2 * rows + 1) * width;
      if (order <= 0) {
        x += right;
        columns++;
      }
      if (order >= 0) {
        y += down;
        rows++;
      }
    }
    return false;
  }

  /** Whether something blocked lies under the straight line between the middles of two tiles. */
  hasBarrier(sx: number, sy: number, ex: number, ey: number): boolean {
    return this.hasCellType(sx, sy, ex, ey, SOLID);
  }

  /** Whether ground of that kind lies under the line: looks at every border of tiles along its longer axis. */
  hasCellType(sx: number, sy: number, ex: number, ey: number, type: number): boolean {
    if (sx === ex && sy === ey) return false;
    const alongX = Math.abs(ex - sx) > Math.abs(ey - sy);
    const slope = alongX ? (ey - sy) / (ex - sx) : (ex - sx) / (ey - sy);
    const from = alongX ? sx : sy;
    const to = alongX ? ex : ey;
    const offset = (alongX ? sy : sx) + 0.5 - slope * (from + 0.5);
    const first = Math.max(Math.min(from, to), 0);
    const last = Math.max(from, to);
    for (let at = first + 0.5, next = first + 1; at <= last; at = next++) {
      const across = slope * at + offset;
      if (alongX ? this.touches(at, across, type) : this.touches(across, at, type)) return true;
    }
    return false;
  }

  /** A point on a border belongs to the tiles on both sides of it. */
  private touches(x: number, y: number, type: number): boolean {
    const onColumn = Number.isInteger(x);
    const onRow = Number.isInteger(y);
    return (
      this.isOfType(x, y, type) ||
      (onColumn && this.isOfType(x - 1, y, type)) ||
      (onRow && this.isOfType(x, y - 1, type)) ||
      (onColumn && onRow && this.isOfType(x - 1, y - 1, type))
    );
  }

  private isOfType(col: number, row: number, type: number): boolean {
    return type === SOLID ? this.isSolid(col, row) : this.getCellType(col, row) === type;
  }

  private indexOf(col: number, row: number): number {
    const x = Math.trunc(col);
    const y = Math.trunc(row);
    return x >= 0 && y >= 0 && x < this.columns && y < this.rows ? y * this.columns + x : -1;
  }
}
