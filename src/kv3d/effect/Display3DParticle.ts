import { scaleWorld } from '../base/Object3D';
import { Scene_data } from '../base/Scene_data';
import { ITEM_UNIT } from '../files/EffectFile';
import { Matrix3D } from '../math/Matrix3D';
import { DRAW_FLOATS, Draw } from '../shaders/particles/ParticleShader';
import { EffectPlace } from './EffectPlace';
import type { ParticleData } from './ParticleData';
import { TimeLine } from './timeline/TimeLine';

// Displays draw one after the other, and each fills these right before its draw.
export const vcmatData = new Float32Array(DRAW_FLOATS);
export const modelMatrix = new Matrix3D();
export const rotationMatrix = new Matrix3D();

const nowhere = new EffectPlace();

/** One item of one playing effect: its clock and its key frames. All else belongs to the shared record. */
export abstract class Display3DParticle<Data extends ParticleData = ParticleData> {
  readonly timeline: TimeLine;
  /** Milliseconds since the item's first key, plus its delay. */
  time = 0;
  /** Where each follower was born, or the cross-sections of a trail: three floats each. */
  readonly places: Float32Array | null = null;
  /** The frame that a skinned mesh shows of its clip. */
  boneFrame = 0;
  /** Where its effect stands. */
  protected place = nowhere;

  constructor(readonly data: Data) {
    this.timeline = new TimeLine(data.timelineData);
  }

  get visible() {
    return this.timeline.visible;
  }

  get cantUseEffectsLev() {
    return this.data.common.renderPriority > Scene_data.effectsLev;
  }

  setBind(place: EffectPlace | null) {
    this.place = place ?? nowhere;
  }

  /** Takes the effect's time in milliseconds. */
  updateTime(time: number) {
    if (this.cantUseEffectsLev) return;
    this.time = time - this.data.startTime;
    this.timeline.updateTime(time);
  }

  reset() {
    this.timeline.reset();
    this.updateTime(0);
  }

  /** The effect was put somewhere else; it hasn't moved there. */
  resetPos() {}

  /** Draws the item. */
  update() {
    if (!this.timeline.visible || this.cantUseEffectsLev) return;
    const { data } = this;
    if (!data.painter.begin(data)) return;
    this.updateMatrix();
    rotationMatrix.identity();
    this.setVc();
    vcmatData.set(modelMatrix.m, Draw.model);
    vcmatData.set(rotationMatrix.m, Draw.rotation);
    data.materialParam!.update(this);
    data.painter.draw(data, this);
  }

  /** Turns `rotationMatrix`, and writes the kind's values into `vcmatData`. */
  protected abstract setVc(): void;

  /** Builds `modelMatrix`: the item in its effect, then the effect's turn, the world's scale and the effect's place. */
  protected updateMatrix() {
    const { bindMatrix, bindVecter3d } = this.place;
    this.updatePosMatrix();
    if (!bindMatrix.isIdentity) modelMatrix.append(bindMatrix);
    const { m } = modelMatrix;
    m[12] = m[12]! + bindVecter3d.x;
    m[13] = m[13]! + bindVecter3d.y;
    m[14] = m[14]! + bindVecter3d.z;
    modelMatrix.appendScale(scaleWorld.x, scaleWorld.y, scaleWorld.z);
  }

  /** Sets `modelMatrix` to the item's place within its effect and group, as large as the effect has grown. */
  protected updatePosMatrix() {
    this.setBaseScale(modelMatrix);
    this.timeline.updateMatrix(modelMatrix, this.data);
    const { groupMatrix, growth } = this.place;
    if (!groupMatrix.isIdentity) modelMatrix.append(groupMatrix);
    if (growth !== 1) modelMatrix.appendScale(growth, growth, growth);
  }

  protected setBaseScale(matrix: Matrix3D) {
    const { bindScale } = this.place;
    const scale = ITEM_UNIT * this.data.common.overAllScale;
    matrix.identity();
    matrix.m[0] = scale * bindScale.x;
    matrix.m[5] = scale * bindScale.y;
    matrix.m[10] = scale * bindScale.z;
  }

  /** Takes the effect's own turn out of `rotationMatrix`. */
  protected inverBind() {
    if (!this.place.bindMatrix.isIdentity) rotationMatrix.prepend(this.place.invertBindMatrix);
  }
}
