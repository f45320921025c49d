import { Scene_data } from '../../base/Scene_data';
import type { Context3D } from '../../gl/Context3D';
import type { Picture } from '../../gl/GpuTexture';

/** Six square pictures of one size around the viewer. They reach the graphics card when they are first drawn. */
export class CubeTexture {
  private _texture: WebGLTexture | null = null;
  private _generation = 0;

  /** Towards +x, -x, +y, -y, +z and -z. */
  constructor(private readonly _faces: readonly Picture[]) {}

  /** The GL object. For the context only, which has chosen the unit. */
  handle(context: Context3D) {
    if (this._generation === context.generation) return this._texture;
    const gl = context.renderContext;
    this._generation = context.generation;
    this._texture = gl.createTexture();
    gl.bindTexture(gl.TEXTURE_CUBE_MAP, this._texture);
    context.readyForPictures();
    this._faces.forEach((face, i) =>
      gl.texImage2D(gl.TEXTURE_CUBE_MAP_POSITIVE_X + i, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, face),
    );
    gl.texParameteri(gl.TEXTURE_CUBE_MAP, gl.TEXTURE_MIN_FILTER, gl.LINEAR);
    gl.texParameteri(gl.TEXTURE_CUBE_MAP, gl.TEXTURE_WRAP_S, gl.CLAMP_TO_EDGE);
    gl.texParameteri(gl.TEXTURE_CUBE_MAP, gl.TEXTURE_WRAP_T, gl.CLAMP_TO_EDGE);
    return this._texture;
  }

  destory() {
    const context = Scene_data.context3D;
    if (this._generation === context?.generation) context.renderContext.deleteTexture(this._texture);
    this._texture = null;
    this._generation = 0;
  }
}
