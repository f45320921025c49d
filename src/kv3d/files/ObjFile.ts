/*
 * Converts static meshes between their binary form and typed arrays or lists. The version int at
 * the start picks one of two layouts: separate lists below 20, one interleaved vertex array from
 * 20 on. Streams follow each other without an index, so both directions must go through them in
 * the same order, even those whose values are dropped. Each step names its stream, so that a
 * format error tells where reading stopped.
 */
import {
  readBytes2ArrayBuffer,
  readFloatOneByte,
  readFloatTwoByte,
  readIntForTwoByteNew,
  ScalarType,
  writeFloatOneByte,
  writeFloatTwoByte,
  writeIntForTwoByte,
  writeStream,
} from './arrays';
import { at, list, readVersion, utf } from './fields';
import { FileFormatError } from './FileFormatError';
import { Velk3dByteArray } from './Velk3dByteArray';

/** Floats of one vertex: position, then texture coordinate. */
export const OBJ_STRIDE = 5;

/** A static mesh. Files of version 20 and later keep their vertices interleaved, older ones in lists. */
export interface ObjFile {
  version: number;
  name: string;
  indices: Uint16Array<ArrayBuffer>;
  /** Interleaved and ready for upload: five floats a vertex. */
  vertices?: Float32Array<ArrayBuffer>;
  /** Whether the mesh once had light-map coordinates. */
  hasLightUv?: boolean;
  /**
   * Set by decoding only below version 20, in place of vertices; encoding relies on the same
   * split.
   */
  lists?: ObjLists;
  /** Collision shapes, each a JSON object. */
  collisions: string[];
}

export interface ObjLists {
  vertices: number[];
  uvs: number[];
  lightuvs: number[];
  normals: number[];
  tangents: number[];
  bitangents: number[];
}

const collisions = list(utf);

export function decodeObj(bytes: ArrayBuffer | Uint8Array<ArrayBuffer>): ObjFile {
  return at('mesh', () => {
    const byte = new Velk3dByteArray(bytes);
    const version = readVersion(byte);
    const name = byte.readUTF();
    if (version < 20) return { version, name, ...readLists(byte), collisions: [] };
    return {
      version,
      name,
      ...readInterleaved(byte),
      collisions:
        version >= 37 && byte.bytesAvailable > 0
          ? at('collisions', () => collisions.read(byte, version))
          : [],
    };
  });
}

function readInterleaved(byte: Velk3dByteArray) {
  const flags = Array.from({ length: 6 }, () => byte.readBoolean());
  // The count is a float here. The test below is phrased as a negation so that NaN, which fails
  // every comparison, is refused too.
  const count = byte.readFloat();
  // Each vertex with any data takes at least a byte, so a larger count is a foreign file.
  if (!(count >= 0 && count <= Math.min(byte.length, 0x10000))) {
    throw new FileFormatError(`${count} vertices before byte ${byte.position}`);
  }
  // Starts as zeros, so a stream with a count of 0 leaves its slots at 0. Texture scalar 3 belongs
  // to vertex 1 and lands in slot 5 * 1 + 3 + 1 = 9.
  const vertices = new Float32Array(count * OBJ_STRIDE);
  at('positions', () => readBytes2ArrayBuffer(byte, vertices, 3, 0, OBJ_STRIDE));
  at('uvs', () => readBytes2ArrayBuffer(byte, vertices, 2, 3, OBJ_STRIDE));
  at('light uvs', () => readBytes2ArrayBuffer(byte, null, 2, 0, 0, ScalarType.UNIT));
  // Skipped, not ignored: only their counts tell where the indices begin.
  for (const dropped of ['normals', 'tangents', 'bitangents']) {
    at(dropped, () => readBytes2ArrayBuffer(byte, null, 3, 0, 0));
  }
  const indices = at('indices', () => readIntForTwoByteNew(byte));
  return { vertices, indices, hasLightUv: flags[2]! };
}

/**
 * In this layout the indices lie between normals and tangents, and light-map coordinates take one
 * byte each.
 */
function readLists(byte: Velk3dByteArray) {
  const lists: ObjLists = {
    vertices: [],
    uvs: [],
    lightuvs: [],
    normals: [],
    tangents: [],
    bitangents: [],
  };
  at('positions', () => readFloatTwoByte(byte, lists.vertices));
  at('uvs', () => readFloatTwoByte(byte, lists.uvs));
  at('light uvs', () => readFloatOneByte(byte, lists.lightuvs));
  at('normals', () => readFloatTwoByte(byte, lists.normals));
  const indices = at('indices', () => readIntForTwoByteNew(byte));
  at('tangents', () => readFloatTwoByte(byte, lists.tangents));
  at('bitangents', () => readFloatTwoByte(byte, lists.bitangents));
  return { lists, indices };
}

export function encodeObj(obj: ObjFile) {
  const byte = new Velk3dByteArray();
  byte.writeInt(obj.version);
  byte.writeUTF(obj.name);
  if (obj.version < 20) {
    const { vertices, uvs, lightuvs, normals, tangents, bitangents } = obj.lists!;
    writeFloatTwoByte(byte, vertices);
    writeFloatTwoByte(byte, uvs);
    writeFloatOneByte(byte, lightuvs);
    writeFloatTwoByte(byte, normals);
    writeIntForTwoByte(byte, obj.indices);
    writeFloatTwoByte(byte, tangents);
    writeFloatTwoByte(byte, bitangents);
    return byte.toBytes();
  }
  const vertices = obj.vertices!;
  // The third flag is the one decoding keeps. It survives although the light-map stream itself is
  // written empty.
  for (const flag of [true, true, obj.hasLightUv ?? false, false, false, false]) {
    byte.writeBoolean(flag);
  }
  byte.writeFloat(vertices.length / OBJ_STRIDE);
  // Each stream gets its own scale, its largest absolute value, so values are rounded. With a
  // scale of 10, 5 is stored as 16384 and reads back as about 5.00015.
  const type = ScalarType.SCALED;
  writeStream(byte, vertices, { width: 3, offset: 0, stride: OBJ_STRIDE, type });
  writeStream(byte, vertices, { width: 2, offset: 3, stride: OBJ_STRIDE, type });
  // Light-map coordinates, normals, tangents and bitangents: nobody keeps them.
  for (let i = 0; i < 4; i++) byte.writeInt(0);
  writeIntForTwoByte(byte, obj.indices);
  if (obj.version >= 37) collisions.write(byte, obj.collisions, obj.version);
  return byte.toBytes();
}
