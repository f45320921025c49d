/*
 * Builds effect files from raw numbers and checks what `decodeEffect` makes of them, and that
 * `encodeEffect` gives the same bytes back. Small helpers turn values into byte lists, which
 * `file` joins as version, item count, type, a head that depends on the type, and the block that
 * items share. The version passed to `file` must also go to `model`, or the head won't fit the
 * layout.
 */
import { expect, test } from 'vitest';
import { decodeEffect, encodeEffect } from './EffectFile';

// Files written out by hand, byte by byte, so that reader and writer can't agree on a mistake.

const i32 = (...values: number[]) => [...new Uint8Array(new Int32Array(values).buffer)];
const i16 = (...values: number[]) => [...new Uint8Array(new Int16Array(values).buffer)];
const f32 = (...values: number[]) => [...new Uint8Array(new Float32Array(values).buffer)];
/**
 * The length prefix counts characters, not encoded bytes, so this holds for ASCII text only.
 */
const text = (value: string) => [...i16(value.length), ...new TextEncoder().encode(value)];
const reals = (...values: number[]) => [...i32(values.length), ...f32(...values)];
const bytes = (...parts: number[][]) => new Uint8Array(parts.flat());

/**
 * Lays out the shared block as the given version has it: curve values appear from 12 on, the delay
 * from 15 on. In the curve, 2 is the scale of the signed bytes, so 127, 0, -127 are read as 2, 0,
 * -2.
 */
function common(version: number) {
  const curve = [
    version >= 12 ? [i32(1), f32(2), i32(3), [127, 0, -127]].flat() : [],
    [f32(1, 7), [1, 0, 0], i32(1, 5), f32(1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12)].flat(),
  ].flat();
  // In the key's animation, 9 is the type and 3 the count of values. Each value follows its kind:
  // 1 a number, 2 a vector, while 0 brings no bytes and is read as null.
  return [
    // One key with one animation of a number, a vector and a value of no known kind.
    [f32(1, 30, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 1), i32(9, 3, 1), f32(-1), i32(2), f32(1, 2, 3), i32(0)],
    [version >= 15 ? f32(250) : []],
    [f32(10, 20), [1, 0], f32(0.25, 0.75, 3, 4, 0.5, 1.5, 8, 2, 6, 9), [0, 1, 0, 1], f32(45), [1]],
    [f32(1, 2, 3, 4), f32(5, 6, 7), f32(8, 9, 10, 11), f32(2)],
    [text('dropped'), i32(2), [0], text('main'), text('a.png'), [1], text('ramp'), text(''), curve],
    [i32(1), f32(1, 3), text('glow'), curve, text('m.txt')],
  ].flat(2);
}

/**
 * Nearly all numbers differ, so that two swapped fields show up in `ballHead`.
 */
const ball = [
  [f32(50, 1, 2, 3), [1, 0], f32(4, 5, 6, 7), [0, 1], f32(8, 9, 10, 11, 12), [1, 0], f32(13, 14, 15, 16)],
  [[0, 1], f32(17, 18, 19, 20, 21, 22, 23, 24), [1, 0], f32(25, 26, 27, 28, 29, 30, 31, 32), [1]],
  [f32(33, 34, 35, 36, 37), [0], f32(38), [1, 0], i32(1), f32(0.5, 0xff8000, 255)],
].flat(2);

/**
 * Vectors are checked by a component or two, enough to show where they start. The colour is stored
 * as a float, which holds 0xff8000 exactly.
 */
const ballHead = {
  totalNum: 50,
  acceleration: 1,
  toscale: 2,
  shootSpeed: 3,
  isRandom: true,
  isSendRandom: false,
  round: { x: 4, w: 7 },
  is3Dlizi: false,
  halfCircle: true,
  shootAngly: { x: 8 },
  speed: 12,
  isLoop: true,
  waveform: { x: 13 },
  closeSurface: false,
  isEven: true,
  paticleMaxScale: 17,
  paticleMinScale: 18,
  basePositon: { x: 19 },
  addforce: { x: 25 },
  lixinForce: { x: 29 },
  islixinAngly: true,
  particleRandomScale: { x: 33 },
  playSpeed: 37,
  facez: false,
  beginScale: 38,
  widthFixed: true,
  randomColors: [{ alpha: 0.5, color: 0xff8000, pos: 255 }],
};

const mesh = [reals(1, 2, 3), reals(4, 5)].flat();
/**
 * One index, 0, follows the mesh; the depth mode is there only from version 36 on.
 */
const model = (version: number) => [f32(6), mesh, i32(1, 0), version >= 36 ? i32(1) : []].flat();
const facet = [f32(5), [1, 0, 1]].flat();
const file = (version: number, type: number, head: number[]) =>
  bytes(i32(version, 1, type), head, common(version));

// In type 13, shorts are fractions of 32767: with the scale 8 they give 8, 0, -8. Bone weights map
// -128 to 0 and 127 to 1. The frame's x stays -1 because `posScale` is kept beside it, not
// multiplied in.
test.each([
  [1, facet, { maxAnimTime: 5, isCycle: true, lockx: false, locky: true }],
  [3, [[1], f32(2, 3), [0, 0], mesh, i32(1, 0)].flat(), { isLoop: true, speed: 2, density: 3, sides: null }],
  [
    3,
    [[0], f32(2, 3), [1, 1], mesh, reals(6, 7, 8, 9), i32(1, 0)].flat(),
    { isEnd: true, sides: [6, 7, 8, 9] },
  ],
  [7, model(36), { maxAnimTime: 6, vertices: [1, 2, 3], uvs: [4, 5], indices: [0], depthMode: 1 }],
  [12, f32(14), { fenduanshu: 14 }],
  [18, ball, ballHead],
  [
    14,
    [f32(2), text('[1,2.5,3]'), text('[]'), text('[4]'), ball].flat(),
    { posAry: [1, 2.5, 3], tangentAry: [4], ball: ballHead },
  ],
  [
    13,
    [
      [f32(1), i32(3), f32(8), i16(32767, 0, -32767), i32(0), i32(1), i16(0)],
      [i32(2), [3, 53], i32(2), [127, -128], f32(10), i32(1, 1), i16(0, 0, 0, 32767, -32767, 0, 0)],
    ].flat(2),
    {
      vertices: [8, 0, -8],
      uvs: [],
      boneIds: [3, 53],
      boneWeights: [1, 0],
      posScale: 10,
      frames: [[{ qw: 1, x: -1 }]],
    },
  ],
])('reads and writes an item of type %i', (type, head, expected) => {
  const written = file(36, type, head);
  const effect = decodeEffect(written);
  // The material path is the last text of the file, so finding it intact shows that the head took
  // exactly its own bytes.
  expect(effect.items).toMatchObject([{ type, head: expected, common: { materialUrl: 'm.txt' } }]);
  // Heads are matched only in part above; comparing all bytes also covers the fields that no row
  // names.
  expect(encodeEffect(effect)).toEqual(written);
});

test('reads what all items have', () => {
  const curve = { values: [[2, 0, -2]], type: 1, maxFrame: 7, items: [{ frame: 5, rotationLeft: { x: 9 } }] };
  // The first texture has a 0 after its url and so no curve, while the second has a 1 and an empty
  // url before its curve.
  expect(decodeEffect(file(36, 1, facet)).items[0]!.common).toMatchObject({
    keys: [{ frameNum: 30, animData: [{ type: 9, dataByte: [-1, { x: 1, y: 2, z: 3 }, null] }] }],
    delayedTime: 250,
    width: 10,
    height: 20,
    widthFixed: true,
    originWidthScale: 0.25,
    alphaMode: 4,
    uSpeed: 0.5,
    vSpeed: 1.5,
    animLine: 8,
    animRow: 2,
    animInterval: 6,
    renderPriority: 9,
    isUV: true,
    isU: false,
    isV: true,
    life: 45,
    watchEye: true,
    overAllScale: 2,
    ziZhuanAngly: { w: 4 },
    rotationV3d: { x: 5 },
    center: { x: 8 },
    materialParamData: {
      texAry: [
        { paramName: 'main', url: 'a.png', curve: null },
        { paramName: 'ramp', curve },
      ],
      conAry: [{ paramName: 'glow', curve }],
    },
  });
});

// The versions sit on both sides of each change: 11 and 12 for curve values, 14 and 15 for the
// delay, and 35 as the last without a depth mode.
test.each([
  [11, null, 0],
  [12, [[2, 0, -2]], 0],
  [14, [[2, 0, -2]], 0],
  [15, [[2, 0, -2]], 250],
  [35, [[2, 0, -2]], 250],
])('reads version %i without the fields that came later', (version, values, delayedTime) => {
  expect(decodeEffect(file(version, 4, model(version))).items).toMatchObject([
    {
      head: { depthMode: 0 },
      common: { delayedTime, materialParamData: { conAry: [{ curve: { values } }] } },
    },
  ]);
});

// Cutting two bytes damages only the closing path, so the error must name that field. The count of
// keys is a float, which is why half a key can be written at all.
test.each([
  ['a short file', file(36, 1, facet).slice(0, -2), /materialUrl/],
  ['an unknown type', file(36, 2, facet), /unknown type 2/],
  ['too many items', bytes(i32(36, 1e9)), /impossible count/],
  ['a negative count', bytes(i32(36, -1)), /impossible count/],
  ['half a key', bytes(i32(36, 1, 1), facet, f32(0.5), common(36)), /impossible count/],
  [
    'a path that is no list',
    file(36, 14, [f32(2), text('{'), text('[]'), text('[]'), ball].flat()),
    /posAry/,
  ],
])('refuses %s', (_, damaged, message) => {
  expect(() => decodeEffect(damaged)).toThrow(message);
});
