import { RenderContainer, type WebGLRenderer } from 'pixi.js';
import { stage } from '../stage/Stage';
import { Node } from './Node';

/**
 * A place in the tree where other code draws with the stage's own GL context. `render` runs at its turn: what is
 * below is drawn already, what is above follows. It gets the whole viewport and ignores the node's transform,
 * and must not stand inside a clipped or masked node. `render` leaves frame buffer, viewport and clear colour as they
 * are, and no texture of whole numbers bound; all else may change.
 */
export class GlView extends Node {
  constructor(render: (gl: WebGL2RenderingContext) => void) {
    super();
    this.addSkin(
      new RenderContainer({
        render: (renderer) => {
          const { gl } = renderer as WebGLRenderer;
          gl.bindVertexArray(null);
          render(gl);
          gl.bindVertexArray(null);
          gl.disable(gl.CULL_FACE);
          gl.disable(gl.DEPTH_TEST);
          gl.depthMask(true);
          gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, false);
          renderer.resetState();
        },
      }),
    );
  }

  static get gl() {
    return stage.renderer.gl;
  }
}
