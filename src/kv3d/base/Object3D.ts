import { Matrix3D } from '../math/Matrix3D.ts';
import { Vector3D } from '../math/Vector3D.ts';
import { EventDispatcher } from './EventDispatcher.ts';

/** The scale of the whole 3D world; an object takes it up when its matrix is next rebuilt. */
export const scaleWorld = new Vector3D(1, 1, 1);

/** Something that stands in the world: a place, a scale, and turns in degrees. */
export class Object3D extends EventDispatcher {
  readonly posMatrix = new Matrix3D();
  protected _scaleX = 1;
  protected _scaleY = 1;
  protected _scaleZ = 1;
  protected _rotationX = 0;
  protected _rotationY = 0;
  protected _rotationZ = 0;
  private _orgPosMatrix = new Matrix3D();

  constructor(
    protected _x = 0,
    protected _y = 0,
    protected _z = 0,
  ) {
    super();
  }

  get x() {
    return this._x;
  }
  set x(value: number) {
    this._x = value;
    this.updateMatrix();
  }

  get y() {
    return this._y;
  }
  set y(value: number) {
    this._y = value;
    this.updateMatrix();
  }

  get z() {
    return this._z;
  }
  set z(value: number) {
    this._z = value;
    this.updateMatrix();
  }

  get scale() {
    return this._scaleX;
  }
  set scale(value: number) {
    this._scaleX = this._scaleY = this._scaleZ = value;
    this.updateMatrix();
  }

  get scaleX() {
    return this._scaleX;
  }
  set scaleX(value: number) {
    this._scaleX = value;
    this.updateMatrix();
  }

  get scaleY() {
    return this._scaleY;
  }
  set scaleY(value: number) {
    this._scaleY = value;
    this.updateMatrix();
  }

  get scaleZ() {
    return this._scaleZ;
  }
  set scaleZ(value: number) {
    this._scaleZ = value;
    this.updateMatrix();
  }

  get rotationX() {
    return this._rotationX;
  }
  set rotationX(degrees: number) {
    this._rotationX = degrees;
    this.updateMatrix();
    this.updateRotationMatrix();
  }

  get rotationY() {
    return this._rotationY;
  }
  set rotationY(degrees: number) {
    this._rotationY = degrees;
    this.updateMatrix();
    this.updateRotationMatrix();
  }

  get rotationZ() {
    return this._rotationZ;
  }
  set rotationZ(degrees: number) {
    this._rotationZ = degrees;
    this.updateMatrix();
    this.updateRotationMatrix();
  }

  // A second position, which scene characters use; here it holds nothing.
  get px() {
    return 0;
  }
  set px(_value: number) {}
  get py() {
    return 0;
  }
  set py(_value: number) {}
  get pz() {
    return 0;
  }
  set pz(_value: number) {}

  updateMatrix() {
    this.compose(this.posMatrix, scaleWorld.x, scaleWorld.y, scaleWorld.z);
  }

  /** The object's matrix without the world's scale. */
  getOrgPosMatrix() {
    this.compose(this._orgPosMatrix, 1, 1, 1);
    return this._orgPosMatrix;
  }

  /** Called after a turn, for displays that light their normals. */
  updateRotationMatrix() {}

  toStringout() {
    return `Object3D(${this._x},${this._y},${this._z})`;
  }

  private compose(target: Matrix3D, sx: number, sy: number, sz: number) {
    target.compose(
      this._x * sx,
      this._y * sy,
      this._z * sz,
      this._rotationX,
      this._rotationY,
      this._rotationZ,
      this._scaleX * sx,
      this._scaleY * sy,
      this._scaleZ * sz,
    );
  }
}
