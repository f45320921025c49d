import { EventDispatcher } from '../base/EventDispatcher';
import { scaleWorld } from '../base/Object3D';
import { Scene_data } from '../base/Scene_data';
import { Matrix3D } from '../math/Matrix3D';
import { Vector3D } from '../math/Vector3D';

/** Somebody whose sockets others follow. */
export interface BindTarget {
  readonly visible: boolean;
  /** False while it stands outside the stage, so that nothing need be done for what it carries. */
  readonly inView: boolean;
  getSocket(socketName: string, target: Matrix3D): void;
  getIsShadow(): boolean;
}

const origin = new Vector3D();
const unscaled = new Vector3D(1, 1, 1);

/** Where an effect stands: place, turn and scale, or the socket that it follows. All its items read this. */
export class EffectPlace extends EventDispatcher {
  bindTarget: BindTarget | null = null;
  bindSocket = '';
  readonly bindVecter3d = new Vector3D();
  readonly bindScale = new Vector3D(1, 1, 1);
  /** The turn; from a socket also its scale. */
  readonly bindMatrix = new Matrix3D();
  readonly groupMatrix = new Matrix3D();
  /** Enlarges all of it, also the way from its place to the items: `bindScale` enlarges only these. */
  growth = 1;
  /** No item is drawn further from the place, at a scale of 1. */
  protected reach = 0;
  private _turn = new Vector3D();
  private _group: { rotationMatrix: Matrix3D; scale: number; distance: number } | null = null;
  private _inverse: Matrix3D | null = null;
  private _inverseIsStale = true;

  get x() {
    return this.bindVecter3d.x;
  }
  set x(value: number) {
    this.bindVecter3d.x = value;
  }
  get y() {
    return this.bindVecter3d.y;
  }
  set y(value: number) {
    this.bindVecter3d.y = value;
  }
  get z() {
    return this.bindVecter3d.z;
  }
  set z(value: number) {
    this.bindVecter3d.z = value;
  }

  set scaleX(value: number) {
    this.bindScale.x = value;
  }
  set scaleY(value: number) {
    this.bindScale.y = value;
  }
  set scaleZ(value: number) {
    this.bindScale.z = value;
  }

  set rotationX(degrees: number) {
    this._turn.x = degrees;
    this.turn();
  }
  set rotationY(degrees: number) {
    this._turn.y = degrees;
    this.turn();
  }
  set rotationZ(degrees: number) {
    this._turn.z = degrees;
    this.turn();
  }

  private turn() {
    this.bindMatrix.compose(origin, this._turn, unscaled);
    this.bindMatrix.isIdentity = false;
    this._inverseIsStale = true;
  }

  /** Undoes the turn, for items that face the viewer. Worked out only when one of them is drawn. */
  get invertBindMatrix() {
    const inverse = (this._inverse ??= new Matrix3D());
    if (this._inverseIsStale) {
      this._inverseIsStale = false;
      this.bindMatrix.copyTo(inverse);
      if (this._group && this.bindTarget) inverse.prepend(this._group.rotationMatrix);
      inverse.invert();
    }
    return inverse;
  }

  /** Places it inside a group; the rotation is in degrees. */
  setGroup(position: Vector3D, rotation: Vector3D, scale: Vector3D) {
    this.groupMatrix.isIdentity = false;
    this.groupMatrix.compose(position, rotation, scale);
    const rotationMatrix = new Matrix3D();
    rotationMatrix.compose(origin, rotation, unscaled);
    this._group = { rotationMatrix, scale: largest(scale), distance: position.length };
    this._inverseIsStale = true;
  }

  /** Stands as a new one does. */
  protected resetPlace() {
    this.bindTarget = this._group = null;
    this.bindSocket = '';
    this.bindVecter3d.setTo(0, 0, 0);
    this.bindScale.setTo(1, 1, 1);
    this.growth = 1;
    this._turn.setTo(0, 0, 0);
    this.bindMatrix.identity();
    this.groupMatrix.identity();
    this.bindMatrix.isIdentity = this.groupMatrix.isIdentity = this._inverseIsStale = true;
  }

  /** Takes up the place and the turn of the socket that it follows. */
  updateBind() {
    if (!this.bindTarget) return;
    const { bindMatrix, bindVecter3d } = this;
    this.bindTarget.getSocket(this.bindSocket, bindMatrix);
    bindVecter3d.x = bindMatrix.x;
    bindVecter3d.y = bindMatrix.y;
    bindVecter3d.z = bindMatrix.z;
    bindMatrix.identityPostion();
    bindMatrix.isIdentity = false;
    this._inverseIsStale = true;
  }

  /** Whether anything of it can fall on the stage of the view that is being drawn. */
  protected reachesStage() {
    const { vpMatrix, stageWidth, stageHeight } = Scene_data;
    const { bindVecter3d: place, _group: group } = this;
    const turn = this.bindMatrix.m;
    let reach = this.reach * largest(this.bindScale);
    if (group) reach = reach * group.scale + group.distance;
    reach *= this.growth * Math.sqrt(turn[0]! ** 2 + turn[1]! ** 2 + turn[2]! ** 2) * largest(scaleWorld);
    const { m } = vpMatrix;
    const x = place.x * scaleWorld.x;
    const y = place.y * scaleWorld.y;
    const z = place.z * scaleWorld.z;
    // 1 but for a camera with perspective.
    const w = m[3]! * x + m[7]! * y + m[11]! * z + m[15]!;
    return (
      Math.abs(m[0]! * x + m[4]! * y + m[8]! * z + m[12]!) < w * (1 + (2 * reach) / stageWidth) &&
      Math.abs(m[1]! * x + m[5]! * y + m[9]! * z + m[13]!) < w * (1 + (2 * reach) / stageHeight)
    );
  }
}

function largest({ x, y, z }: Vector3D) {
  return Math.max(Math.abs(x), Math.abs(y), Math.abs(z));
}
