/*
 * Checks the engine's file codecs by encoding hand-made values and decoding them again. The
 * fixtures build on each other: an encoded material lies inside the role and an encoded mesh
 * inside the group, so a mistake in one codec can fail several tests. The encoded files are made
 * once, while the module loads, and the round trip and the truncation test share them, so neither
 * may change them. Equal bytes can't reveal a field that both directions leave out; further tests
 * therefore compare decoded values and errors, and try the byte reader by itself.
 */
import { describe, expect, it } from 'vitest';
import { readIndexForInt, readIntForOneByte, readIntForTwoByte } from '../spare/files/arrays';
import { encodeModel } from '../spare/files/ModelFile';
import { decodeModel } from '../spare/files/ModelFile';
import { readBytes2ArrayBuffer, readFloatTwoByte, readIntForTwoByteNew } from './arrays';
import { Channel, type ClipFile } from './ClipFile';
import { decodeGroup, encodeGroup, ItemType } from './GroupFile';
import { decodeMaterial, encodeMaterial, type MaterialFile } from './MaterialFile';
import { decodeObj, encodeObj, type ObjFile } from './ObjFile';
import { decodeRole, encodeRole, SKIN_STRIDE, type RoleFile } from './RoleFile';
import { fileSection, imageSection, readSection, SectionTag, writeSection } from './sections';
import { Velk3dByteArray } from './Velk3dByteArray';

const bytesOf = (...values: number[]) => new Uint8Array(values);

/**
 * The fractions 1.5, 0.5 and 0.25 fit a 32-bit float exactly, which matters because the role test
 * compares the decoded material with this one without tolerance. The two Chinese characters make
 * the shader's length in UTF-8 bytes differ from its length in characters.
 */
const material: MaterialFile = {
  version: 22,
  shaderStr: 'void main() { gl_FragColor = vec4(1.0); } // 皮肤',
  hasTime: true,
  timeSpeed: 1.5,
  blendMode: 0,
  backCull: false,
  killNum: 0.5,
  hasVertexColor: false,
  usePbr: false,
  useNormal: false,
  roughness: 0.25,
  writeZbuffer: true,
  hasFresnel: false,
  useDynamicIBL: false,
  normalScale: 1,
  lightProbe: false,
  useKill: true,
  directLight: false,
  noLight: true,
  scaleLightMap: false,
  fogMode: 1,
  fcNum: 2,
  fcIDAry: [1, -1],
  texList: [
    {
      id: 0,
      url: 'role/a.png',
      isDynamic: false,
      paramName: 'main',
      isMain: true,
      isParticleColor: false,
      type: 0,
      wrap: 1,
      filter: 0,
      mipmap: 1,
    },
  ],
  constList: [
    {
      id: 1,
      value: { x: 1, y: 2, z: 3, w: 4 },
      paramName0: 'glow',
      param0Type: 3,
      param0Index: 1,
      paramName1: '',
      param1Type: 0,
      param1Index: 0,
      paramName2: '',
      param2Type: 0,
      param2Index: 0,
      paramName3: '',
      param3Type: 0,
      param3Index: 0,
    },
  ],
};

/**
 * The first bone changes in two channels, X and QX, so it takes places 0 and 1 of each frame and
 * the second bone starts at 2. That one has no changing channel, which is why a frame holds just
 * two numbers.
 */
const clip: ClipFile = {
  inLoop: 1,
  inter: [3],
  bounds: [{ x: -1, y: 0, z: 1 }],
  nameHeight: 90,
  bones: [
    { father: -1, changtype: Channel.X | Channel.QX, startIndex: 0, x: 0, y: 2, z: 0, qx: 0, qy: 0, qz: 0 },
    { father: 0, changtype: 0, startIndex: 2, x: 0, y: 5, z: 0, qx: 0, qy: 0.5, qz: 0 },
  ],
  translations: [true, false],
  fine: false,
  frames: [Float32Array.of(10, -1), Float32Array.of(-10, 1)],
  posAry: [],
};

/**
 * The weights start at offset 9 of a vertex and add up to 1 each time: 1 alone, then 0.2 + 0.8,
 * then 0.6 + 0.4. The role test relies on these sums.
 */
const vertices = new Float32Array(3 * SKIN_STRIDE);
vertices.set([-50, 0, 100, 0, 1, 0, 1, 0, 0, 1, 0, 0, 0]);
vertices.set([50, 0, 100, 1, 1, 1, 0, 0, 0, 0.2, 0.8, 0, 0], SKIN_STRIDE);
vertices.set([0, 0, 0, 0, 0, 0, 1, 0, 0, 0.6, 0.4, 0, 0], 2 * SKIN_STRIDE);

const bindPosAry = Float32Array.of(0, 0, 0, 0, 0, 0, 0.5, 0, 0, 0, 0, 50);

const role: RoleFile = {
  version: 37,
  roleUrl: 'role/a_base.txt',
  light: {
    ambientLightColor: { x: 1, y: 1, z: 1 },
    ambientLightIntensity: 0.5,
    sunLigthColor: { x: 1, y: 0.5, z: 0 },
    sunLigthIntensity: 1,
    nrmDircet: { x: 0, y: 1, z: 0 },
  },
  skin: {
    fileScale: 1,
    tittleHeight: 70,
    hitBox: { x: 15, y: 100 },
    meshes: [
      {
        bindPosAry,
        geometry: {
          vertices,
          indices: Uint16Array.of(0, 1, 65535),
          boneNewIDAry: Uint16Array.of(1, 0),
        },
        materialUrl: 'role/a_byte.txt',
        materialParamData: [{ name: 'main', type: 0, url: 'role/b.png' }],
        particleAry: [{ url: 'effect/fire_byte.txt', socketName: 'head' }],
      },
    ],
    sharedBindPoses: null,
    sockets: [
      {
        name: 'w_01',
        boneName: 'hand',
        index: 1,
        x: 1,
        y: 2,
        z: 3,
        rotationX: 90,
        rotationY: 0,
        rotationZ: 0,
      },
    ],
  },
  actions: [{ name: 'stand', clip }],
  images: imageSection([{ name: 'role/a.png' }]),
  materials: fileSection(SectionTag.MATERIAL_TYPE, [
    { name: 'role/a_byte.txt', bytes: encodeMaterial(material) },
  ]),
  particles: fileSection(SectionTag.PARTICLE_TYPE),
};

/**
 * Each of the three vertices has five numbers, a position and a uv, in one interleaved array.
 * Meshes below version 20 have separate lists instead, as a later test shows.
 */
const triangle: ObjFile = {
  version: 37,
  name: 'blade',
  vertices: Float32Array.of(0, 0, 0, 0, 0, 10, 0, 0, 1, 0, 0, -10, 0, 1, 1),
  indices: Uint16Array.of(0, 1, 2),
  hasLightUv: false,
  collisions: ['{"type":1}'],
};

const group = {
  version: 4,
  images: imageSection(),
  meshes: fileSection(SectionTag.ZIP_OBJS_TYPE, [{ name: 'model/a.obj', bytes: encodeObj(triangle) }]),
  materials: fileSection(SectionTag.MATERIAL_TYPE),
  particles: fileSection(SectionTag.PARTICLE_TYPE),
  isGroup: true,
  items: [
    {
      types: ItemType.PREFAB_TYPE,
      transform: {
        position: { x: 1, y: 2, z: 3 },
        scale: { x: 1, y: 1, z: 1 },
        rotation: { x: 0, y: 90, z: 0 },
      },
      objUrl: 'model/a.obj',
      materialUrl: 'model/a_byte.txt',
      materialInfoArr: [{ name: 'glow', type: 2, x: 0.5, y: 1 }],
    },
    {
      types: ItemType.SCENE_PARTICLE_TYPE,
      transform: {
        position: { x: 0, y: 0, z: 0 },
        scale: { x: 2, y: 2, z: 2 },
        rotation: { x: 0, y: 0, z: 0 },
      },
      particleUrl: 'effect/fire_byte.txt',
    },
  ],
};

const model = {
  images: imageSection(),
  meshes: fileSection(SectionTag.OBJS_TYPE),
  materials: fileSection(SectionTag.MATERIAL_TYPE),
  objUrl: 'model/a.obj',
  materialUrl: 'model/a_byte.txt',
  light: {
    ambientColor: { x: 1, y: 1, z: 1 },
    sunColor: { x: 1, y: 1, z: 0 },
    sunDirect: { x: 0, y: 1, z: 0 },
  },
};

type Bytes = Uint8Array<ArrayBuffer>;

/** Every kind of file, written once, with what reads it and writes it again. */
const files = [
  { kind: 'material', bytes: encodeMaterial(material) },
  { kind: 'material', bytes: encodeMaterial({ ...material, version: 2 }) },
  { kind: 'mesh', bytes: encodeObj(triangle) },
  { kind: 'mesh', bytes: encodeObj({ ...triangle, version: 20 }) },
  { kind: 'group', bytes: encodeGroup(group) },
  { kind: 'model', bytes: encodeModel(model) },
  { kind: 'role', bytes: encodeRole(role) },
  { kind: 'role', bytes: encodeRole({ ...role, version: 15 }) },
];
/**
 * Looked up by the `kind` of an entry in `files`, so a new kind needs a line here too; without one
 * the call in the tests fails on undefined.
 */
const copies: Record<string, (bytes: Bytes) => Bytes> = {
  material: (bytes) => encodeMaterial(decodeMaterial(bytes)),
  mesh: (bytes) => encodeObj(decodeObj(bytes)),
  group: (bytes) => encodeGroup(decodeGroup(bytes)),
  model: (bytes) => encodeModel(decodeModel(bytes)),
  role: (bytes) => encodeRole(decodeRole(bytes)),
};

describe('engine files', () => {
  it.each(files)('a $kind reads back as written', ({ kind, bytes }) => {
    // For the entries with an older version this also demands that the copy is written as that
    // version again, without the fields that the version lacks.
    expect(copies[kind]!(bytes)).toEqual(bytes);
  });

  it('a role keeps its values within what two bytes can tell', () => {
    const read = decodeRole(encodeRole(role));
    const { geometry } = read.skin.meshes[0]!;
    // Two digits allow an error below 0.005. Signed two-byte steps over a range of 100, the
    // largest coordinate here, are 100 / 32767 wide, about 0.003.
    geometry.vertices.forEach((value, i) => expect(value).toBeCloseTo(vertices[i]!, 2));
    // A weight lost here would shrink the character towards its feet.
    for (let i = 0; i < 3; i++) {
      const weights = geometry.vertices.subarray(i * SKIN_STRIDE + 9, (i + 1) * SKIN_STRIDE);
      // Much stricter than the check of the single values: two weights that are each 0.004 too
      // small would pass that one, yet their sum would miss 1 by 0.008.
      expect(weights.reduce((sum, weight) => sum + weight)).toBeCloseTo(1, 6);
    }
    // 65535 is the highest index that two bytes can hold and must come back unsigned, not as -1.
    // The spread makes a plain array, because toEqual tells a typed array from a plain one.
    expect([...geometry.indices]).toEqual([0, 1, 65535]);
    expect(read.skin.sockets).toEqual(role.skin.sockets);
    expect(read.light).toEqual(role.light);
    expect(read.actions).toEqual(role.actions);
    expect(decodeMaterial(read.materials.entries[0]!.bytes)).toEqual(material);
  });

  it('older roles get the values that stand for missing fields', () => {
    // The encoder still gets the light, the height of 70 and the hit box of 15 by 100. The
    // different values expected below thus show that version 15 doesn't carry them and that the
    // decoder supplies its own.
    const read = decodeRole(
      encodeRole({ ...role, version: 15, skin: { ...role.skin, sharedBindPoses: bindPosAry } }),
    );
    expect(read.light).toBeNull();
    expect(read.skin).toMatchObject({
      tittleHeight: 50,
      hitBox: { x: 20, y: 20 },
      sharedBindPoses: bindPosAry,
    });
    expect(read.actions[0]!.name).toBe('stand');
  });

  it('a mesh below version 20 keeps its lists, with the indices before the tangents', () => {
    // The lists are independent of each other: some are empty, and the tangents have three numbers
    // although there are three vertices. A decoder that expected another order than the encoder's
    // would take the tangents for indices.
    const lists = {
      vertices: [0, 0, 0, 1, 0, 0, 0, 1, 0],
      uvs: [0, 0, 1, 0, 0, 1],
      lightuvs: [0, 0.5, 0, 0, 0, 0],
      normals: [],
      tangents: [1, 0, 0],
      bitangents: [],
    };
    const old = { version: 19, name: '', indices: Uint16Array.of(0, 1, 2), lists, collisions: [] };
    expect(decodeObj(encodeObj(old))).toEqual(old);
  });

  it.each(files)('a $kind cut short anywhere says so', ({ kind, bytes }) => {
    const copy = copies[kind]!;
    // Steps of 7 keep the number of decodings low while the cuts still fall into many different
    // fields. Length 0 covers the empty file.
    for (let length = 0; length < bytes.length; length += 7) {
      // A mesh may end behind its indices; everything else needs its last byte.
      try {
        // `slice` copies, so the decoder gets a buffer that really ends at the cut; `subarray`
        // would leave the remaining bytes within reach through the shared buffer.
        copy(bytes.slice(0, length));
      } catch (error) {
        // Decoding may succeed, but if it fails, it must be with the codecs' own error. A plain
        // RangeError from reading past the end would fail here.
        expect(error).toMatchObject({
          name: 'FileFormatError',
          message: expect.stringMatching(/byte|vertices/),
        });
      }
    }
    expect(() => copy(bytes.slice(0, -1))).toThrow(/^(material|mesh|group|model|role)\b.*byte \d+/);
  });

  it('a foreign file is named as one', () => {
    // A decoder first reads an integer as the version and refuses anything outside 0 to 9999. The
    // page's first four characters, low byte first, give 1868833084; the PNG signature gives
    // 1196314761.
    const page = new TextEncoder().encode('<!doctype html><title>404 Not Found</title>');
    const picture = bytesOf(0x89, 0x50, 0x4e, 0x47, 13, 10, 26, 10, 0, 0, 0, 13);
    for (const decode of [decodeMaterial, decodeObj, decodeGroup, decodeRole]) {
      expect(() => decode(page)).toThrow(/not an engine file/);
      expect(() => decode(picture)).toThrow(/not an engine file/);
    }
  });

  it('a section tells the field and the byte where it went wrong', () => {
    const byte = new Velk3dByteArray();
    writeSection(byte, role.materials);
    const cut = new Velk3dByteArray(byte.toBytes().slice(0, 60));
    // The entry's name takes 2 bytes of length and 15 of text, and 8 bytes come before it, so the
    // count of the material's bytes stands at 8 + 17 = 25. The cut at 60 leaves 31 bytes behind
    // that count, fewer than the material needs.
    expect(() => readSection(cut)).toThrow(/^materials\[0\]\.bytes: a count of \d+ at byte 25/);
  });

  it('pictures inside a container come with their alpha', () => {
    const images = [
      { name: 'a.png', bytes: bytesOf(1, 2) },
      { name: 'b.jpng', bytes: bytesOf(3), alpha: bytesOf(4, 5) },
    ];
    const byte = new Velk3dByteArray();
    writeSection(byte, imageSection(images), true);
    // Writing has moved the position to the end, so it must go back before the section can be
    // read.
    byte.position = 0;
    expect(readSection(byte, true)).toEqual(imageSection(images));
    expect(byte.bytesAvailable).toBe(0);
  });
});

describe('Velk3dByteArray', () => {
  // The damaged rows fix how many replacement characters appear: a lead byte without its followers
  // gives one and keeps the next letter, while an encoded surrogate gives one for all three bytes.
  // A standard TextDecoder would give three there and would keep the zero byte that is dropped
  // here.
  it.each([
    [[0xe4, 0xb8, 0xad], '中'],
    [[0xf0, 0x9f, 0x98, 0x80], '😀'],
    [[0x41, 0x00, 0x42], 'AB'],
    [[0xe4, 0x41], '\ufffdA'],
    [[0xc0, 0x80], '\ufffd\ufffd'],
    [[0xe4, 0xb8], '\ufffd'],
    [[0xed, 0xa0, 0x80], '\ufffd'],
  ])('decodes %j as %j', (bytes, text) => {
    // The text's length in bytes stands in front as two bytes, the low one first.
    const byte = new Velk3dByteArray(bytesOf(bytes.length, 0, ...bytes));
    expect(byte.readUTF()).toBe(text);
    // Damaged text must still use up its whole length, or the next field would be read from the
    // wrong place.
    expect(byte.bytesAvailable).toBe(0);
  });

  it('copies parts of other arrays and grows as needed', () => {
    const source = new Velk3dByteArray(bytesOf(1, 2, 3, 4));
    const target = new Velk3dByteArray();
    // The offset counts from the start of the source: 1 and 2 pick the bytes 2 and 3, an offset
    // without a length takes the rest, and a negative offset adds nothing.
    target.writeBytes(source, 1, 2);
    target.writeBytes(source, 3);
    target.writeBytes(source, -1, 2);
    expect([...target.toBytes()]).toEqual([2, 3, 4]);
    source.position = 1;
    target.length = 5;
    // Reading, by contrast, starts at the source's own position, here 1, and 3 is the place in the
    // target. That fills the two places by which the target was just lengthened.
    source.readBytes(target, 3, 2);
    expect([...target.toBytes()]).toEqual([2, 3, 4, 2, 3]);
  });
});

it('reads the compact arrays', () => {
  const byte = new Velk3dByteArray();
  // One stream holds six arrays behind each other, each with its count in front, so the readers
  // below must run in exactly the order of writing.
  byte.writeInt(6);
  byte.writeFloat(2);
  for (const value of [1, 2, -2, 0, 1, 2]) byte.writeFloatTwoByte(value, 2);
  byte.writeInt(1);
  byte.writeShort(-1);
  byte.writeInt(1);
  byte.writeInt(70000);
  byte.writeInt(0);
  byte.writeInt(1);
  byte.writeShort(-2);
  byte.writeInt(2);
  for (const value of [1, -1]) byte.writeByte(value);
  byte.position = 0;
  const view = new Float32Array(8).fill(9);
  // Takes three numbers at a time and puts each group five places after the last, starting at 0.
  // Places 3 and 4 lie in the gap and keep their 9.
  readBytes2ArrayBuffer(byte, view, 3, 0, 5);
  // Rounded because 1 on a scale of 2 would be step 16383.5 of 32767, which two bytes can't hold
  // exactly.
  expect([...view].map((value) => Math.round(value * 1000) / 1000)).toEqual([1, 2, -2, 9, 9, 0, 1, 2]);
  expect([...readIntForTwoByteNew(byte)]).toEqual([65535]);
  // Indices are cut to sixteen bits: 70000 - 65536 = 4464.
  expect([...readIndexForInt(byte)]).toEqual([4464]);
  const kept = [7];
  // An empty array is its count alone, with no scale behind it. The readers that take `kept`
  // append to it, so the 7 stays in front.
  readFloatTwoByte(byte, kept);
  expect(kept).toEqual([7]);
  readIntForTwoByte(byte, kept);
  readIntForOneByte(byte, kept);
  expect(kept).toEqual([7, -2, 1, -1]);
});
