import type { Field } from './fields';
import type { Velk3dByteArray } from './Velk3dByteArray';

// The compact runs of numbers inside engine files. Each begins with its count.

/** How the scalars of a stream are kept. */
export const ScalarType = {
  /** Two bytes each, behind a scale for all of them. */
  SCALED: 0,
  /** One byte for 0 to 1. */
  UNIT: 1,
  /** One byte for a whole number from -128 to 127. */
  BYTE: 2,
  /** Reads like UNIT. */
  COLOR: 3,
  FLOAT: 4,
} as const;

const scalarSize = [2, 1, 1, 1, 4];

/** Empties the list and fills it with reals of two bytes; a count of 0 leaves it as it was. */
export function readFloatTwoByte(byte: Velk3dByteArray, values: number[]) {
  const count = byte.readCount(2);
  if (!count) return;
  const scale = byte.readFloat();
  values.length = 0;
  for (let i = 0; i < count; i++) values.push(byte.readFloatTwoByte(scale));
}

export function writeFloatTwoByte(byte: Velk3dByteArray, values: ArrayLike<number>) {
  byte.writeInt(values.length);
  if (!values.length) return;
  const scale = largest(values);
  byte.writeFloat(scale);
  for (let i = 0; i < values.length; i++) byte.writeFloatTwoByte(values[i]!, scale);
}

/** Reals from 0 to just below 1: these lists divide by 256, not by 255 as single values do. */
export function readFloatOneByte(byte: Velk3dByteArray, values: number[]) {
  for (let i = byte.readCount(1); i > 0; i--) values.push((byte.readByte() + 128) / 256);
}

export function writeFloatOneByte(byte: Velk3dByteArray, values: ArrayLike<number>) {
  byte.writeInt(values.length);
  for (let i = 0; i < values.length; i++) {
    byte.writeByte(Math.min(Math.max(Math.round(values[i]! * 256), 0), 255) - 128);
  }
}

/** Unsigned numbers of two bytes, such as vertex indices. */
export function readIntForTwoByteNew(byte: Velk3dByteArray) {
  const values = new Uint16Array(byte.readCount(2));
  for (let i = 0; i < values.length; i++) values[i] = byte.readShort();
  return values;
}

export function writeIntForTwoByte(byte: Velk3dByteArray, values: ArrayLike<number>) {
  byte.writeInt(values.length);
  for (let i = 0; i < values.length; i++) byte.writeShort(values[i]!);
}

/**
 * Reads scalars in groups of `width` into interleaved vertices; `offset` and `stride` count floats.
 * Without a view the scalars are skipped.
 */
export function readBytes2ArrayBuffer(
  byte: Velk3dByteArray,
  view: Float32Array | null,
  width: number,
  offset: number,
  stride: number,
  readType: number = ScalarType.SCALED,
) {
  const size = scalarSize[readType]!;
  const count = byte.readCount(size);
  if (!count) return;
  const scale = readType === ScalarType.SCALED ? byte.readFloat() : 1;
  if (!view) {
    byte.skip(count * size);
    return;
  }
  for (let i = 0; i < count; i++) {
    const slot = stride * Math.floor(i / width) + offset + (i % width);
    view[slot] = readScalar(byte, readType, scale);
  }
}

/** The counterpart of `readBytes2ArrayBuffer`, for all vertices of the view. */
export function writeStream(
  byte: Velk3dByteArray,
  view: Float32Array,
  layout: { width: number; offset: number; stride: number; type: number },
) {
  const { width, offset, stride, type } = layout;
  const values = new Float32Array(Math.floor(view.length / stride) * width);
  for (let i = 0; i < values.length; i++) {
    values[i] = view[stride * Math.floor(i / width) + offset + (i % width)]!;
  }
  if (type === ScalarType.SCALED) {
    writeFloatTwoByte(byte, values);
    return;
  }
  byte.writeInt(values.length);
  for (const value of values) {
    if (type === ScalarType.BYTE) byte.writeByte(value);
    else if (type === ScalarType.FLOAT) byte.writeFloat(value);
    else byte.writeFloatOneByte(value);
  }
}

function readScalar(byte: Velk3dByteArray, type: number, scale: number) {
  if (type === ScalarType.SCALED) return byte.readFloatTwoByte(scale);
  if (type === ScalarType.BYTE) return byte.readByte();
  if (type === ScalarType.FLOAT) return byte.readFloat();
  return byte.readFloatOneByte();
}

function largest(values: ArrayLike<number>) {
  let scale = 0;
  for (let i = 0; i < values.length; i++) scale = Math.max(scale, Math.abs(values[i]!));
  return scale;
}

/** What one display changes on its shared material: a texture (type 0) or a constant of 1 to 3 reals. */
export interface MaterialParam {
  name: string;
  type: number;
  url?: string;
  x?: number;
  y?: number;
  z?: number;
}

function readParamValue(byte: Velk3dByteArray, param: MaterialParam) {
  if (param.type === 0) param.url = byte.readUTF();
  if (param.type < 1 || param.type > 3) return;
  param.x = byte.readFloat();
  if (param.type > 1) param.y = byte.readFloat();
  if (param.type > 2) param.z = byte.readFloat();
}

function writeParamValue(byte: Velk3dByteArray, param: MaterialParam) {
  if (param.type === 0) byte.writeUTF(param.url ?? '');
  if (param.type < 1 || param.type > 3) return;
  byte.writeFloat(param.x ?? 0);
  if (param.type > 1) byte.writeFloat(param.y ?? 0);
  if (param.type > 2) byte.writeFloat(param.z ?? 0);
}

function readParams(byte: Velk3dByteArray, readHead: () => MaterialParam) {
  const params: MaterialParam[] = [];
  for (let i = byte.readCount(3); i > 0; i--) {
    const param = readHead();
    readParamValue(byte, param);
    params.push(param);
  }
  return params.length ? params : null;
}

/** The material parameters of a role's mesh; null when there are none. */
export function readMaterialParamData(byte: Velk3dByteArray) {
  return readParams(byte, () => ({ name: byte.readUTF(), type: byte.readByte() }));
}

export const materialParamData: Field<MaterialParam[] | null> = {
  size: 4,
  read: readMaterialParamData,
  write(byte, params) {
    byte.writeInt(params?.length ?? 0);
    for (const param of params ?? []) {
      byte.writeUTF(param.name);
      byte.writeByte(param.type);
      writeParamValue(byte, param);
    }
  },
};

/** The same list as group files keep it: the type comes first and takes four bytes. */
export function readMaterialInfo(byte: Velk3dByteArray) {
  return readParams(byte, () => {
    const type = byte.readInt();
    return { name: byte.readUTF(), type };
  });
}

export const materialInfo: Field<MaterialParam[] | null> = {
  size: 4,
  read: readMaterialInfo,
  write(byte, params) {
    byte.writeInt(params?.length ?? 0);
    for (const param of params ?? []) {
      byte.writeInt(param.type);
      byte.writeUTF(param.name);
      writeParamValue(byte, param);
    }
  },
};
