/*
 * Shows a single quad whose mesh never changes; all movement comes from what is set for each draw.
 * For every update the card's turn is worked out first, then the offset of its sprite sheet cell,
 * then whether its life is about to end. A card that doesn't cycle switches itself off at that
 * point and stays off until it is reset.
 */
import { Scene_data } from '../../base/Scene_data';
import type { ItemCommon } from '../../files/effectCommon';
import type { FacetHead } from '../../files/effectKinds';
import { Vector3D } from '../../math/Vector3D';
import { Display3DFacetShader } from '../../shaders/particles/Display3DFacetShader';
import { Draw } from '../../shaders/particles/ParticleShader';
import { Display3DParticle, rotationMatrix, vcmatData } from '../Display3DParticle';
import { facing } from '../facing';
import { makeRectangleData, QUAD_INDICES } from '../ItemMesh';
import { ParticleData } from '../ParticleData';

/** A card: one quad that can face the viewer, spin, and play a sprite sheet. */
export class ParticleFacetData extends ParticleData {
  readonly shaderKind = Display3DFacetShader;

  constructor(
    readonly head: FacetHead,
    common: ItemCommon,
  ) {
    super(common);
    const { vertices, uvs } = makeRectangleData(common);
    const attributes = [
      { slot: 0, width: 3, values: vertices },
      { slot: 1, width: 2, values: uvs },
    ];
    this.objData.fill(attributes, QUAD_INDICES);
  }

  creatPartilce(): Display3DParticle {
    return new Display3DFacetParticle(this);
  }
}

export class Display3DFacetParticle extends Display3DParticle<ParticleFacetData> {
  /**
   * Once false, updates are skipped altogether, so only reset can bring the card back.
   */
  private _lifeVisible = true;

  override update() {
    if (this._lifeVisible) super.update();
  }

  override reset() {
    super.reset();
    this._lifeVisible = true;
  }

  /**
   * The flag is set after update has checked it, so it takes effect from the next update. With a
   * life of 60, that is the one after the first time past frame 58.
   */
  protected setVc() {
    this.updateRotaionMatrix();
    this.updateUV();
    const { head, life } = this.data;
    // Before its constants begin their next round.
    if (!head.isCycle && this.time / Scene_data.frameTime > life - 2) this._lifeVisible = false;
  }

  private updateRotaionMatrix() {
    const { head, common, selfAxis } = this.data;
    if (common.watchEye) {
      this.timeline.inverAxisRotation(rotationMatrix);
      this.faceViewer(head);
    }
    // Comes after the turn towards the viewer, so that the card spins about its own axis as it
    // faces the camera.
    if (selfAxis) this.timeline.applySelfRotation(rotationMatrix, selfAxis);
  }

  private faceViewer({ lockx, locky }: FacetHead) {
    const { rotationX, rotationY } = Scene_data.cam3D;
    // With both locks the card ignores the camera, and only the timeline's turn has been taken
    // out. One lock leaves a single camera angle to follow.
    if (lockx && locky) return;
    if (lockx) rotationMatrix.prependRotation(-rotationY, Vector3D.Y_AXIS);
    else if (locky) rotationMatrix.prependRotation(-rotationX, Vector3D.X_AXIS);
    else {
      // Only the card without locks has the effect's own turn undone as well.
      this.inverBind();
      rotationMatrix.prepend(facing());
    }
  }

  /** A card scrolls by the cell, not by the frame: without a sheet it stands still. */
  private updateUV() {
    const { animLine, animRow, animInterval, uSpeed, vSpeed } = this.data.common;
    // Holding the frame at maxAnimTime stops the sheet at the cell reached by then.
    const frame = Math.min(Math.trunc(this.time / Scene_data.frameTime), this.data.head.maxAnimTime);
    const cell = animInterval ? Math.trunc(frame / animInterval) % (animLine * animRow) : 0;
    // With 4 columns, 2 rows and an interval of 3, frame 16 is cell 5: column 1 and row 1, so the
    // offsets are 0.25 and 0.5, plus five times the scroll speeds.
    vcmatData[Draw.own] = (cell % animLine) / animLine + uSpeed * cell;
    vcmatData[Draw.own + 1] = Math.trunc((cell / animLine) % animRow) / animRow + vSpeed * cell;
  }
}
