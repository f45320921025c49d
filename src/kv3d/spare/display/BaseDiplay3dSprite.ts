/*
 * Draws one textured triangle with a fixed shader. The constructor fills the vertex buffers and
 * the matrix once, and `update` then places the triangle, sets its texture and draws it on each
 * call.
 */
import { Scene_data } from '../../base/Scene_data';
import * as UIManager from '../../base/UIManager';
import { Display3D } from '../../display/Display3D';
import { attribute, programOf } from '../../gl/fixedPrograms';
import { ObjData } from '../../res/ObjData';
import { placeWith } from '../gl/placeWith';
import { getCanvasTexture } from '../res/ownTextures';
import { BaseDiplay3dShader } from '../shaders/simpleShaders';

const SIDE = 128;

/** One white triangle on the ground: the least that can be drawn. */
export class BaseDiplay3dSprite extends Display3D {
  readonly shader = programOf(BaseDiplay3dShader);
  readonly objData = new ObjData();
  private readonly _uvTextureRes = loadTexture();

  constructor() {
    super();
    // Three corners at height 0 with sides of 100, then their texture coordinates; the indices
    // join them into a single triangle.
    this.objData._setBuffer(
      [attribute(0, 3, [0, 0, 0, 100, 0, 0, 100, 0, 100]), attribute(1, 2, [0, 0, 1, 0, 0, 1])],
      Uint16Array.of(0, 1, 2),
    );
    this.updateMatrix();
  }

  override update() {
    const { _bufferState: vertices, treNum } = this.objData;
    // Without buffers, or when `placeWith` declines, nothing is bound or drawn.
    if (!vertices || !placeWith(this.shader, this.posMatrix)) return;
    const context = Scene_data.context3D;
    context.setRenderTexture(this.shader, 's_texture', this._uvTextureRes.texture, 0);
    vertices.bind();
    context.drawCallL3d(treNum);
  }

  override destory() {
    super.destory();
    this.objData.destory();
    // `loadTexture` is called anew for each sprite, so the sprite releases the result along with
    // its mesh.
    this._uvTextureRes.destory();
  }
}

function loadTexture() {
  const ctx = UIManager.getContext2D(SIDE, SIDE);
  ctx.fillStyle = 'rgb(255,255,255)';
  ctx.fillRect(0, 0, SIDE, SIDE);
  return getCanvasTexture(ctx);
}
