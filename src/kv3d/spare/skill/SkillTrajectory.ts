/*
 * Flies an effect from a caster to a target and can play a second effect where the flight ends.
 * `setPlayData` has to run before `addToRender`, because it makes the path and sets the caster
 * from whom the start is taken. From then on `update` drives the path, which moves `currentPos`,
 * and the bound effect reads that place through `getSocket`. `setCurrentPos` keeps
 * `currentTargetPos` up to date, both for the path and for the end effect.
 */
import { BaseEvent } from '../../base/EventDispatcher';
import type { CombineParticle } from '../../effect/CombineParticle';
import type { BindTarget } from '../../effect/EffectPlace';
import { Matrix3D } from '../../math/Matrix3D';
import { Vector3D } from '../../math/Vector3D';
import { BeginType } from '../files/SkillFile';
import { PathKind, PathManager } from '../skill/PathManager';
import { makeEffect, SkillKey, takeAway, type KeyOwner } from '../skill/SkillKey';
import type { Flyer, SkillPath } from '../skill/SkillPath';
import { atSocket, besideCaster, type Caster, type Target } from './actors';
import type { SkillTrajectoryTargetKeyVo } from './SkillVo';

/** What one flight is given. */
export interface Flight {
  active: Caster;
  target: Target;
  onFinish: (key: SkillKey) => void;
  /** Hears of the hit. */
  bloodFun?: (() => void) | null;
}

/** A key whose effect flies from the caster to a target. The effect follows the key as it would a socket. */
export class SkillTrajectory extends SkillKey<SkillTrajectoryTargetKeyVo> implements BindTarget, Flyer {
  readonly visible = true;
  readonly inView = true;
  // Its path writes these in place.
  readonly currentPos = new Vector3D();
  readonly rotationMatrix = new Matrix3D();
  readonly currentTargetPos = new Vector3D();
  readonly endParticle: CombineParticle | null;
  target: Target | null = null;
  /** Made at the first play. */
  path: SkillPath | null = null;
  /**
   * False until a mere position has been taken from the target in this play.
   */
  private _hasTargetPos = false;

  constructor(data: SkillTrajectoryTargetKeyVo, skill: KeyOwner) {
    super(data, skill);
    // The effect asks this key for its socket, so moving `currentPos` is enough to move the
    // effect.
    this.particle.bindTarget = this;
    this.endParticle = data.endParticleUrl ? makeEffect(data.endParticleUrl) : null;
    this.endParticle?.addEventListener(BaseEvent.COMPLETE, this.endPlayFun, this);
  }

  /** Prepares one play. */
  setPlayData({ active, target, onFinish, bloodFun = null }: Flight) {
    this.active = active;
    this.target = target;
    this.removeCallFun = onFinish;
    this.currentPos.setTo(0, 0, 0);
    this.currentTargetPos.setTo(0, 0, 0);
    // Without this, a target standing at 0, 0, 0 would equal the cleared position and the first
    // `setCurrentPos` would report no change.
    this._hasTargetPos = false;
    this.rotationMatrix.identity();
    // The path is kept for later plays, so it is reset each time.
    this.path ??= this.makePath();
    this.path.bloodFun = bloodFun;
    this.path.reset();
  }

  protected makePath() {
    return PathManager.getNewPath(PathKind.COS, this);
  }

  get speed() {
    return this.data.speed;
  }

  override addToRender() {
    super.addToRender();
    // The start must be known before `path.add`, since a path such as `SkillSinPath` copies
    // `currentPos` there and measures the flight's length from it.
    this.takeStart();
    const { x, y, z } = this.currentPos;
    this.particle.setPos(x, y, z);
    this.path?.add();
  }

  protected takeStart() {
    const { active, data, currentPos } = this;
    if (active && data.beginType === BeginType.OFFSET) besideCaster(active, data.beginPos, currentPos);
    if (active && data.beginType === BeginType.SOCKET) atSocket(active, data.beginSocket, currentPos);
  }

  update(elapsed: number) {
    this.path?.update(elapsed);
  }

  /**
   * Tells whether the aim was taken anew. A hit socket is read again at each call and gives true.
   * Otherwise a target that stays at 10, 0, 5 gives true once, then false until it moves.
   */
  setCurrentPos() {
    const { target, currentTargetPos: last } = this;
    if (this.data.hitSocket) {
      if (target) atSocket(target, this.data.hitSocket, last);
      return true;
    }
    if (!target) return false;
    if (this._hasTargetPos && target.x === last.x && target.y === last.y && target.z === last.z) return false;
    this._hasTargetPos = true;
    last.setTo(target.x, target.y, target.z);
    return true;
  }

  /** The flight is over: its end effect plays at the target. */
  finish() {
    this.reset();
    if (this.endParticle) {
      // The target may have gone on since the arrival.
      this.setCurrentPos();
      const { x, y, z } = this.currentTargetPos;
      this.show(this.endParticle);
      this.endParticle.setPos(x, y, z);
    }
    this.removeCallFun?.(this);
  }

  /**
   * Runs when the end effect completes, and from `destory` in case it is still playing.
   */
  private endPlayFun() {
    if (this.endParticle) takeAway(this.endParticle);
  }

  /**
   * Each name gives the same place. The turn is copied first, as it overwrites the matrix, and the
   * position is added to it.
   */
  getSocket(_socketName: string, target: Matrix3D) {
    const { x, y, z } = this.currentPos;
    this.rotationMatrix.copyTo(target);
    target.appendTranslation(x, y, z);
  }

  getIsShadow() {
    return false;
  }

  /** 0 for one point to bind to, 1 for several. */
  getSunType() {
    return 0;
  }

  override destory() {
    super.destory();
    this.endPlayFun();
    this.endParticle?.destory();
    this.target = this.path = null;
  }
}
