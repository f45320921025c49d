import type { Context3D } from '../gl/Context3D';
import { GpuTexture } from '../gl/GpuTexture';
import { type BoneTable, writeBones } from './BoneTable';

/** Texels of a row. */
export const POSE_WIDTH = 512;
/** Rows at first: some clips of a figure. It grows with those that are shown. */
const ROWS = 16;

/** A mesh's poses in all clips that have been shown, for programs that skin several figures at once. */
export class PoseTexture extends GpuTexture {
  /** How many rows it has, as the uniform takes it. */
  readonly rows = new Float32Array([ROWS]);
  /** By their clips' tables: the first texel. */
  private _places = new Map<BoneTable, number>();
  private _used = 0;
  private _height = ROWS;
  /** Tables that the graphics card has. */
  private _sent = 0;

  constructor() {
    super(null);
  }

  /** Where the pose of a frame begins. */
  texelOf(table: BoneTable, frame: number) {
    let first = this._places.get(table);
    if (first === undefined) {
      first = this._used * POSE_WIDTH;
      this._places.set(table, first);
      this._used += Math.ceil(table.quat.length / 2 / POSE_WIDTH);
    }
    return first + frame * table.slots * 2;
  }

  override handle(context: Context3D) {
    if (this._generation !== context.generation || this._used > this._height) this.make(context);
    if (this._sent < this._places.size) this.send(context);
    return this._texture;
  }

  private make(context: Context3D) {
    const gl = context.renderContext;
    if (this._generation === context.generation) gl.deleteTexture(this._texture);
    this._sent = 0;
    while (this._height < this._used) this._height *= 2;
    this.rows[0] = this._height;
    this.reserveVectors(context, POSE_WIDTH, this._height);
  }

  private send(context: Context3D) {
    const gl = context.renderContext;
    context.bindTexture(this._texture);
    context.readyForPictures();
    let number = 0;
    for (const [table, first] of this._places) {
      if (number++ < this._sent) continue;
      const texels = texelsOf(table);
      const [row, rows] = [first / POSE_WIDTH, texels.length / 4 / POSE_WIDTH];
      gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, row, POSE_WIDTH, rows, gl.RGBA, gl.FLOAT, texels);
    }
    this._sent = number;
  }
}

/** In whole rows. */
function texelsOf(table: BoneTable) {
  const row = POSE_WIDTH * 4;
  const texels = new Float32Array(Math.ceil((table.quat.length * 2) / row) * row);
  writeBones(table, texels);
  return texels;
}
