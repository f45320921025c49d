import {
  materialParamData,
  readBytes2ArrayBuffer,
  readIntForTwoByteNew,
  ScalarType,
  writeIntForTwoByte,
  writeStream,
} from './arrays';
import { readClip, writeClip, type ClipFile } from './ClipFile';
import { at, float, int, list, readVersion, record, since, utf, vector3 } from './fields';
import type { Field, ValueOf } from './fields';
import { FileFormatError } from './FileFormatError';
import { section, type Section } from './sections';
import { Velk3dByteArray } from './Velk3dByteArray';

/** Floats of one vertex: position (3), texture coordinate (2), four bone slots, four weights. */
export const SKIN_STRIDE = 13;
/** Bones that one mesh can use: the size of the skinning program's arrays. */
export const MAX_BONES = 54;

interface SkinGeometry {
  /** Interleaved and ready for upload, SKIN_STRIDE floats a vertex. */
  vertices: Float32Array<ArrayBuffer>;
  indices: Uint16Array<ArrayBuffer>;
  /** Slot s of this mesh means the skeleton's bone boneNewIDAry[s]. */
  boneNewIDAry: Uint16Array<ArrayBuffer>;
}

/** Six reals a bone: x, y, z of the quaternion (its w is taken as negative), then the translation. */
const bindPoses: Field<Float32Array<ArrayBuffer>> = {
  size: 4,
  read(byte) {
    const poses = new Float32Array(byte.readCount(24) * 6);
    for (let i = 0; i < poses.length; i++) poses[i] = byte.readFloat();
    return poses;
  },
  write(byte, poses) {
    byte.writeInt(poses.length / 6);
    for (const value of poses) byte.writeFloat(value);
  },
};

const streams = [
  { name: 'positions', width: 3, offset: 0, type: ScalarType.SCALED },
  { name: 'uvs', width: 2, offset: 3, type: ScalarType.SCALED },
  { name: 'normals', width: 3, offset: -1, type: ScalarType.SCALED },
  { name: 'tangents', width: 3, offset: -1, type: ScalarType.SCALED },
  { name: 'bitangents', width: 3, offset: -1, type: ScalarType.SCALED },
  { name: 'bone slots', width: 4, offset: 5, type: ScalarType.BYTE },
  { name: 'bone weights', width: 4, offset: 9, type: ScalarType.UNIT },
];

const geometry: Field<SkinGeometry> = {
  size: 45,
  read(byte) {
    const count = byte.readInt();
    // The indices are 16 bits wide.
    if (count < 0 || count > 0x10000) {
      throw new FileFormatError(`${count} vertices before byte ${byte.position}`);
    }
    for (let i = 0; i < 5; i++) byte.readBoolean();
    const vertices = new Float32Array(count * SKIN_STRIDE);
    for (const { name, width, offset, type } of streams) {
      at(name, () =>
        readBytes2ArrayBuffer(byte, offset < 0 ? null : vertices, width, offset, SKIN_STRIDE, type),
      );
    }
    return {
      vertices,
      indices: at('indices', () => readIntForTwoByteNew(byte)),
      boneNewIDAry: at('bone map', () => readIntForTwoByteNew(byte)),
    };
  },
  write(byte, { vertices, indices, boneNewIDAry }) {
    byte.writeInt(vertices.length / SKIN_STRIDE);
    for (const flag of [true, true, false, false, false]) byte.writeBoolean(flag);
    for (const { width, offset, type } of streams) {
      if (offset < 0) byte.writeInt(0);
      else writeStream(byte, vertices, { width, offset, stride: SKIN_STRIDE, type });
    }
    writeIntForTwoByte(byte, indices);
    writeIntForTwoByte(byte, boneNewIDAry);
  },
};

const mesh = record({
  bindPosAry: bindPoses,
  geometry,
  materialUrl: utf,
  materialParamData,
  particleAry: list(record({ url: utf, socketName: utf })),
});

const socket = record({
  name: utf,
  boneName: utf,
  index: int,
  x: float,
  y: float,
  z: float,
  rotationX: float,
  rotationY: float,
  rotationZ: float,
});

/** Light as the file keeps it: the colours are not yet multiplied by their intensities. */
const light = record({
  ambientLightColor: vector3,
  ambientLightIntensity: float,
  sunLigthColor: vector3,
  sunLigthIntensity: float,
  nrmDircet: vector3,
});

/** Files below version 35 carry one more list of bind poses, which replaces that of every mesh. */
const sharedBindPoses: Field<Float32Array<ArrayBuffer> | null> = {
  size: 0,
  read: (byte, version) => (version < 35 ? bindPoses.read(byte, version) : null),
  write(byte, poses, version) {
    if (version < 35) bindPoses.write(byte, poses ?? new Float32Array(), version);
  },
};

const skin = record({
  fileScale: float,
  tittleHeight: since(19, float, 50),
  /** Half-width, then height. */
  hitBox: since(23, record({ x: float, y: float }), { x: 20, y: 20 }),
  meshes: list(mesh),
  sharedBindPoses,
  sockets: list(socket),
});

const head = record({
  roleUrl: utf,
  light: since<ValueOf<typeof light> | null>(16, light as Field<ValueOf<typeof light> | null>, null),
  skin,
});

export type RoleMesh = ValueOf<typeof mesh>;
export type RoleSocket = ValueOf<typeof socket>;
export type RoleHead = ValueOf<typeof head>;

export interface RoleAction {
  name: string;
  clip: ClipFile;
}

export interface RoleFile extends RoleHead {
  version: number;
  actions: RoleAction[];
  images: Section;
  materials: Section;
  particles: Section;
}

// A large role is read over several frames: readVersion, readRoleHead, openActions,
// then an int for their number and readAction for each, then readSection three times.

/** Everything from behind the version to the actions. */
export function readRoleHead(byte: Velk3dByteArray, version: number): RoleHead {
  return head.read(byte, version);
}

/** The array that holds the actions: from version 30 on a packed block, before that the file itself. */
export function openActions(byte: Velk3dByteArray, version: number) {
  return version >= 30 ? at('actions', () => byte.readZipped()) : byte;
}

export function readAction(byte: Velk3dByteArray): RoleAction {
  const name = byte.readUTF();
  return { name, clip: at(name, () => readClip(byte)) };
}

export function decodeRole(bytes: ArrayBuffer | Uint8Array<ArrayBuffer>): RoleFile {
  return at('role', () => {
    const byte = new Velk3dByteArray(bytes);
    const version = readVersion(byte);
    const start = readRoleHead(byte, version);
    const stream = openActions(byte, version);
    const actions = at('actions', () =>
      Array.from({ length: stream.readCount(39) }, () => readAction(stream)),
    );
    return {
      version,
      ...start,
      actions,
      images: section.read(byte, version),
      materials: section.read(byte, version),
      particles: section.read(byte, version),
    };
  });
}

export function encodeRole(role: RoleFile) {
  const byte = new Velk3dByteArray();
  byte.writeInt(role.version);
  head.write(byte, role, role.version);
  const packed = role.version >= 30;
  const stream = packed ? new Velk3dByteArray() : byte;
  stream.writeInt(role.actions.length);
  for (const { name, clip } of role.actions) {
    stream.writeUTF(name);
    writeClip(stream, clip);
  }
  if (packed) byte.writeZipped(stream.toBytes());
  for (const part of [role.images, role.materials, role.particles]) {
    section.write(byte, part, role.version);
  }
  return byte.toBytes();
}
