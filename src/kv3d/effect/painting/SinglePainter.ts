/*
 * Brings a display to the screen with a draw call of its own. `begin` sets the state that an
 * item's displays share and notes the item in `context.look`, so that the next display of the same
 * item skips the program, textures and constants. `draw` then sends what belongs to the one
 * display: its matrices from `vcmatData`, its places and its bones. It counts on a `begin` that
 * returned true, as it uses the shader without a check.
 */
import { Scene_data } from '../../base/Scene_data';
import { Item } from '../../shaders/particles/ParticleShader';
import { vcmatData, type Display3DParticle } from '../Display3DParticle';
import { facing } from '../facing';
import type { ParticleData } from '../ParticleData';
import { batchPainter } from './BatchPainter';
import type { Painter } from './Painter';

/** Draws display after display, in a browser with WebGL 1 only and with materials that no batch can take. */
export const singlePainter: Painter = {
  /** Sets what all displays of the item share, unless it is still set. */
  begin(item) {
    const context = Scene_data.context3D;
    const param = item.materialParam;
    const vertices = item.objData._bufferState;
    if (!param?.shader || !vertices?.count) return false;
    const { shader } = param;
    // What the batch has collected comes earlier in the order of drawing, so it has to reach the
    // screen first.
    batchPainter.flush();
    if (context.look !== item) {
      if (!param.isTexReady() || !context.setProgram(shader.program)) return false;
      context.setBlendParticleFactors(item.alphaMode);
      context.cullFaceBack(param.material.backCull);
      context.setVpMatrix(shader, Scene_data.vpMatrix);
      const camera = facing().m;
      for (let i = 0; i < 3; i++) item.itemConstants[Item.toEye * 4 + i] = -camera[8 + i]!;
      context.setVc4fv(shader, 'vcitem', item.itemConstants);
      param.setMaterialTexture(shader);
      context.look = item;
    }
    context.setWriteDepth(item.writesDepth);
    vertices.bind();
    return true;
  },

  draw({ materialParam, bones, objData }: ParticleData, { places, boneFrame }: Display3DParticle) {
    const context = Scene_data.context3D;
    const shader = materialParam!.shader!;
    context.setVcMatrix4fv(shader, 'vcmat', vcmatData);
    if (places) context.setVc3fv(shader, 'bindpos', places);
    if (bones) context.setBones(shader, bones, boneFrame);
    if (materialParam!.material.fcNum > 0) context.setConstants(shader, materialParam!.material);
    context.drawCallL3d(objData.treNum);
  },
};
