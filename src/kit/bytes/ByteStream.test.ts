import { expect, test } from 'vitest';
import { hex } from '../testing/hex';
import { ByteStream } from './ByteStream';

const values = ['U8', 'I8', 'U16', 'I16', 'U32', 'I32', 'F64'] as const;
const numbers = [254, -3, 0x1234, -259, 0x89abcdef, -66051, 2.5];

test.each([
  [true, hex`fe fd 3412 fdfe efcdab89 fdfdfeff 0000000000000440 0400 e997ae 'a' 0708`],
  [false, hex`fe fd 1234 fefd 89abcdef fffefdfd 4004000000000000 0004 e997ae 'a' 0708`],
])('writes what it reads, little-endian or not: %s', (littleEndian, bytes) => {
  const written = new ByteStream(3, littleEndian);
  values.forEach((type, i) => written[`write${type}`](numbers[i]));
  written.writeString('问a');
  written.writeBytes(hex`0708`);
  expect(written.toBytes()).toEqual(bytes);

  // As a part of something larger.
  const read = new ByteStream(Uint8Array.of(9, 9, ...bytes, 9).subarray(2, -1), littleEndian);
  expect(values.map((type) => read[`read${type}`]())).toEqual(numbers);
  expect([read.readString(), read.bytesAvailable]).toEqual(['问a', 2]);
  expect(read.readBytes(2)).toEqual(hex`0708`);
});

test('reads nothing beyond its end, nor backwards, and stays where it was', () => {
  const stream = new ByteStream(hex`010203`.buffer);
  stream.position = 1;
  expect(() => stream.readU32()).toThrow(RangeError);
  expect(() => stream.readBytes(-1)).toThrow(RangeError);
  expect([stream.position, stream.readU16()]).toEqual([1, 0x0302]);
});

test('is written over in place, and begins anew when it is cleared', () => {
  const stream = new ByteStream();
  for (const value of [1, 2, 3]) stream.writeU8(value);
  stream.position = 1;
  stream.writeU8(7);
  expect(stream.toBytes()).toEqual(hex`010703`);
  stream.clear();
  expect([stream.length, stream.bytesAvailable]).toEqual([0, 0]);
  stream.writeU8(5);
  expect(stream.toBytes()).toEqual(hex`05`);
});

test('a text is as long as its length can tell', () => {
  const stream = new ByteStream();
  stream.writeString('a'.repeat(0xffff));
  stream.position = 0;
  expect(stream.readString()).toHaveLength(0xffff);
  expect(() => stream.writeString('a'.repeat(0x10000))).toThrow(RangeError);
});
