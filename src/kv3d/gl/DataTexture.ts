import type { Context3D } from './Context3D';
import { GpuTexture } from './GpuTexture';

/** Texels of a row. A power of two: programs part an index into row and column by its bits. */
export const DATA_WIDTH = 1024;

/** A table of vectors that vertex programs read. What changes is written into `floats`; WebGL 2 only. */
export class DataTexture extends GpuTexture {
  readonly floats: Float32Array;
  /** The rows that the graphics card doesn't have as they are. */
  private _from = 0;
  private _to = 0;
  private _used = 0;

  constructor(private _rows: number) {
    super(null);
    this.floats = new Float32Array(_rows * DATA_WIDTH * 4);
  }

  /** In texels. */
  get size() {
    return this._rows * DATA_WIDTH;
  }

  /** Tells that some texels were written. They are sent when the texture is bound next. */
  changed(from: number, to: number) {
    const first = Math.trunc(from / DATA_WIDTH);
    const last = Math.trunc((to + DATA_WIDTH - 1) / DATA_WIDTH);
    const clean = this._from === this._to;
    this._from = clean ? first : Math.min(this._from, first);
    this._to = clean ? last : Math.max(this._to, last);
    this._used = Math.max(this._used, last);
  }

  override handle(context: Context3D) {
    if (this._generation !== context.generation) {
      this.reserveVectors(context, DATA_WIDTH, this._rows);
      this._from = 0;
      this._to = this._used;
    }
    if (this._from !== this._to) this.send(context);
    return this._texture;
  }

  private send(context: Context3D) {
    const gl = context.renderContext;
    const { _from: from, floats } = this;
    const rows = this._to - from;
    this._from = this._to = 0;
    context.bindTexture(this._texture);
    context.readyForPictures();
    const start = from * DATA_WIDTH * 4;
    gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, from, DATA_WIDTH, rows, gl.RGBA, gl.FLOAT, floats, start);
  }
}
