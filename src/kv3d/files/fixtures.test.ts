// One list of fields makes the reader and the writer of a file, so the two agree even when it is wrong. These bytes
// are written by hand, with a value of its own in each field.
import { zlibSync } from 'fflate';
import { expect, test } from 'vitest';
import { hex } from '../../kit/testing/hex';
import { decodeClip } from '../spare/files/ClipFile';
import { decodeModel } from '../spare/files/ModelFile';
import { decodeGroup } from './GroupFile';
import { decodeMaterial } from './MaterialFile';
import { decodeObj } from './ObjFile';
import { decodeRole } from './RoleFile';

// The reals from 1 to 12.
const [F1, F2, F3, F4, F5, F6] = ['0000803f', '00000040', '00004040', '00008040', '0000a040', '0000c040'];
/**
 * Reals are 32-bit floats with the lowest byte first: 0000e040 is 0x40e00000, which is 7. Small
 * whole numbers are exact in a float, so the tests can compare with toEqual.
 */
const [F7, F8, F9, F10, F11, F12] = ['0000e040', '00000041', '00001041', '00002041', '00003041', '00004041'];
/** The count of an empty list. */
const NONE = '00000000';

const xyz = (x: number, y: number, z: number) => ({ x, y, z });

/**
 * A name must be a key of the decoded material or its texture, and also stand in one of the
 * on(...) calls below; otherwise nothing comes out true and its round fails.
 */
const flags = `hasTime backCull hasVertexColor usePbr useNormal writeZbuffer hasFresnel useDynamicIBL
  lightProbe useKill directLight noLight scaleLightMap isDynamic isMain isParticleColor`.split(/\s+/);

test('a material, with each of its flags set in turn', () => {
  // If two neighbouring flags were swapped in the layout, the true value would come out under the
  // other's name. With all of them set at once that would go unnoticed.
  for (const set of flags) {
    // Writes one byte for each name: when usePbr is set, on('hasVertexColor', 'usePbr',
    // 'useNormal') gives 000100.
    const on = (...names: string[]) => names.map((name) => (name === set ? '01' : '00')).join('');
    const { texList, constList, ...material } = decodeMaterial(hex`
      25000000 0200 'fs'                                # version, shader
      ${on('hasTime')} ${F1} ${F2}                      # time speed, blend mode
      ${on('backCull')} ${F3}                           # kill number
      ${on('hasVertexColor', 'usePbr', 'useNormal')} ${F4}          # roughness
      ${on('writeZbuffer', 'hasFresnel', 'useDynamicIBL')} ${F5}    # normal scale
      ${on('lightProbe', 'useKill', 'directLight', 'noLight', 'scaleLightMap')}
      06000000 07 02 08 09                              # fog mode, number of constants, two slots
      01000000 ${F1} 0100 'u' ${on('isDynamic')} 0100 'p' ${on('isMain', 'isParticleColor')} ${F2} ${F3} ${F4} ${F5}
      01000000 ${F12} ${F1} ${F2} ${F3} ${F4}           # a constant: id, value, and four parameters
      0100 'a' ${F4} ${F5}  0100 'b' ${F6} ${F7}  0100 'c' ${F8} ${F9}  0100 'd' ${F10} ${F11}
    `);
    // The texture's three flags are merged in, so the search covers both objects. A second flag
    // that came out true would fail the test too.
    const isSet = Object.entries({ ...material, ...texList[0] }).filter(([, value]) => value === true);
    expect(isSet).toEqual([[set, true]]);
    // toMatchObject passes over the flags, which change from round to round. The version 25000000
    // is 0x25, or 37.
    expect(material).toMatchObject({ version: 37, shaderStr: 'fs', timeSpeed: 1, blendMode: 2, killNum: 3 });
    expect(material).toMatchObject({ roughness: 4, normalScale: 5, fogMode: 6, fcNum: 7, fcIDAry: [8, 9] });
    expect(texList).toMatchObject([
      { id: 1, url: 'u', paramName: 'p', type: 2, wrap: 3, filter: 4, mipmap: 5 },
    ]);
    expect(constList).toEqual([
      {
        id: 12,
        value: { x: 1, y: 2, z: 3, w: 4 },
        paramName0: 'a',
        param0Type: 4,
        param0Index: 5,
        paramName1: 'b',
        param1Type: 6,
        param1Index: 7,
        paramName2: 'c',
        param2Type: 8,
        param2Index: 9,
        paramName3: 'd',
        param3Type: 10,
        param3Index: 11,
      },
    ]);
  }
});

test('a static mesh', () => {
  // The 16-bit values are signed and scaled: ff7f is 32767 and becomes 1, 0180 is -32767 and
  // becomes -1. With the scale 2 the position is 2, 0, -2; with 3 the texture coordinates are -3,
  // 3.
  const mesh = decodeObj(hex`
    25000000 0300 'box'  01 01 01 00 00 00  ${F1}       # version, name, which streams there are, vertices
    03000000 ${F2} ff7f 0000 0180                       # positions, behind their scale
    02000000 ${F3} 0180 ff7f                            # texture coordinates
    02000000 10 20  ${NONE} ${NONE} ${NONE}             # light map; normals, tangents, bitangents
    03000000 0000 0100 0201                             # indices
    01000000 0200 '{}'                                  # collisions
  `);
  // The light map's bytes 10 and 20 are not among the vertex's five floats, though hasLightUv is
  // true. The index 0201 is 258, and would be 513 with its bytes the other way round.
  expect(mesh).toEqual({
    version: 37,
    name: 'box',
    hasLightUv: true,
    vertices: Float32Array.of(2, 0, -2, -3, 3),
    indices: Uint16Array.of(0, 1, 258),
    collisions: ['{}'],
  });
});

/**
 * The frame's two values show what the translation flags do: ff7f is a translation and is
 * multiplied by the scale 10, giving 10, while 0180 is none and stays -1. In the bone, changtype
 * comes before startIndex.
 */
const clipBytes = hex`
  02000000  01000000 03000000  01000000 ${F1} ${F2} ${F3}  04000000     # loop, inter, bounds, height of the name
  01000000 ffffffff 09000000 05000000 ${F4} ${F5} ${F6} ${F7} ${F8} ${F9}   # a bone
  02000000 01 00  00 ${F10}                             # which values are translations, fine, their scale
  01000000 02000000 ff7f 0180                           # a frame
  01000000 ${F10} ${F11} ${F12}                         # places
`;
const clip = {
  inLoop: 2,
  inter: [3],
  bounds: [xyz(1, 2, 3)],
  nameHeight: 4,
  bones: [{ father: -1, changtype: 9, startIndex: 5, x: 4, y: 5, z: 6, qx: 7, qy: 8, qz: 9 }],
  translations: [true, false],
  fine: false,
  frames: [Float32Array.of(10, -1)],
  posAry: [xyz(10, 11, 12)],
};

test('a clip', () => {
  expect(decodeClip(clipBytes)).toEqual(clip);
});

/**
 * The 9 at the end is the length of a picture that doesn't follow, so the next section must begin
 * right after these four bytes.
 */
const imageBytes = hex`01000000 01000000 0500 'a.png' 09000000`;
/**
 * The content aa is no mesh and needn't be: a section hands over the bytes of its entries
 * undecoded.
 */
const meshBytes = hex`02000000 01000000 0100 'o' 01000000 aa`;
const materialBytes = hex`03000000 01000000 0100 'm' 02000000 bbcc`;
const effectBytes = hex`04000000 01000000 0100 'e' 01000000 dd`;
const images = { tag: 1, images: [{ name: 'a.png' }], entries: [] };
const meshes = { tag: 2, images: [], entries: [{ name: 'o', bytes: hex`aa` }] };
const materials = { tag: 3, images: [], entries: [{ name: 'm', bytes: hex`bbcc` }] };
const particles = { tag: 4, images: [], entries: [{ name: 'e', bytes: hex`dd` }] };

test('a role', () => {
  const actions = zlibSync(hex`01000000 0300 'run' ${clipBytes}`);
  // The length before the packed actions is a 32-bit number with one byte filled in, so the block
  // must stay below 256 bytes; it has 120 before packing.
  const role = decodeRole(hex`
    25000000 0100 'r'
    ${F1} ${F2} ${F3} ${F4}  ${F5} ${F6} ${F7} ${F8}  ${F9} ${F10} ${F11}   # ambient light, sun, its direction
    ${F2} ${F3} ${F4} ${F5}                             # scale, height of the title, hit box
    01000000                                            # a mesh:
    01000000 ${F1} ${F2} ${F3} ${F4} ${F5} ${F6}        # bind pose
    01000000 01 01 00 00 00                             # vertices, which streams there are
    03000000 ${F2} ff7f 0000 0180  02000000 ${F3} 0180 ff7f  ${NONE} ${NONE} ${NONE}
    04000000 04 05 06 07  04000000 7f 80 80 80          # bone slots, weights
    01000000 0800  01000000 0900                        # indices, bone map
    0100 'm'  01000000 0100 'k' 02 ${F6} ${F7}          # material, and a parameter of two reals
    01000000 0100 'e' 0100 's'                          # an effect at a socket
    01000000 0100 's' 0100 'b' 07000000 ${F1} ${F2} ${F3} ${F4} ${F5} ${F6}     # a socket
    ${Uint8Array.of(actions.length, 0, 0, 0)} ${actions}
    ${imageBytes} ${materialBytes} ${effectBytes}
  `);
  // The vertex has 13 floats: position, texture coordinates, four bone slots and four weights. Of
  // the weights, 7f comes out as 1 and 80 as 0.
  const mesh = {
    bindPosAry: Float32Array.of(1, 2, 3, 4, 5, 6),
    geometry: {
      vertices: Float32Array.of(2, 0, -2, -3, 3, 4, 5, 6, 7, 1, 0, 0, 0),
      indices: Uint16Array.of(8),
      boneNewIDAry: Uint16Array.of(9),
    },
    materialUrl: 'm',
    materialParamData: [{ name: 'k', type: 2, x: 6, y: 7 }],
    particleAry: [{ url: 'e', socketName: 's' }],
  };
  const socket = {
    name: 's',
    boneName: 'b',
    index: 7,
    ...xyz(1, 2, 3),
    rotationX: 4,
    rotationY: 5,
    rotationZ: 6,
  };
  expect(role).toEqual({
    version: 37,
    roleUrl: 'r',
    light: {
      ambientLightColor: xyz(1, 2, 3),
      ambientLightIntensity: 4,
      sunLigthColor: xyz(5, 6, 7),
      sunLigthIntensity: 8,
      nrmDircet: xyz(9, 10, 11),
    },
    skin: {
      fileScale: 2,
      tittleHeight: 3,
      hitBox: { x: 4, y: 5 },
      meshes: [mesh],
      sharedBindPoses: null,
      sockets: [socket],
    },
    actions: [{ name: 'run', clip }],
    images,
    materials,
    particles,
  });
});

/**
 * A group's item takes these as position, scale and rotation, in that order; a model takes them as
 * the two colours and the direction of its light.
 */
const nine = [F1, F2, F3, F4, F5, F6, F7, F8, F9].join(' ');

test('a group', () => {
  // The number in front of an item decides what follows its transform: 1 has two addresses and a
  // list of material parameters, 2 a single address. A parameter here has a four-byte type before
  // its name; in a role the name comes first and the type is one byte.
  const { items, ...group } = decodeGroup(hex`
    25000000 ${imageBytes} ${meshBytes} ${materialBytes} ${effectBytes}
    01 02000000                                         # two placed items:
    01000000 ${nine} 0100 'o' 0100 'm'  01000000 00000000 0100 'k' 0100 'u'    # a mesh, with a texture of its own
    02000000 ${nine} 0100 'e'                           # an effect
  `);
  const transform = { position: xyz(1, 2, 3), scale: xyz(4, 5, 6), rotation: xyz(7, 8, 9) };
  expect(group).toEqual({ version: 37, images, meshes, materials, particles, isGroup: true });
  expect(items).toEqual([
    {
      types: 1,
      transform,
      objUrl: 'o',
      materialUrl: 'm',
      materialInfoArr: [{ name: 'k', type: 0, url: 'u' }],
    },
    { types: 2, transform, particleUrl: 'e' },
  ]);
});

test('a model', () => {
  // A model begins with its sections, without a version. The byte 01 before the light has no field
  // of its own in the result.
  const model = decodeModel(hex`${imageBytes} ${meshBytes} ${materialBytes} 0100 'o' 0100 'm' 01 ${nine}`);
  const light = { ambientColor: xyz(1, 2, 3), sunColor: xyz(4, 5, 6), sunDirect: xyz(7, 8, 9) };
  expect(model).toEqual({ images, meshes, materials, objUrl: 'o', materialUrl: 'm', light });
});
