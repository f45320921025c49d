import type { Matrix3D } from '../../math/Matrix3D';
import { Vector3D } from '../../math/Vector3D';

/** What a path moves. */
export interface Flyer {
  readonly currentPos: Vector3D;
  readonly rotationMatrix: Matrix3D;
  readonly currentTargetPos: Vector3D;
  /** Units a millisecond. */
  readonly speed: number;
  /** Takes the target's position; true when the direction has to be taken again. */
  setCurrentPos(): boolean;
  finish(): void;
}

/** Milliseconds between the arrival and the end, in which a tail catches up. */
const LINGER = 200;

const direction = new Vector3D();

/** A straight flight. Times are milliseconds. */
export class SkillPath {
  /** Hears of this play's hit. */
  bloodFun: (() => void) | null = null;
  hasReached = false;
  /** Since the arrival. */
  endTime = 0;
  /** The velocity. */
  protected readonly _currentDirect = new Vector3D();

  constructor(protected readonly key: Flyer) {}

  reset() {
    this.hasReached = false;
    this.endTime = 0;
    this._currentDirect.setTo(0, 0, 0);
  }

  /** The flight starts at the key's position. */
  add() {}

  update(elapsed: number) {
    if (!this.hasReached) return this.fly(elapsed);
    this.endTime += elapsed;
    if (this.endTime > LINGER) this.applyArrive();
  }

  protected fly(elapsed: number) {
    const { currentPos } = this.key;
    if (this.key.setCurrentPos()) this.aim(currentPos);
    if (!this.hasReached) this.advance(currentPos, elapsed);
  }

  /** Takes velocity and turn for a flight from a point; one that can't move has arrived. */
  protected aim(from: Vector3D) {
    this.headFor(from, this._currentDirect);
    if (this._currentDirect.length) this.setRotationMatrix(this._currentDirect);
    else this.arrive();
  }

  /** Moves a point on. It arrives in the step that takes it beyond the target. */
  protected advance(point: Vector3D, elapsed: number) {
    const { x, y, z } = this._currentDirect;
    if (this.key.speed * elapsed > this.distanceFrom(point)) this.arrive();
    point.addByNum(x * elapsed, y * elapsed, z * elapsed);
  }

  protected headFor(from: Vector3D, velocity: Vector3D) {
    const to = this.key.currentTargetPos;
    velocity.setTo(to.x - from.x, to.y - from.y, to.z - from.z);
    velocity.normalize();
    velocity.scaleBy(this.key.speed);
    velocity.w = 0;
  }

  protected distanceFrom({ x, y, z }: Vector3D) {
    const to = this.key.currentTargetPos;
    direction.setTo(to.x - x, to.y - y, to.z - z);
    return direction.length;
  }

  /** Turns the effect's z onto a direction. */
  setRotationMatrix({ x, y, z }: Vector3D) {
    direction.setTo(x, y, z);
    direction.normalize();
    this.key.rotationMatrix.fromVtoV(Vector3D.Z_AXIS, direction);
  }

  arrive() {
    this.hasReached = true;
  }

  applyArrive() {
    // Whoever hears of the finish may prepare the next play.
    const { bloodFun } = this;
    this.key.finish();
    bloodFun?.();
  }
}

/** How far a flight is, from 0 to 1; one of no length is over. */
export const progress = (time: number, whole: number) => (time < whole ? time / whole : 1);
