import type { Place } from '../../../core/helpers/tiles';
import { Scene_data } from '../../../kv3d/base/Scene_data';
import { Vector3D } from '../../../kv3d/math/Vector3D';
import { MapConst } from '../../map/MapConst';
import { MapModel } from '../../map/MapModel';
import { Component } from '../Component';
import { ComponentConst } from '../ComponentConst';
import { EntityType } from '../EntityType';

const { TILE_SIZE, TILE_SIZE_NUMBER, MAP_BLOCK_WIDTH, MAP_BLOCK_HEIGHT } = MapConst;

/** Degrees: so players come to a map, for themselves and for others, as the server doesn't say where they look. */
export const TO_VIEWER = 180;

/** Where the entity stands and looks. Its figure and its effect follow at once. */
export class PositionComponent extends Component {
  /** The view block that the server knows of, or that was last compared with the view; −1 before the first. */
  lastBlockX = -1;
  lastBlockY = -1;
  /** The trigger areas that it was last known to stand in. */
  clientAreaId = -1;
  clientAreaMapId = '';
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
  private _rotation: Vector3D | undefined;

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

  /** Looks at a map pixel. */
  faceTo({ x, y }: Place) {
    const degrees = (Math.atan2(y - this.y, x - this.x) * 180) / Math.PI;
    this.angle = Math.trunc((degrees + 360) % 360) + 90;
  }

  /** Degrees about the three axes, for effects and for figures that tumble. */
  get rotation(): Vector3D {
    return (this._rotation ??= new Vector3D());
  }
  set rotation({ x, y, z }: Vector3D) {
    this.rotation.setTo(x, y, z);
    this.updateRotation();
  }
  set rotationX(degrees: number) {
    this.turn('x', degrees);
  }
  set rotationY(degrees: number) {
    this.turn('y', degrees);
  }
  set rotationZ(degrees: number) {
    this.turn('z', degrees);
  }

  private turn(axis: 'x' | 'y' | 'z', degrees: number) {
    const { rotation } = this;
    // A figure also turns by `angle`: tilting it must not turn it back.
    if (this.entity.entityType !== EntityType.EFFECT) rotation.y = this.angle;
    if (rotation[axis] === degrees) return;
    rotation[axis] = degrees;
    this.updateRotation();
  }

  updateRotation() {
    const { _rotation: rotation, shown } = this;
    if (!rotation || !shown) return;
    shown.rotationX = rotation.x;
    shown.rotationZ = rotation.z;
    if (this.entity.entityType === EntityType.EFFECT) shown.rotationY = rotation.y;
    else this.angle = rotation.y;
  }

  /** What stands for it in the 3D scene. */
  private get shown() {
    const { entity } = this;
    if (entity.entityType !== EntityType.EFFECT) return entity.renderComponent.char;
    return entity.getComponent(ComponentConst.EFFECT)?.effect;
  }
  get position3dX(): number {
    return this.x;
  }
  set position3dX(value: number) {
    this.pixel_x = value;
  }
  get position3dZ(): number {
    return -this.y * Scene_data.SCALE_Z;
  }
  set position3dZ(value: number) {
    this.pixel_y = -value / Scene_data.SCALE_Z;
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
