import type { Host } from '../Host';
import type { Matrix3D } from '../math/Matrix3D';
import type { CubeTexture } from '../spare/gl/CubeTexture';
import type { GpuProgram } from './GpuProgram';
import type { GpuTexture } from './GpuTexture';
import type { Shader3D } from './Shader3D';

type Floats = Float32Array | number[];

/** So many can be drawn by one call. Four vectors for each leave a quarter of what every device has to other uniforms. */
export const MEMBERS = 48;
/** Of the attribute `member`; no mesh has so many attributes of its own. */
export const MEMBER_SLOT = 7;

/** Buffers that are bound as one, and made or filled when they are. */
export interface Vertices {
  /** Of the indices. */
  readonly indexType: number;
  vertexArray(context: Context3D): WebGLVertexArrayObject | null;
}

/** A value that no state has: whatever is asked for next reaches the GL. */
const UNKNOWN = -1000;

/**
 * The engine's gate to the GL context that it shares with its host. It draws only between `begin` and
 * `end`, within the host's frame, and leaves the state there that the host expects; states, textures
 * and buffers that are set already are not set again. Nothing is uploaded outside of that time.
 */
export class Context3D {
  readonly renderContext: WebGL2RenderingContext;
  readonly isWebGL2: boolean;
  /** Rises when the browser gives a lost context back: everything made before is gone. */
  generation = 1;
  /** Counts the times that a view had its turn. */
  turn = 0;
  vertexArrays!: VertexArrays;
  parallelCompile: { COMPLETION_STATUS_KHR: number } | null = null;
  anisotropic: EXT_texture_filter_anisotropic | null = null;

  /** Whose material set all that is set now; forgotten as soon as anything of it changes. */
  look: unknown = null;

  private _program: GpuProgram | null = null;
  private _vertices: Vertices | null = null;
  private _textures: (WebGLTexture | null | undefined)[] = [];
  private _unit = UNKNOWN;
  /** The unit of the sampler that is being set: an upload on another would take that one's picture away. */
  private _samplerUnit = 0;
  private _blend = UNKNOWN;
  private _cull: boolean | null = null;
  private _depthTest: boolean | null = null;
  private _depthMask: boolean | null = null;
  /** Numbers those who are drawn by one call; see `feedMembers`. */
  private _memberNumbers: WebGLBuffer | null = null;
  private _hasMemberNumbers = false;
  /** Stands in for a picture that can't be had. */
  private _blank: WebGLTexture | null = null;
  private _blankGeneration = 0;

  constructor(private _host: Host) {
    const gl = _host.gl as WebGL2RenderingContext;
    this.renderContext = gl;
    this.isWebGL2 = 'texStorage2D' in gl;
    this.takeUp();
    gl.canvas.addEventListener('webglcontextrestored', () => {
      this.generation++;
      this.takeUp();
    });
  }

  /** For a new context, or one that the browser gives back. */
  private takeUp() {
    const gl = this.renderContext;
    this.parallelCompile = gl.getExtension('KHR_parallel_shader_compile');
    this.anisotropic = gl.getExtension('EXT_texture_filter_anisotropic');
    this.vertexArrays = this.isWebGL2 ? nativeVertexArrays(gl) : extensionVertexArrays(gl);
    this._memberNumbers = gl.createBuffer();
    this._hasMemberNumbers = false;
  }

  /** A view's turn begins. False while the browser has taken the context away. */
  begin() {
    const gl = this.renderContext;
    if (gl.isContextLost()) return false;
    this.clearTest();
    gl.enable(gl.BLEND);
    gl.blendEquation(gl.FUNC_ADD);
    gl.frontFace(gl.CCW);
    gl.depthFunc(gl.LESS);
    this.setWriteDepth(true);
    gl.clear(gl.DEPTH_BUFFER_BIT);
    return true;
  }

  /** Leaves nothing behind that the host doesn't set again by itself. */
  end() {
    this.vertexArrays.bind(null);
    this._vertices = null;
    this.cullFaceBack(false);
    this.setDepthTest(false);
    this.setWriteDepth(false);
  }

  /** Forgets what is set, because others may have changed it. */
  clearTest() {
    this.turn++;
    this._program = this._vertices = this.look = null;
    for (let unit = 0; unit < this._textures.length; unit++) this._textures[unit] = undefined;
    this._unit = this._blend = UNKNOWN;
    this._cull = this._depthTest = this._depthMask = null;
  }

  /** Makes a program current; false while it can't draw yet. */
  setProgram(program: GpuProgram | null) {
    if (!program?.isReady(this)) return false;
    if (this._program !== program) {
      this._program = program;
      this.look = null;
      this.renderContext.useProgram(program.handle);
    }
    return true;
  }

  /** Sends the view-projection matrix, once in a turn for each program. */
  setVpMatrix(shader: Shader3D, matrix: Matrix3D) {
    const program = shader.program!;
    if (program.vpTurn === this.turn) return;
    program.vpTurn = this.turn;
    this.setVcMatrix4fv(shader, 'vpMatrix3D', matrix.m);
  }

  // Uniforms of the current program. A name that it doesn't have is ignored.

  setVcMatrix4fv(shader: Shader3D, name: string, floats: Floats) {
    const location = shader.getWebGLUniformLocation(name);
    if (location) this.renderContext.uniformMatrix4fv(location, false, floats);
  }
  setVcMatrix3fv(shader: Shader3D, name: string, floats: Floats) {
    const location = shader.getWebGLUniformLocation(name);
    if (location) this.renderContext.uniformMatrix3fv(location, false, floats);
  }
  setVc4fv(shader: Shader3D, name: string, floats: Floats) {
    const location = shader.getWebGLUniformLocation(name);
    if (location) this.renderContext.uniform4fv(location, floats);
  }
  setVc3fv(shader: Shader3D, name: string, floats: Floats) {
    const location = shader.getWebGLUniformLocation(name);
    if (location) this.renderContext.uniform3fv(location, floats);
  }
  setVc2fv(shader: Shader3D, name: string, floats: Floats) {
    const location = shader.getWebGLUniformLocation(name);
    if (location) this.renderContext.uniform2fv(location, floats);
  }
  setVc1fv(shader: Shader3D, name: string, floats: Floats) {
    const location = shader.getWebGLUniformLocation(name);
    if (location) this.renderContext.uniform1fv(location, floats);
  }

  /** Sends a material's constants, unless the program has them as they are now. */
  setConstants(shader: Shader3D, material: { version: number; fcData: Float32Array }) {
    const program = shader.program!;
    if (program.constants === material && program.constantsVersion === material.version) return;
    program.constants = material;
    program.constantsVersion = material.version;
    this.setVc4fv(shader, 'fc', material.fcData);
  }

  /** Sends as many of the floats about the members of a draw as there are. */
  setMembers(shader: Shader3D, members: Float32Array, floats: number) {
    this.renderContext.uniform4fv(shader.getWebGLUniformLocation('members'), members, 0, floats);
  }

  /** Sends the rotations and places of a mesh's bones in one frame, straight out of the clip's tables. */
  setBones(shader: Shader3D, bones: { quat: Float32Array; pos: Float32Array; slots: number }, frame: number) {
    const program = shader.program!;
    if (program.bones === bones && program.boneFrame === frame) return;
    program.bones = bones;
    program.boneFrame = frame;
    const { quat, pos, slots } = bones;
    const gl = this.renderContext;
    const rotations = shader.getWebGLUniformLocation('boneQ');
    const places = shader.getWebGLUniformLocation('boneD');
    const q = frame * slots * 4;
    const d = frame * slots * 3;
    if (this.isWebGL2) {
      gl.uniform4fv(rotations, quat, q, slots * 4);
      gl.uniform3fv(places, pos, d, slots * 3);
    } else {
      gl.uniform4fv(rotations, quat.subarray(q, q + slots * 4));
      gl.uniform3fv(places, pos.subarray(d, d + slots * 3));
    }
  }

  /** Gives a sampler its texture; without one it reads plain grey. */
  setRenderTexture(shader: Shader3D, name: string, texture: GpuTexture | null, unit: number) {
    this.setSampler(shader, name, unit);
    this._samplerUnit = unit;
    const handle = texture?.handle(this) ?? this.blank();
    if (this._textures[unit] !== handle) this.bindTexture(handle);
  }

  /** Gives a sampler its cube picture, in every call anew; without one it reads black. */
  setRenderTextureCube(shader: Shader3D, name: string, texture: CubeTexture | null, unit: number) {
    const gl = this.renderContext;
    this.setSampler(shader, name, unit);
    this.activate(unit);
    this.look = null;
    gl.bindTexture(gl.TEXTURE_CUBE_MAP, texture?.handle(this) ?? null);
  }

  private setSampler(shader: Shader3D, name: string, unit: number) {
    const { samplers } = shader.program!;
    if (samplers.get(name) === unit) return;
    samplers.set(name, unit);
    this.renderContext.uniform1i(shader.getWebGLUniformLocation(name), unit);
  }

  /** Binds a texture to the unit of the sampler that was set last. */
  bindTexture(handle: WebGLTexture | null) {
    this.activate(this._samplerUnit);
    this._textures[this._unit] = handle;
    this.look = null;
    this.renderContext.bindTexture(this.renderContext.TEXTURE_2D, handle);
  }

  private activate(unit: number) {
    if (this._unit === unit) return;
    this._unit = unit;
    this.renderContext.activeTexture(this.renderContext.TEXTURE0 + unit);
  }

  /** Engine pictures are uploaded as they are: not turned upside down, colours not multiplied by alpha. */
  readyForPictures() {
    const gl = this.renderContext;
    gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, false);
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, false);
    gl.pixelStorei(gl.UNPACK_ALIGNMENT, 4);
  }

  /** Gives the bound texture its size and its picture. */
  sendPicture(picture: ImageBitmap | ImageData | HTMLCanvasElement) {
    const gl = this.renderContext;
    const { width, height } = picture;
    if (!this._host.sendPicture) {
      gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, picture);
      return;
    }
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, width, height, 0, gl.RGBA, gl.UNSIGNED_BYTE, null);
    this._host.sendPicture(gl, picture);
  }

  private blank() {
    if (this._blankGeneration === this.generation) return this._blank;
    const gl = this.renderContext;
    this._blankGeneration = this.generation;
    this._blank = gl.createTexture();
    this.bindTexture(this._blank);
    this.readyForPictures();
    const grey = new Uint8Array([128, 128, 128, 255]);
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, 1, 1, 0, gl.RGBA, gl.UNSIGNED_BYTE, grey);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.LINEAR);
    return this._blank;
  }

  /** How what is drawn next mixes with what is there. */
  setBlendParticleFactors(mode: number) {
    if (this._blend === mode) return;
    this._blend = mode;
    this.look = null;
    const gl = this.renderContext;
    // -1 and 4 take the colour times its alpha; for the others the shader has done that, or it doesn't matter.
    if (mode === -1) gl.blendFunc(gl.SRC_ALPHA, gl.ONE_MINUS_SRC_ALPHA);
    else if (mode === 0) gl.blendFunc(gl.ONE, gl.ONE_MINUS_SRC_ALPHA);
    else if (mode === 1) gl.blendFunc(gl.ONE, gl.ONE);
    else if (mode === 2) gl.blendFunc(gl.DST_COLOR, gl.ZERO);
    else if (mode === 3) gl.blendFunc(gl.ONE, gl.ONE_MINUS_SRC_COLOR);
    else if (mode === 4) gl.blendFunc(gl.SRC_ALPHA, gl.ONE);
  }

  cullFaceBack(on: boolean) {
    if (this._cull === on) return;
    this._cull = on;
    this.look = null;
    const gl = this.renderContext;
    if (on) {
      gl.enable(gl.CULL_FACE);
      gl.cullFace(gl.BACK);
    } else gl.disable(gl.CULL_FACE);
  }

  setWriteDepth(on: boolean) {
    if (this._depthMask === on) return;
    this._depthMask = on;
    this.renderContext.depthMask(on);
  }

  setDepthTest(on: boolean) {
    if (this._depthTest === on) return;
    this._depthTest = on;
    const gl = this.renderContext;
    if (on) gl.enable(gl.DEPTH_TEST);
    else gl.disable(gl.DEPTH_TEST);
  }

  /** What is drawn from here on reaches each pixel only once. */
  beginOncePerPixel() {
    const gl = this.renderContext;
    gl.enable(gl.STENCIL_TEST);
    gl.stencilMask(0xff);
    gl.clearStencil(0);
    gl.clear(gl.STENCIL_BUFFER_BIT);
    gl.stencilFunc(gl.EQUAL, 0, 0xff);
    gl.stencilOp(gl.KEEP, gl.KEEP, gl.INCR);
    this.setBlendParticleFactors(0);
    this.cullFaceBack(false);
  }

  /** Leaves the stencil buffer empty: the host's masks count on it. */
  endOncePerPixel() {
    const gl = this.renderContext;
    gl.clear(gl.STENCIL_BUFFER_BIT);
    gl.disable(gl.STENCIL_TEST);
  }

  /**
   * Lets the bound vertex array tell programs which of those it is that are drawn by one call: the attribute `member`
   * counts them from 0. WebGL 1 draws each alone.
   */
  feedMembers() {
    if (!this.isWebGL2) return;
    const gl = this.renderContext;
    gl.bindBuffer(gl.ARRAY_BUFFER, this._memberNumbers);
    if (!this._hasMemberNumbers) {
      gl.bufferData(
        gl.ARRAY_BUFFER,
        Float32Array.from({ length: MEMBERS }, (_, i) => i),
        gl.STATIC_DRAW,
      );
      this._hasMemberNumbers = true;
    }
    gl.enableVertexAttribArray(MEMBER_SLOT);
    gl.vertexAttribPointer(MEMBER_SLOT, 1, gl.FLOAT, false, 0, 0);
    gl.vertexAttribDivisor(MEMBER_SLOT, 1);
  }

  bindVertices(vertices: Vertices) {
    if (this._vertices === vertices) return;
    this.vertexArrays.bind(vertices.vertexArray(this));
    this._vertices = vertices;
  }

  releaseVertices(vertices: Vertices) {
    if (this._vertices === vertices) this._vertices = null;
  }

  /** Draws triangles out of the bound vertices, from a byte of their indices on. */
  drawCallL3d(count: number, from = 0) {
    const gl = this.renderContext;
    gl.drawElements(gl.TRIANGLES, count, this._vertices!.indexType, from);
    this._host.countDraw?.();
  }

  /** The same for several members at once; for WebGL 2 only. */
  drawMembers(count: number, members: number) {
    const gl = this.renderContext;
    gl.drawElementsInstanced(gl.TRIANGLES, count, this._vertices!.indexType, 0, members);
    this._host.countDraw?.();
  }

  drawLine(count: number) {
    const gl = this.renderContext;
    gl.drawElements(gl.LINES, count, this._vertices!.indexType, 0);
  }
}

interface VertexArrays {
  create(): WebGLVertexArrayObject | null;
  bind(vertexArray: WebGLVertexArrayObject | null): void;
  delete(vertexArray: WebGLVertexArrayObject | null): void;
}

function nativeVertexArrays(gl: WebGL2RenderingContext): VertexArrays {
  return {
    create: () => gl.createVertexArray(),
    bind: (vertexArray) => gl.bindVertexArray(vertexArray),
    delete: (vertexArray) => gl.deleteVertexArray(vertexArray),
  };
}

function extensionVertexArrays(gl: WebGLRenderingContext): VertexArrays {
  const extension = gl.getExtension('OES_vertex_array_object')!;
  return {
    create: () => extension.createVertexArrayOES(),
    bind: (vertexArray) => extension.bindVertexArrayOES(vertexArray),
    delete: (vertexArray) => extension.deleteVertexArrayOES(vertexArray),
  };
}
