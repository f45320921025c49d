import { Scene_data } from '../../base/Scene_data';
import type { ItemCommon } from '../../files/effectCommon';
import { ParticleType } from '../../files/EffectFile';
import type { ModelHead } from '../../files/effectKinds';
import type { Material } from '../../res/Material';
import { Display3DFacetShader } from '../../shaders/particles/Display3DFacetShader';
import { Draw } from '../../shaders/particles/ParticleShader';
import { Display3DParticle, rotationMatrix, vcmatData } from '../Display3DParticle';
import { facing } from '../facing';
import { ParticleData } from '../ParticleData';

/** A small mesh whose picture scrolls or plays a sprite sheet. */
export class ParticleModelData extends ParticleData {
  readonly shaderKind = Display3DFacetShader;
  /** The frame at which its sheet stops; only an animated model's does. */
  readonly lastFrame: number;
  /** Whether all pictures that scroll repeat (a ramp doesn't), so that whole turns of the scrolling can be left out. */
  repeats = false;
  private _depthMode: number;

  constructor(
    { vertices, uvs, indices, maxAnimTime, depthMode }: ModelHead,
    common: ItemCommon,
    type: number,
  ) {
    super(common);
    this.lastFrame = type === ParticleType.MODEL_ANIM ? maxAnimTime : Infinity;
    this._depthMode = depthMode;
    const attributes = [
      { slot: 0, width: 3, values: vertices },
      { slot: 1, width: 2, values: uvs },
    ];
    this.objData.fill(attributes, indices);
  }

  override get writesDepth() {
    return this._depthMode === 1;
  }

  creatPartilce(): Display3DParticle {
    return new Display3DModelPartilce(this);
  }

  protected override prepare({ texList }: Material) {
    this.repeats = texList.every((slot) => slot.isParticleColor || slot.isDynamic || !slot.wrap);
  }
}

export class Display3DModelPartilce extends Display3DParticle<ParticleModelData> {
  protected setVc() {
    this.updateWatchCaramMatrix();
    this.updateUV();
  }

  /** Unlike a card, it keeps its effect's turn. */
  private updateWatchCaramMatrix() {
    const { common, selfAxis } = this.data;
    if (common.watchEye) {
      this.timeline.inverAxisRotation(rotationMatrix);
      rotationMatrix.prepend(facing());
    }
    if (selfAxis) this.timeline.applySelfRotation(rotationMatrix, selfAxis);
  }

  private updateUV() {
    const { common, lastFrame, repeats } = this.data;
    const { animLine, animRow, animInterval, uSpeed, vSpeed } = common;
    const frame = this.time / Scene_data.frameTime;
    const cell = animInterval
      ? Math.floor(Math.min(frame, lastFrame) / animInterval) % (animLine * animRow)
      : 0;
    const u = Math.floor(cell % animLine) / animLine + frame * uSpeed;
    const v = Math.floor(cell / animLine) / animRow + frame * vSpeed;
    // After some minutes a phone's fragment program could no longer tell one pixel from the next.
    vcmatData[Draw.own] = repeats ? u % 1 : u;
    vcmatData[Draw.own + 1] = repeats ? v % 1 : v;
  }
}
