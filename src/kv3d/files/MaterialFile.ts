/*
 * Describes the layout of a material once, as records of fields, and takes both the TypeScript
 * types and the reading and writing from that description. A file is a version int followed by one
 * material record, whose later fields depend on the version. Decoding a whole file goes through
 * the same reader that picks a material out of a larger array. A ready-made material for a single
 * picture can also be built in memory.
 */
import { at, bool, byte, float, int, list, readVersion, record, since, utf, vector4 } from './fields';
import type { ValueOf } from './fields';
import { Velk3dByteArray } from './Velk3dByteArray';

/** What a texture slot takes. Only ordinary ones load with the material; the display supplies the others. */
export const TexType = {
  ORDINARY: 0,
  LIGHTMAP: 1,
  LTUMAP: 2,
  CUBEMAP: 3,
  HEIGHTMAP: 4,
  REFRACTIONMAP: 5,
} as const;

const texture = record({
  id: float,
  url: utf,
  isDynamic: bool,
  paramName: utf,
  isMain: bool,
  isParticleColor: bool,
  type: float,
  wrap: float,
  filter: float,
  mipmap: float,
});

/**
 * One vector and four sets of name, type and index. Nothing here depends on the version, so a
 * constant carries all four sets even when fewer are in use.
 */
const constant = record({
  id: float,
  value: vector4,
  paramName0: utf,
  param0Type: float,
  param0Index: float,
  paramName1: utf,
  param1Type: float,
  param1Index: float,
  paramName2: utf,
  param2Type: float,
  param2Index: float,
  paramName3: utf,
  param3Type: float,
  param3Index: float,
});

/**
 * The order of the fields is their order in the file, so moving one breaks existing files. A
 * version 10 file holds fogMode but neither fcNum nor fcIDAry, which then read as 0 and an empty
 * list.
 */
const material = record({
  /** GLSL ES 1.00. */
  shaderStr: utf,
  hasTime: bool,
  timeSpeed: float,
  blendMode: float,
  backCull: bool,
  killNum: float,
  hasVertexColor: bool,
  usePbr: bool,
  useNormal: bool,
  roughness: float,
  writeZbuffer: bool,
  hasFresnel: bool,
  useDynamicIBL: bool,
  normalScale: float,
  lightProbe: bool,
  useKill: bool,
  directLight: bool,
  noLight: bool,
  scaleLightMap: bool,
  fogMode: since(3, int, 0),
  fcNum: since(22, byte, 0),
  fcIDAry: since(22, list(byte, byte), []),
  texList: list(texture),
  constList: list(constant),
});

export type MaterialTexture = ValueOf<typeof texture>;
export type MaterialConstant = ValueOf<typeof constant>;
export type MaterialFile = { version: number } & ValueOf<typeof material>;

/** Reads a material from the array's position on. */
export function readMaterial(bytes: Velk3dByteArray): MaterialFile {
  return at('material', () => {
    const version = readVersion(bytes);
    return { version, ...material.read(bytes, version) };
  });
}

export function decodeMaterial(bytes: ArrayBuffer | Uint8Array<ArrayBuffer>) {
  return readMaterial(new Velk3dByteArray(bytes));
}

export function encodeMaterial(file: MaterialFile) {
  const bytes = new Velk3dByteArray();
  bytes.writeInt(file.version);
  // Must get the version written just above, because a reader decides by that int which fields to
  // expect.
  material.write(bytes, file, file.version);
  return bytes.toBytes();
}

/** A material that shows one picture without any light; without an address each display supplies its own as "main". */
export function pictureMaterial(shaderStr: string, { url = '', wrap = 0 } = {}): MaterialFile {
  // Version 37 is past both limits in the record, 3 and 22, so encoding this keeps every field.
  return {
    version: 37,
    shaderStr,
    hasTime: false,
    timeSpeed: 1,
    blendMode: 0,
    backCull: false,
    killNum: 0,
    hasVertexColor: false,
    usePbr: false,
    useNormal: false,
    roughness: 0,
    writeZbuffer: true,
    hasFresnel: false,
    useDynamicIBL: false,
    normalScale: 1,
    lightProbe: false,
    useKill: false,
    directLight: false,
    noLight: true,
    scaleLightMap: false,
    fogMode: 0,
    fcNum: 0,
    fcIDAry: [],
    texList: [
      {
        id: 0,
        url,
        isDynamic: !url,
        paramName: 'main',
        isMain: true,
        isParticleColor: false,
        type: 0,
        wrap,
        filter: 0,
        mipmap: 1,
      },
    ],
    constList: [],
  };
}
