import { writeBones } from '../../char/BoneTable';
import { DATA_WIDTH, DataTexture } from '../../gl/DataTexture';
import { batchedKinds, Entry, RAMP } from '../../shaders/particles/BatchShader';
import type { ParticleData } from '../ParticleData';
import { MAX_QUADS } from './QuadStream';

const ROWS = 128;

/**
 * What programs read of each item: its constants, its mesh, and its colour ramp or its bones. An item gets its place
 * when it is drawn. Once the table is full, all get new ones.
 */
export class ItemTable extends DataTexture {
  private _next = 0;
  private _edition = 1;

  constructor() {
    super(ROWS);
  }

  has({ entry }: ParticleData) {
    return entry.edition === this._edition;
  }

  /** False when there is no room; `clear` makes some. */
  add(item: ParticleData) {
    const { entry, objData, bones, materialParam } = item;
    const { stride, attributes, data } = objData.stream!;
    const slots = Object.keys(item.shaderKind.text.inputs).length;
    const vertices = data.length / stride;
    const ramp = materialParam!.ramp;
    const rampAt = Entry.vertices + vertices * slots;
    const bonesAt = rampAt + (ramp ? RAMP : 0);
    const length = bonesAt + (bones ? bones.quat.length / 2 : 0);
    if (this._next + length > this.size) return false;

    const start = this._next;
    const floats = this.floats.subarray(start * 4, (start + length) * 4);
    floats.fill(0);
    floats.set([batchedKinds.indexOf(item.shaderKind.text), slots, ramp ? rampAt : 0]);
    floats.set(item.itemConstants, Entry.constants * 4);
    for (let vertex = 0; vertex < vertices; vertex++) {
      const at = (Entry.vertices + vertex * slots) * 4;
      // What a mesh doesn't have is as the GL has it.
      for (let slot = 0; slot < slots; slot++) floats[at + slot * 4 + 3] = 1;
      for (const { slot, width, offset } of attributes) {
        const from = vertex * stride + offset;
        floats.set(data.subarray(from, from + width), at + slot * 4);
      }
    }
    ramp?.forEach((byte, i) => (floats[rampAt * 4 + i] = byte / 255));
    if (bones) writeBones(bones, floats, bonesAt * 4);
    this.changed(start, start + length);
    this._next += length;
    entry.edition = this._edition;
    entry.start = start;
    entry.bones = start + bonesAt;
    return true;
  }

  /** Whether an item fits into an empty table, and one draw call. */
  static holds({ objData, bones }: ParticleData) {
    const { stream, quads } = objData;
    const vertices = stream!.data.length / stream!.stride;
    if (quads.length > MAX_QUADS * 4) return false;
    return vertices * 6 + (bones?.quat.length ?? 0) / 2 + 2 * RAMP < ROWS * DATA_WIDTH;
  }

  clear() {
    this._next = 0;
    this._edition++;
  }
}
