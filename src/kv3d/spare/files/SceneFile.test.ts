/*
 * Sends scenes through `encodeScene` and `decodeScene` to check what each version keeps, and feeds
 * hand-made bytes to the bit list and terrain readers. Damaged input must throw instead of giving
 * a partial result.
 */
import { expect, test } from 'vitest';
import { Velk3dByteArray } from '../../files/Velk3dByteArray';
import { makeScene } from '../../testing/makeScene';
import {
  bitList,
  decodeScene,
  encodeScene,
  encodeTerrain,
  terrainBlock,
  type AstarDataMesh,
} from '../files/SceneFile';

/**
 * Jump cells are set only where the cell is walkable, since the packed grid stores no jump bit for
 * blocked cells and reads them back as 0.
 */
const astar: AstarDataMesh = {
  midu: 10,
  aPos: { x: -5, y: 0, z: 5 },
  width: 3,
  height: 2,
  astarItem: [
    [1, 0, 1],
    [1, 1, 0],
  ],
  jumpItem: [
    [1, 0, 0],
    [0, 1, 0],
  ],
  heightItem: [
    [25, -3, 0],
    [1, 2, 3],
  ],
};
const terrain = Uint8Array.of(1, 2, 3);

// Version 24 is older than the packed grid and loses its jump rows; 27 has them but no terrain,
// which begins at 28.
test.each([
  { version: 24, given: { astar, terrain }, read: { astar: { ...astar, jumpItem: [] }, terrain: undefined } },
  { version: 27, given: { astar, terrain }, read: { astar, terrain: undefined } },
  { version: 28, given: { astar, terrain }, read: { astar, terrain } },
  { version: 28, given: {}, read: { astar: undefined, terrain: undefined } },
])('a file of version $version keeps what that version has', ({ version, given, read }) => {
  const file = makeScene({ version, ...given });
  expect(decodeScene(encodeScene(file))).toEqual({ ...file, ...read });
});

test('bits begin at the low end of a word, and what is left of the last word is ignored', () => {
  const words = (...values: number[]) => new Velk3dByteArray(Int32Array.from(values).buffer);
  // The count is 3 and the word 5, binary 101.
  expect(bitList.read(words(3, 5), 0)).toEqual([1, 0, 1]);
  // 33 bits need two words: the first has only bit 31 set, and of the second only the lowest bit
  // counts.
  expect(bitList.read(words(33, 1 << 31, -1), 0)).toEqual([...Array<number>(31).fill(0), 1, 1]);
});

test('a file that is cut off anywhere is refused', () => {
  const bytes = encodeScene(makeScene({ astar, terrain }));
  for (let length = 0; length < bytes.length; length++)
    expect(() => decodeScene(bytes.slice(0, length))).toThrow();
});

test('a texel that names no three pictures is refused', () => {
  // Keys run from 0 to 3, so 4 has no entry in `layerKeys`.
  const tile = { x: 0, y: 0, width: 1, height: 1, texels: Int8Array.of(4, 0, 0) };
  // Encoding doesn't check the key, so the error comes from reading.
  const bytes = encodeTerrain({ cellNumX: 1, cellNumZ: 1, tiles: [tile], atlas: '' });
  expect(() => terrainBlock.read(new Velk3dByteArray(bytes), 0)).toThrow('信息索引没有编入');
});
