/*
 * Lets the engine draw into a texture instead of the current target. `begin` notes the
 * framebuffer, viewport and clear colour that it finds, makes the GL objects when the context's
 * generation has changed, and clears the picture; `end` puts those three back. Each `begin` needs
 * its `end` before the next one on the same object, which has room for one set of notes.
 */
import { Scene_data } from '../../base/Scene_data';
import type { Context3D } from '../../gl/Context3D';
import { GpuTexture } from '../../gl/GpuTexture';

/** A picture that the engine draws itself, with a depth buffer of its own. Its sides are powers of two. */
export class FBO extends GpuTexture {
  private _frameBuffer: WebGLFramebuffer | null = null;
  private _depthBuffer: WebGLRenderbuffer | null = null;
  /**
   * The context generation that the framebuffer and depth buffer were made in; 0 when there are
   * none.
   */
  private _made = 0;
  private _outside: {
    frameBuffer: WebGLFramebuffer | null;
    viewport: Int32Array;
    clearColor: Float32Array;
  } | null = null;

  constructor(
    readonly width = 1024,
    readonly height = 1024,
  ) {
    super(null);
  }

  /** Fills the picture with a grey from 0 to 1; what is drawn until `end` goes into it. */
  begin(grey = 63 / 255) {
    const context = Scene_data.context3D;
    const gl = context.renderContext;
    // This must come before `make`, which binds a framebuffer of its own.
    this._outside = {
      frameBuffer: gl.getParameter(gl.FRAMEBUFFER_BINDING) as WebGLFramebuffer | null,
      viewport: gl.getParameter(gl.VIEWPORT) as Int32Array,
      clearColor: gl.getParameter(gl.COLOR_CLEAR_VALUE) as Float32Array,
    };
    if (this._made !== context.generation) this.make(context);
    gl.bindFramebuffer(gl.FRAMEBUFFER, this._frameBuffer);
    gl.viewport(0, 0, this.width, this.height);
    context.setDepthTest(true);
    // `clear` empties the depth buffer only while depth writes are on.
    context.setWriteDepth(true);
    gl.clearColor(grey, grey, grey, 1);
    gl.clear(gl.COLOR_BUFFER_BIT | gl.DEPTH_BUFFER_BIT);
    context.setBlendParticleFactors(0);
    context.cullFaceBack(false);
  }

  end() {
    const gl = Scene_data.context3D.renderContext;
    const { frameBuffer, viewport, clearColor } = this._outside!;
    gl.bindFramebuffer(gl.FRAMEBUFFER, frameBuffer);
    gl.viewport(viewport[0]!, viewport[1]!, viewport[2]!, viewport[3]!);
    gl.clearColor(clearColor[0]!, clearColor[1]!, clearColor[2]!, clearColor[3]!);
  }

  private make(context: Context3D) {
    const gl = context.renderContext;
    this._made = context.generation;
    const texture = this.reserve(context, this.width, this.height);
    this._depthBuffer = gl.createRenderbuffer();
    gl.bindRenderbuffer(gl.RENDERBUFFER, this._depthBuffer);
    // The size must match the texture's, or the framebuffer is incomplete in WebGL 1.
    gl.renderbufferStorage(gl.RENDERBUFFER, gl.DEPTH_COMPONENT16, this.width, this.height);
    this._frameBuffer = gl.createFramebuffer();
    gl.bindFramebuffer(gl.FRAMEBUFFER, this._frameBuffer);
    gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, texture, 0);
    gl.framebufferRenderbuffer(gl.FRAMEBUFFER, gl.DEPTH_ATTACHMENT, gl.RENDERBUFFER, this._depthBuffer);
  }

  override destory() {
    const context = Scene_data.context3D;
    // Objects of an earlier generation are not handed to the present context, which didn't make
    // them.
    if (this._made === context?.generation) {
      context.renderContext.deleteFramebuffer(this._frameBuffer);
      context.renderContext.deleteRenderbuffer(this._depthBuffer);
    }
    this._made = 0;
    super.destory();
  }
}
