import { ResCount } from '../base/ResCount';
import { OBJ_STRIDE, type ObjFile } from '../files/ObjFile';
import { BufferState, type VertexStream } from '../gl/BufferState';

/** The vertices of a mesh. Whoever builds one by hand fills it with `_setBuffer`. */
export class ObjData extends ResCount {
  /** Indices to draw, three a triangle. */
  treNum = 0;
  _bufferState: BufferState | null = null;

  _setBuffer(streams: readonly VertexStream[], indices: Uint16Array) {
    if (this._bufferState) this._bufferState.update(streams, indices);
    else this._bufferState = new BufferState(streams, indices);
    this.treNum = indices.length;
  }

  destory() {
    this._bufferState?.destory();
    this._bufferState = null;
  }
}

/** A mesh out of a file. */
export class ObjMesh extends ObjData {
  constructor(readonly file: ObjFile) {
    super();
    this._setBuffer(streams(file), file.indices);
  }
}

/** The slots are those that programs for static meshes bind. */
function streams({ vertices, lists }: ObjFile): VertexStream[] {
  if (vertices) {
    const attributes = [
      { slot: 0, width: 3, offset: 0 },
      { slot: 1, width: 2, offset: 3 },
    ];
    return [{ data: vertices, stride: OBJ_STRIDE, attributes }];
  }
  const { uvs, lightuvs, normals, tangents, bitangents } = lists!;
  return [lists!.vertices, uvs, lightuvs, normals, tangents, bitangents].flatMap((values, slot) => {
    const width = slot === 1 || slot === 2 ? 2 : 3;
    if (!values.length) return [];
    return [{ data: new Float32Array(values), stride: width, attributes: [{ slot, width, offset: 0 }] }];
  });
}
