import { Matrix3D } from '../math/Matrix3D';
import { Vector3D } from '../math/Vector3D';
import { EventDispatcher } from './EventDispatcher';

/** The scale of the whole 3D world; an object takes it up when its matrix is next rebuilt. */
export const scaleWorld = new Vector3D(1, 1, 1);

const unscaled = new Vector3D(1, 1, 1);
const DEGREE = Math.PI / 180;

/** Something that stands in the world: a place, a scale, and turns in degrees. */
export class Object3D extends EventDispatcher {
  readonly posMatrix = new Matrix3D();
  /** Its x, y and z. In a field of their own, numbers that change in every frame would take memory each time. */
  protected readonly _place = new Float64Array(3);
  /** In vectors for the same reason: so many classes share this code that a fraction read from `this` is copied. */
  protected readonly _scale = new Vector3D(1, 1, 1);
  protected readonly _rotation = new Vector3D();
  private _orgPosMatrix = new Matrix3D();

  constructor(x = 0, y = 0, z = 0) {
    super();
    this._place.set([x, y, z]);
  }

  get x() {
    return this._place[0]!;
  }
  set x(value: number) {
    this._place[0] = value;
    this.updateMatrix();
    this.changePos();
  }

  get y() {
    return this._place[1]!;
  }
  set y(value: number) {
    this._place[1] = value;
    this.updateMatrix();
    this.changePos();
  }

  get z() {
    return this._place[2]!;
  }
  set z(value: number) {
    this._place[2] = value;
    this.updateMatrix();
    this.changePos();
  }

  get scale() {
    return this._scale.x;
  }
  set scale(value: number) {
    this._scale.setTo(value, value, value);
    this.updateMatrix();
  }

  get scaleX() {
    return this._scale.x;
  }
  set scaleX(value: number) {
    this._scale.x = value;
    this.updateMatrix();
  }

  get scaleY() {
    return this._scale.y;
  }
  set scaleY(value: number) {
    this._scale.y = value;
    this.updateMatrix();
  }

  get scaleZ() {
    return this._scale.z;
  }
  set scaleZ(value: number) {
    this._scale.z = value;
    this.updateMatrix();
  }

  get rotationX() {
    return this._rotation.x;
  }
  set rotationX(degrees: number) {
    this._rotation.x = degrees;
    this.updateMatrix();
    this.updateRotationMatrix();
  }

  get rotationY() {
    return this._rotation.y;
  }
  set rotationY(degrees: number) {
    this._rotation.y = degrees;
    this.updateMatrix();
    this.updateRotationMatrix();
  }

  get rotationZ() {
    return this._rotation.z;
  }
  set rotationZ(degrees: number) {
    this._rotation.z = degrees;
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
    this.compose(this.posMatrix, scaleWorld);
  }

  /** The object's matrix without the world's scale. */
  getOrgPosMatrix() {
    this.compose(this._orgPosMatrix, unscaled);
    return this._orgPosMatrix;
  }

  /** Called after a move. */
  changePos() {}

  /** Called after a turn, for displays that light their normals. */
  updateRotationMatrix() {}

  toStringout() {
    return `Object3D(${this._place.join()})`;
  }

  /**
   * Scale, turns about x, y and z, then a move, all in one. Every object does this in every frame,
   * so it reads its own fields: numbers handed over would each take memory.
   */
  private compose({ m }: Matrix3D, world: Vector3D) {
    const place = this._place;
    const scaleX = this._scale.x * world.x;
    const scaleY = this._scale.y * world.y;
    const scaleZ = this._scale.z * world.z;
    const sy = Math.sin(this._rotation.y * DEGREE);
    const cy = Math.cos(this._rotation.y * DEGREE);
    let sx = 0;
    let cx = 1;
    let sz = 0;
    let cz = 1;
    // Most stand upright.
    if (this._rotation.x || this._rotation.z) {
      sx = Math.sin(this._rotation.x * DEGREE);
      cx = Math.cos(this._rotation.x * DEGREE);
      sz = Math.sin(this._rotation.z * DEGREE);
      cz = Math.cos(this._rotation.z * DEGREE);
    }
    m[0] = cz * cy * scaleX;
    m[1] = sz * cy * scaleX;
    m[2] = -sy * scaleX;
    m[3] = 0;
    m[4] = (cz * sy * sx - sz * cx) * scaleY;
    m[5] = (sz * sy * sx + cz * cx) * scaleY;
    m[6] = cy * sx * scaleY;
    m[7] = 0;
    m[8] = (cz * sy * cx + sz * sx) * scaleZ;
    m[9] = (sz * sy * cx - cz * sx) * scaleZ;
    m[10] = cy * cx * scaleZ;
    m[11] = 0;
    m[12] = place[0]! * world.x;
    m[13] = place[1]! * world.y;
    m[14] = place[2]! * world.z;
    m[15] = 1;
  }
}
