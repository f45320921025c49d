import { Scene_data } from '../../base/Scene_data';
import { programOf } from '../../gl/fixedPrograms';
import { GpuTexture } from '../../gl/GpuTexture';
import { TextureManager, type TextureRes } from '../../res/TextureManager';
import { Display3DSprite } from '../display/Display3DSprite';
import { placeWith } from '../gl/placeWith';
import { completeMesh } from '../res/completeMesh';
import { TerrainDisplay3DShader } from '../shaders/simpleShaders';
import type { GroundDataMesh } from '../staticScene/GroundDataMesh';

/** Repeated, a tile's edge would take on some of the opposite one. */
const clamped = { wrap: 1, mipmap: 0 };

/** A tile of the ground. Until it has its terrain data and their atlas, it is drawn as any mesh is. */
export class TerrainDisplay3DSprite extends Display3DSprite {
  readonly groundShader = programOf(TerrainDisplay3DShader);
  idMapPicDataTexture: GpuTexture | null = null;
  infoMapPicDataTexture: GpuTexture | null = null;
  baseSixteenRes: TextureRes | null = null;

  setGrounDataMesh({ idBitmap, infoBitmap, sixurl }: GroundDataMesh) {
    this.idMapPicDataTexture = new GpuTexture(idBitmap.imgData, { ...clamped, nearest: true });
    this.infoMapPicDataTexture = new GpuTexture(infoBitmap.imgData, clamped);
    TextureManager.getInstance().getTexture(Scene_data.fileRoot + sixurl, (atlas) => {
      if (this._hasDestory) atlas?.clearUseNum();
      else this.baseSixteenRes = atlas;
    });
  }

  override update() {
    if (this.baseSixteenRes) return this.upDataToDraw();
    // Its light map lies on it as its picture does.
    if (this.objData) completeMesh(this.objData);
    super.update();
  }

  upDataToDraw() {
    const { objData, groundShader: shader } = this;
    if (!objData || !placeWith(shader, this.posMatrix)) return;
    const context = Scene_data.context3D;
    context.cullFaceBack(false);
    // What was drawn before it may have been an effect, or a node of the stage.
    context.setBlendParticleFactors(0);
    context.setWriteDepth(true);
    context.setRenderTexture(shader, 'idmaptexture', this.idMapPicDataTexture, 0);
    context.setRenderTexture(shader, 'infotexture', this.infoMapPicDataTexture, 1);
    context.setRenderTexture(shader, 'sixtexture', this.baseSixteenRes?.texture ?? null, 2);
    context.setRenderTexture(shader, 'lightexture', this.lightMapTexture, 3);
    this.drawMesh(objData);
  }

  override destory() {
    super.destory();
    this.idMapPicDataTexture?.destory();
    this.infoMapPicDataTexture?.destory();
    this.baseSixteenRes?.clearUseNum();
    this.idMapPicDataTexture = this.infoMapPicDataTexture = this.baseSixteenRes = null;
  }
}
