import type { Velk3dByteArray } from '../../files/Velk3dByteArray';

// Lists of numbers, led by their count, as older files hold them.
export function readIntForTwoByte(byte: Velk3dByteArray, values: number[]) {
  for (let i = byte.readCount(2); i > 0; i--) values.push(byte.readShort());
}

export function readIntForOneByte(byte: Velk3dByteArray, values: number[]) {
  for (let i = byte.readCount(1); i > 0; i--) values.push(byte.readByte());
}

/** Vertex indices of four bytes, cut to the 16 bits that an index buffer takes. */
export function readIndexForInt(byte: Velk3dByteArray) {
  const values = new Uint16Array(byte.readCount(4));
  for (let i = 0; i < values.length; i++) values[i] = byte.readInt();
  return values;
}
