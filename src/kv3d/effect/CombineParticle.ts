import { BaseEvent, EventDispatcher } from '../base/EventDispatcher';
import { ResCount } from '../base/ResCount';
import { Matrix3D } from '../math/Matrix3D';
import { Vector3D } from '../math/Vector3D';
import type { ParticleManager } from './ParticleManager';

/** Somebody whose sockets others follow. */
export interface BindTarget {
  readonly visible: boolean;
  /** False while it stands outside the stage, so that nothing need be done for what it carries. */
  readonly inView: boolean;
  getSocket(socketName: string, target: Matrix3D): void;
  getIsShadow(): boolean;
}

/** An effect's file, shared by all effects that play it. */
export class CombineParticleData extends ResCount {
  /** Length in milliseconds. */
  maxTime = 1000000;

  constructor(readonly bytes: Uint8Array) {
    super();
  }

  destory() {}
}

/**
 * One playing effect: its time, its place, and the socket that it follows. What its file describes is not
 * drawn yet.
 */
export class CombineParticle extends EventDispatcher {
  url = '';
  sceneVisible = true;
  /** Moved by code in every frame. */
  dynamic = false;
  hasDestory = false;
  /** Who advances and draws it. */
  manager: ParticleManager | null = null;
  bindTarget: BindTarget | null = null;
  bindSocket = '';
  readonly bindVecter3d = new Vector3D();
  readonly bindScale = new Vector3D(1, 1, 1);
  readonly bindMatrix = new Matrix3D();
  readonly groupMatrix = new Matrix3D();
  private _sourceData: CombineParticleData | null = null;
  private _time = 0;
  private _turn = new Vector3D();
  private _complete = new BaseEvent(BaseEvent.COMPLETE);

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
    this.bindMatrix.compose(new Vector3D(), this._turn, new Vector3D(1, 1, 1));
  }

  setPos(x: number, y: number, z: number) {
    this.bindVecter3d.setTo(x, y, z);
  }

  setGroup(position: Vector3D, rotation: Vector3D, scale: Vector3D) {
    this.groupMatrix.isIdentity = false;
    this.groupMatrix.compose(position, rotation, scale);
  }

  /** The file it plays; absent until that has arrived. It counts one use. */
  get sourceData() {
    return this._sourceData;
  }
  set sourceData(data: CombineParticleData | null) {
    if (data) data.useNum++;
    if (this._sourceData) this._sourceData.useNum--;
    this._sourceData = data;
  }

  updateTime(elapsed: number) {
    this._time += elapsed;
    if (this.bindTarget?.inView) {
      this.bindTarget.getSocket(this.bindSocket, this.bindMatrix);
      this.setPos(this.bindMatrix.x, this.bindMatrix.y, this.bindMatrix.z);
      this.bindMatrix.identityPostion();
    }
    if (this._sourceData && this._time >= this._sourceData.maxTime) this.dispatchEvent(this._complete);
  }

  update() {}

  reset() {
    this._time = 0;
  }

  destory() {
    this.sourceData = null;
    this.bindTarget = null;
    this.hasDestory = true;
  }
}
