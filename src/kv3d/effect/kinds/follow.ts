import { scaleWorld } from '../../base/Object3D';
import { Scene_data } from '../../base/Scene_data';
import type { ItemCommon } from '../../files/effectCommon';
import { MAX_FOLLOWERS } from '../../files/EffectFile';
import type { BallHead } from '../../files/effectKinds';
import { Display3DFollowShader } from '../../shaders/particles/Display3DBallShader';
import { modelMatrix, type Display3DParticle } from '../Display3DParticle';
import { Display3DBallPartilce, ParticleBallData } from './ball';

/** How far behind a moving effect something of it is still expected, in the world's units. */
export const WAKE = 400;

/** A cloud whose particles stay where they were born while the effect moves on. */
export class ParticleFollowData extends ParticleBallData {
  override readonly shaderKind = Display3DFollowShader;

  constructor(head: BallHead, common: ItemCommon) {
    super(head, common);
    if (this.count > MAX_FOLLOWERS) throw new RangeError(`${this.count} followers; ${MAX_FOLLOWERS} fit`);
  }

  override get reach() {
    return super.reach + WAKE;
  }

  override creatPartilce(): Display3DParticle {
    return new Display3DFollowPartilce(this);
  }
}

export class Display3DFollowPartilce extends Display3DBallPartilce {
  protected override readonly turnsWithEffect = false;
  /** Where the effect was when each particle's life began. */
  override readonly places = new Float32Array(this.data.count * 3);
  /** The lives that each has begun. */
  private _bindFlagAry = new Float64Array(this.data.count);

  override reset() {
    super.reset();
    this.places.fill(0);
    this._bindFlagAry.fill(0);
  }

  /** The place comes from the table, in the program. */
  protected override updateMatrix() {
    this.updatePosMatrix();
    modelMatrix.appendScale(scaleWorld.x, scaleWorld.y, scaleWorld.z);
  }

  protected override setVc() {
    super.setVc();
    this.updateBind();
  }

  private updateBind() {
    const { head, count, life } = this.data;
    const { places, _bindFlagAry: begun } = this;
    const { x, y, z } = this.place.bindVecter3d;
    // The clock that the program ages them by.
    const frame = (this.time / Scene_data.frameTime) * head.playSpeed;
    for (let i = 0; i < count; i++) {
      const lives = (frame - i * head.shootSpeed) / life;
      if (!(lives >= begun[i]!)) continue;
      // All at once: lives that passed outside the stage would each move it again.
      begun[i] = Math.floor(lives) + 1;
      places[i * 3] = x * scaleWorld.x;
      places[i * 3 + 1] = y * scaleWorld.y;
      places[i * 3 + 2] = z * scaleWorld.z;
    }
  }
}
