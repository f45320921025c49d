import { Scene_data } from '../../../kv3d/base/Scene_data';
import { Display3DSprite } from '../../../kv3d/display/Display3DSprite';
import type { Shader3D } from '../../../kv3d/gl/Shader3D';
import type { ObjData } from '../../../kv3d/res/ObjData';
import { StillAlphaShader } from './AlphaShader';
import { BLEND_ALPHA, type StageSceneBaseChar } from './StageSceneBaseChar';

/** Blend modes that add to what is there, and the one that adds source alpha's share. */
const GLOW_ALPHA = 4;
const GLOWING = [1, 3, GLOW_ALPHA];
/** Made once: each frame asks. */
const isMain = (item: { readonly isMain: boolean }) => item.isMain;

/** A mesh that fades with the character who holds it. */
export class HeldMesh extends Display3DSprite {
  constructor(private readonly _holder: StageSceneBaseChar) {
    super();
  }

  /** Before each frame: its own material may ask to be drawn late, too. */
  fade() {
    this.translucent = this._holder.translucent || this.material?.writeZbuffer === false;
  }

  override looksLike(other: Display3DSprite): boolean {
    const alpha = other instanceof HeldMesh ? other._holder.alpha : 1;
    return alpha === this._holder.alpha && super.looksLike(other);
  }

  override setLook(mesh: ObjData): Shader3D | null {
    const { material, _holder: holder } = this;
    const picture = holder.translucent && material?.texList.find(isMain);
    if (!material || !picture) return super.setLook(mesh);
    const shader = StillAlphaShader.getInst();
    const context = Scene_data.context3D;
    if (!context.setProgram(shader.program)) return super.setLook(mesh);
    context.cullFaceBack(material.backCull);
    context.setWriteDepth(material.writeZbuffer);
    context.setBlendParticleFactors(GLOWING.includes(material.blendMode) ? GLOW_ALPHA : BLEND_ALPHA);
    this.setCam(shader);
    context.setRenderTexture(shader, 'alphatexture', this.textureOf(picture, this.materialParam), 0);
    context.setVc4fv(shader, 'alphadata', holder.changeColor);
    return shader;
  }
}
