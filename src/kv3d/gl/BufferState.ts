import { Scene_data } from '../base/Scene_data';
import type { Context3D } from './Context3D';

export interface VertexAttribute {
  slot: number;
  /** Floats. */
  width: number;
  /** Floats from the vertex's start. */
  offset: number;
}

/** One vertex buffer: floats, and how the attributes lie in them. */
export interface VertexStream {
  data: Float32Array;
  /** Floats of one vertex. */
  stride: number;
  attributes: readonly VertexAttribute[];
}

/**
 * The vertices and indices of a mesh, bound as one. They reach the graphics card when they are first
 * drawn, so that a file which arrives between two frames disturbs nothing that others have bound,
 * and again after the browser has taken the context away.
 */
export class BufferState {
  private _vertexArray: WebGLVertexArrayObject | null = null;
  private _buffers: WebGLBuffer[] = [];
  private _generation = 0;
  private _changed = false;
  /** Of the indices on the graphics card. */
  indexType = 0;

  constructor(
    private _streams: readonly VertexStream[],
    private _indices: Uint16Array,
  ) {}

  get count() {
    return this._indices.length;
  }

  update(streams: readonly VertexStream[], indices: Uint16Array) {
    this._streams = streams;
    this._indices = indices;
    this._changed = true;
    // Binding it again uploads it.
    Scene_data.context3D?.releaseVertices(this);
  }

  bind() {
    Scene_data.context3D.bindVertices(this);
  }

  /** The GL object, made where it is missing. For the context only. */
  vertexArray(context: Context3D) {
    if (this._generation !== context.generation || this._changed) this.upload(context);
    return this._vertexArray;
  }

  private upload(context: Context3D) {
    const gl = context.renderContext;
    this._changed = false;
    if (this._generation !== context.generation) {
      this._vertexArray = context.vertexArrays.create();
      this._buffers = [];
      this._generation = context.generation;
      context.vertexArrays.bind(this._vertexArray);
      context.feedMembers();
    } else context.vertexArrays.bind(this._vertexArray);
    this._streams.forEach(({ data, stride, attributes }, i) => {
      gl.bindBuffer(gl.ARRAY_BUFFER, (this._buffers[i] ??= gl.createBuffer()!));
      gl.bufferData(gl.ARRAY_BUFFER, data, gl.STATIC_DRAW);
      for (const { slot, width, offset } of attributes) {
        gl.enableVertexAttribArray(slot);
        gl.vertexAttribPointer(slot, width, gl.FLOAT, false, stride * 4, offset * 4);
      }
    });
    const indices = this.uploadableIndices(context);
    this.indexType = indices instanceof Uint16Array ? gl.UNSIGNED_SHORT : gl.UNSIGNED_INT;
    gl.bindBuffer(gl.ELEMENT_ARRAY_BUFFER, (this._buffers[this._streams.length] ??= gl.createBuffer()!));
    gl.bufferData(gl.ELEMENT_ARRAY_BUFFER, indices, gl.STATIC_DRAW);
  }

  /** WebGL 2 always takes the 16-bit index 65535 for "begin a new strip", but here it is a vertex. */
  private uploadableIndices(context: Context3D) {
    return context.isWebGL2 && this._indices.includes(0xffff)
      ? new Uint32Array(this._indices)
      : this._indices;
  }

  destory() {
    const context = Scene_data.context3D;
    if (this._generation === context?.generation) {
      context.releaseVertices(this);
      context.vertexArrays.delete(this._vertexArray);
      for (const buffer of this._buffers) context.renderContext.deleteBuffer(buffer);
    }
    this._generation = 0;
    this._vertexArray = null;
    this._buffers = [];
  }
}
