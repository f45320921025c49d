import { Image } from '../../kit/display/Image';
import { type Area, Node } from '../../kit/display/Node';
import { MapConst } from '../map/MapConst';
import { RpgTile } from './RpgTile';

/** Map pixels around the view within which pictures are loaded, so that they are there before the eye is. */
const AHEAD = 400;

/** Pieces from the first column and row up to, not including, the last. */
class Pieces {
  left = 0;
  top = 0;
  right = 0;
  bottom = 0;

  /** Those that touch an area widened by a margin; answers whether they are others than before. */
  cover({ x, y, width, height }: Area, margin: number, columns: number, rows: number): boolean {
    const size = MapConst.CHUNK_SIZE;
    const left = Math.max(Math.floor((x - margin) / size), 0);
    const top = Math.max(Math.floor((y - margin) / size), 0);
    const right = Math.min(Math.ceil((x + width + margin) / size), columns);
    const bottom = Math.min(Math.ceil((y + height + margin) / size), rows);
    if (left === this.left && top === this.top && right === this.right && bottom === this.bottom)
      return false;
    this.left = left;
    this.top = top;
    this.right = right;
    this.bottom = bottom;
    return true;
  }

  has(column: number, row: number): boolean {
    return column >= this.left && column < this.right && row >= this.top && row < this.bottom;
  }
}

/**
 * The ground of one map, in map pixels: the picture of the whole map, and over it sharp pictures of what the camera
 * sees. Only those are among its children; the pictures around them wait beside the stage.
 */
export class GameMapLayer extends Node {
  /** By row and column: "3_7". */
  readonly tiles = new Map<string, RpgTile>();
  private readonly _columns: number;
  private readonly _rows: number;
  private readonly _seen = new Pieces();
  private readonly _kept = new Pieces();
  private readonly _miniMap = new Image();

  /** `miniMap` is the address of its picture, or empty. */
  constructor(
    private readonly _resourceName: string,
    width: number,
    height: number,
    miniMap: string,
  ) {
    super();
    this.name = 'ground';
    this.mouseEnabled = true;
    this.size(width, height);
    this._columns = Math.ceil(width / MapConst.CHUNK_SIZE);
    this._rows = Math.ceil(height / MapConst.CHUNK_SIZE);
    this._miniMap.mouseEnabled = false;
    this._miniMap.size(width, height);
    this._miniMap.skin = miniMap;
    this.addChild(this._miniMap);
  }

  /** Shows what the camera sees, in map pixels. Costs nothing while that is made up of the same pieces. */
  checkViewport(view: Area) {
    if (this.destroyed) throw new Error('销毁了还检测');
    const { _seen: seen, _kept: kept, _columns: columns, _rows: rows } = this;
    const isNewView = seen.cover(view, 0, columns, rows);
    if (!kept.cover(view, AHEAD, columns, rows) && !isNewView) return;
    for (const [key, tile] of this.tiles) {
      const column = tile.x / MapConst.CHUNK_SIZE;
      const row = tile.y / MapConst.CHUNK_SIZE;
      if (!kept.has(column, row)) this.tryToFreeTile(key, tile);
      else if (!seen.has(column, row)) tile.removeSelf();
    }
    for (let column = kept.left; column < kept.right; column++) {
      for (let row = kept.top; row < kept.bottom; row++) this.checkAndRequest(column, row);
    }
    this.checkMiniMap();
  }

  private checkAndRequest(column: number, row: number) {
    const key = `${row}_${column}`;
    let tile = this.tiles.get(key);
    if (!tile) {
      tile = new RpgTile(this._resourceName, column, row);
      this.tiles.set(key, tile);
    }
    const isSeen = this._seen.has(column, row);
    tile.load(isSeen ? 1 : 2, () => this.checkMiniMap());
    if (isSeen && !tile.parent) this.addChild(tile);
  }

  private tryToFreeTile(key: string, tile: RpgTile) {
    this.tiles.delete(key);
    tile.dispose();
  }

  /** Every piece that the camera sees has its picture, or will get none. */
  get isSharp(): boolean {
    return !this.children.some((child) => child instanceof RpgTile && child.isLoading);
  }

  /** The picture of the whole map is drawn only while one can see through to it. */
  private checkMiniMap() {
    this._miniMap.visible = this.children.some((child) => child instanceof RpgTile && !child.skin);
  }

  freeGameMap() {
    for (const [key, tile] of this.tiles) this.tryToFreeTile(key, tile);
    this.destroy();
  }
}
