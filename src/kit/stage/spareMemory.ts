import { BatchGeometry, type WebGLRenderer } from 'pixi.js';

/** PixiJS makes some objects in each frame for questions that nobody here asks. */
export function spareMemory(renderer: WebGLRenderer) {
  // Only meshes of their own listen to their geometry; that of a batch tells of every frame.
  BatchGeometry.prototype['onBufferUpdate'] = () => {};

  // After each `GlView`. Its own makes a new list of samplers, which WebGL 2 keeps with the textures.
  const { gl, limits, runners, texture } = renderer;
  runners.resetState.remove(texture);
  runners.resetState.add({
    resetState() {
      texture['_activeTextureLocation'] = -1;
      texture['_boundTextures'].fill(null);
      texture['_integerUnits'] = limits.maxTextures >= 32 ? -1 : (1 << limits.maxTextures) - 1;
      texture['_premultiplyAlpha'] = false;
      gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, false);
    },
  });
}
