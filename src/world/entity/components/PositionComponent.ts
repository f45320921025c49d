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

  private _x = 0;
  private _y = 0;
  private _tileX = 0;
  private _tileY = 0;

  /** Map pixels, to a tenth. */
  get pixel_x(): number {
    return this._x;
  }
  set pixel_x(value: number) {
    this.moveTo(value, this._y);
  }
  get pixel_y(): number {
    return this._y;
  }
  set pixel_y(value: number) {
    this.moveTo(this._x, value);
  }

  /** Reading gives the tile that it stands on; writing puts it into the middle of a tile. */
  get tile_x(): number {
    return this._tileX;
  }
  set tile_x(value: number) {
    this.moveTo((value + 0.5) * TILE_SIZE, this._y);
  }
  get tile_y(): number {
    return this._tileY;
  }
  set tile_y(value: number) {
    this.moveTo(this._x, (value + 0.5) * TILE_SIZE);
  }

  moveTo(x: number, y: number) {
    if (this.isDisposed) return;
    this._x = Math.round(x * 10) / 10;
    this._y = Math.round(y * 10) / 10;
    this._tileX = Math.trunc(x * TILE_SIZE_NUMBER);
    this._tileY = Math.trunc(y * TILE_SIZE_NUMBER);
    this.updatePos();
  }

  /** Puts the figure and the effect back to where the entity stands. */
  updatePos() {
    const { entity, _x: x, _y: y } = this;
    entity.getComponent(ComponentConst.RENDER)?.char.set2dPos(x, y);
    const effect = entity.getComponent(ComponentConst.EFFECT)?.effect;
    if (!effect) return;
    effect.x = x;
    effect.z = -y * Scene_data.SCALE_Z;
  }

  getBlockX(): number {
    return Math.trunc(this._x / MAP_BLOCK_WIDTH);
  }
  getBlockY(): number {
    return Math.trunc(this._y / MAP_BLOCK_HEIGHT);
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
