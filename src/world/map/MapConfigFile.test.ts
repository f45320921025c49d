/*
 * Checks the map file's reader and writer against each other and against bytes laid out by hand,
 * so that a mistake made alike in both still shows. The cases share one small grid and vary it in
 * copies; the last ones feed damaged or oversized data.
 */
import { unzlibSync, zlibSync } from 'fflate';
import { describe, expect, it } from 'vitest';
import { ByteStream } from '../../kit/bytes/ByteStream';
import { hex } from '../../kit/testing/hex';
import { type MapConfig, readMapConfig, writeMapConfig } from './MapConfigFile';

/**
 * Six cells for 3 × 2 tiles. The -1 shows whether signs survive, 300 whether both bytes of an area
 * do, and the empty outline whether a length of 0 is kept.
 */
const small: MapConfig = {
  version: 3,
  width: 75,
  height: 50,
  columns: 3,
  rows: 2,
  walkTypes: Int8Array.of(0, 1, 1, -1, 5, 1),
  transparents: Uint8Array.of(0, 0, 1, 0, 2, 0),
  pathAreas: Int16Array.of(-1, 1, 1, -1, 1, 300),
  clientAreas: Int16Array.of(0, 0, 5, 0, 0, 0),
  serverAreas: Int16Array.of(0, 100, 0, 0, 0, 0),
  coordinates: [[0, 0, 25, 0, 25, 0, 25, 50], []],
};

describe('MapConfigFile', () => {
  it('reads back what it wrote', () => {
    expect(readMapConfig(writeMapConfig(small))).toEqual(small);
  });

  it('lays the cells out as eight little-endian bytes each, row by row', () => {
    const bytes = unzlibSync(writeMapConfig({ ...small, coordinates: [] }));
    // Five 32-bit numbers of header, then 6 cells of 8 bytes; without outlines no section follows.
    expect(bytes.length).toBe(20 + 48);
    expect([...bytes.subarray(12, 16)]).toEqual([3, 0, 0, 0]);
    // The third tile of the first row, then the last tile of the second.
    expect([...bytes.subarray(36, 44)]).toEqual([1, 1, 1, 0, 5, 0, 0, 0]);
    expect([...bytes.subarray(60, 68)]).toEqual([1, 0, 0x2c, 1, 0, 0, 0, 0]);
  });

  it('reads hand-written bytes', () => {
    const bytes = hex`
      03000000 4b000000 32000000 03000000 02000000    # version, width, height, columns, rows
      00 00 ffff 0000 0000  01 00 0100 0000 6400  01 01 0100 0500 0000    # walk type, transparent, three areas
      ff 00 ffff 0000 0000  05 02 0100 0000 0000  01 00 2c01 0000 0000
      0100 0200  0800 0000 0000 1900 0000 1900 0000 1900 3200  0000       # two outlines
    `;
    expect(readMapConfig(zlibSync(bytes))).toEqual(small);
  });

  it('skips unknown sections and keeps the last outlines', () => {
    const plain = new ByteStream();
    plain.writeBytes(unzlibSync(writeMapConfig({ ...small, coordinates: [[1, 2, 3, 4]] })));
    // Tag 2 is skipped alone; tag 1 then brings one outline of four numbers, which replaces the
    // earlier one.
    for (const value of [2, 1, 1, 4, 5, 6, 7, 8]) plain.writeI16(value);
    expect(readMapConfig(zlibSync(plain.toBytes())).coordinates).toEqual([[5, 6, 7, 8]]);
  });

  it('takes no flipped bit for another map', () => {
    const file = writeMapConfig(small);
    for (let bit = 0; bit < file.length * 8; bit++) {
      const damaged = file.slice();
      damaged[bit >> 3] ^= 1 << (bit & 7);
      // Keeps this value when reading throws, so a refusal passes and a different map fails.
      let read = small;
      try {
        read = readMapConfig(damaged);
      } catch {
        // Refused, as it should be; only bits that mean nothing get through.
      }
      expect(read).toEqual(small);
    }
  });

  it('refuses a grid longer than its file and outlines beyond 16 bits', () => {
    const bytes = unzlibSync(writeMapConfig(small));
    // The row count lies at byte 16, behind four 32-bit numbers; 3 × 2,000,000,000 cells are
    // refused before any array is made for them.
    new DataView(bytes.buffer, bytes.byteOffset).setInt32(16, 2_000_000_000, true);
    expect(() => readMapConfig(zlibSync(bytes))).toThrow(RangeError);
    expect(() => writeMapConfig({ ...small, coordinates: [[0, 0, 40_000, 0]] })).toThrow(RangeError);
  });
});
