import type { ItemCommon } from '../files/effectCommon';
import type { VertexStream } from '../gl/BufferState';
import { ObjData } from '../res/ObjData';
import { quadsOf } from './painting/QuadStream';

export interface Attribute {
  slot: number;
  /** Floats a vertex. */
  width: number;
  values: ArrayLike<number>;
}

/** The vertices of an effect's item, interleaved in one buffer. */
export class ItemMesh extends ObjData {
  /** Nothing is drawn further from the item's origin. */
  radius = 0;
  /** The vertices, and the same triangles as `treNum` indices, joined to quads. */
  stream: VertexStream | null = null;
  quads = new Uint16Array();

  /** The first attribute holds the positions. */
  fill(attributes: readonly Attribute[], indices: readonly number[]) {
    const positions = attributes[0]!.values;
    const count = Math.floor(positions.length / 3);
    const stray = indices.find((index) => (index & 0xffff) >= count);
    if (stray !== undefined) throw new RangeError(`vertex ${stray} of ${count}`);

    const stride = attributes.reduce((sum, { width }) => sum + width, 0);
    const data = new Float32Array(count * stride);
    let next = 0;
    const layout = attributes.map(({ slot, width, values }) => {
      const offset = next;
      next += width;
      const length = Math.min(values.length, count * width);
      for (let i = 0; i < length; i++)
        data[Math.floor(i / width) * stride + offset + (i % width)] = values[i]!;
      return { slot, width, offset };
    });
    this.stream = { data, stride, attributes: layout };
    this.quads = quadsOf(indices);
    this._setBuffer([this.stream], Uint16Array.from(indices));
    this.radius = longest(positions, 3);
  }
}

/** The length of the longest x, y and z in a list that has `width` numbers for each. */
export function longest(values: ArrayLike<number>, width: number) {
  let length = 0;
  for (let i = 0; i + 2 < values.length; i += width) {
    length = Math.max(length, Math.hypot(values[i]!, values[i + 1]!, values[i + 2]!));
  }
  return length;
}

export const QUAD_INDICES = [0, 1, 2, 0, 2, 3];

/**
 * The corners of an item's quad, clockwise from the top left. The picture lies transposed on it:
 * without flags u runs down and v across.
 */
export function makeRectangleData(common: ItemCommon) {
  const { width, height, originWidthScale, originHeightScale } = common;
  const left = -originWidthScale * width;
  const bottom = -originHeightScale * height;
  const [right, top] = [left + width, bottom + height];
  const u = (common.isU ? -1 : 1) / common.animLine;
  const v = (common.isV ? -1 : 1) / common.animRow;
  return {
    vertices: [left, top, 0, right, top, 0, right, bottom, 0, left, bottom, 0],
    uvs: common.isUV ? [0, v, u, v, u, 0, 0, 0] : [0, 0, 0, v, u, v, u, 0],
  };
}
