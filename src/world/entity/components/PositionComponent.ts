import { MapConst } from '../../map/MapConst';
import { MapModel } from '../../map/MapModel';
import { Scene_data } from '../../../kv3d/base/Scene_data';
import { Component } from '../Component';
import { ComponentConst } from '../ComponentConst';

const { TILE_SIZE, TILE_SIZE_NUMBER, MAP_BLOCK_WIDTH, MAP_BLOCK_HEIGHT } = MapConst;

/** Where the entity stands and looks. Its figure and its effect follow at once. */
export class PositionComponent extends Component {
  /** The view block that the server knows of, or that was last compared with the view; −1 before the first. */
  lastBlockX = -1;
  lastBlockY = -1;
  /** The trigger areas that it was last known to stand in. */
  clientAreaId = -1;
  serverAreaId = -1;
  /** It goes when it leaves the view. */
  needCheckView = true;

  /**
   * Map pixels with all their fractions. A walk writes them in every frame and then calls `updatePos`: numbers that
   * are handed over would take memory.
   */
  x = 0;
  y = 0;
  private _tileX = 0;
  private _tileY = 0;

  /** Map pixels, to a tenth. */
  get pixel_x(): number {
    return Math.round(this.x * 10) / 10;
  }
  set pixel_x(value: number) {
    this.moveTo(value, this.y);
  }
  get pixel_y(): number {
    return Math.round(this.y * 10) / 10;
  }
  set pixel_y(value: number) {
    this.moveTo(this.x, value);
  }

  /** Reading gives the tile that it stands on; writing puts it into the middle of a tile. */
  get tile_x(): number {
    return this._tileX;
  }
  set tile_x(value: number) {
    this.moveTo((value + 0.5) * TILE_SIZE, this.y);
  }
  get tile_y(): number {
    return this._tileY;
  }
  set tile_y(value: number) {
    this.moveTo(this.x, (value + 0.5) * TILE_SIZE);
  }

  moveTo(x: number, y: number) {
    if (this.isDisposed) return;
    this.x = x;
    this.y = y;
    this.updatePos();
  }

  /** Puts the figure and the effect to where the entity stands. */
  updatePos() {
    this._tileX = Math.trunc(this.x * TILE_SIZE_NUMBER);
    this._tileY = Math.trunc(this.y * TILE_SIZE_NUMBER);
    this.entity.getComponent(ComponentConst.RENDER)?.char.standOn(this);
    const effect = this.entity.getComponent(ComponentConst.EFFECT)?.effect;
    if (!effect) return;
    effect.x = this.x;
    effect.z = -this.y * Scene_data.SCALE_Z;
  }

  getBlockX(): number {
    return Math.trunc(this.x / MAP_BLOCK_WIDTH);
  }
  getBlockY(): number {
    return Math.trunc(this.y / MAP_BLOCK_HEIGHT);
  }

  /** Degrees: 0 is away from the viewer, then clockwise. */
  get angle(): number {
    return this.entity.renderComponent.char.pRotationY;
  }
  set angle(value: number) {
    this.entity.renderComponent.char.pRotationY = value;
  }

  get scale(): number {
    return this.entity.renderComponent.char.pScale;
  }
  set scale(value: number) {
    this.entity.renderComponent.char.pScale = value;
  }

  /** The path area that it stands in. */
  get areaID(): number {
    return MapModel.instance.getTileArea(this._tileX, this._tileY);
  }
}
