import { BatchGeometry, executeInstructions, Matrix, type RenderGroup, type WebGLRenderer } from 'pixi.js';

/** PixiJS makes some objects in each frame for questions that nobody here asks. */
export function spareMemory(renderer: WebGLRenderer) {
  // Only meshes of their own listen to their geometry; that of a batch tells of every frame.
  BatchGeometry.prototype['onBufferUpdate'] = () => {};

  // Its own tells the buffer of each batch by an event, so that it is sent at once; it is sent before it is drawn from.
  const { globalUniforms, renderPipes } = renderer;
  const { batch, renderGroup } = renderPipes;
  batch.upload = (instructions) => {
    const batcher = batch['_batchersByInstructionSet'][instructions.uid]?.default;
    if (!batcher?.dirty) return;
    batcher.dirty = false;
    const buffer = batcher.geometry.buffers[0];
    buffer._updateSize = batcher.attributeSize * Float32Array.BYTES_PER_ELEMENT;
    buffer._updateOffset = 0;
    buffer._updateID++;
  };

  // What a layer tells its shaders, in one object for all.
  const layer = { worldTransformMatrix: Matrix.IDENTITY, worldColor: 0xffffffff };
  renderGroup['_executeDirect'] = (group: RenderGroup) => {
    layer.worldTransformMatrix = group.inverseParentTextureTransform;
    layer.worldColor = group.worldColorAlpha;
    globalUniforms.push(layer);
    executeInstructions(group, renderPipes);
    globalUniforms.pop();
  };

  // After each `GlView`. Its own makes a new list of samplers, which WebGL 2 keeps with the textures, and takes all units
  // for such with textures of whole numbers, which it then empties one by one.
  const { gl, runners, texture } = renderer;
  runners.resetState.remove(texture);
  runners.resetState.add({
    resetState() {
      texture['_activeTextureLocation'] = -1;
      texture['_boundTextures'].fill(null);
      texture['_integerUnits'] = 0;
      texture['_premultiplyAlpha'] = false;
      gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, false);
    },
  });
}
