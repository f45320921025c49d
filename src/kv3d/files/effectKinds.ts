import { readFloatTwoByte, writeFloatTwoByte } from './arrays';
import { counted } from './effectCommon';
import { bool, byte, float, int, record, since, utf, vector4, type Field, type ValueOf } from './fields';
import { FileFormatError } from './FileFormatError';

// The fields that each kind of effect item has before the common ones. Times are in frames.

const reals = counted(float);
const indices = counted(int);

export const facetHead = record({
  /** The frame at which the sprite sheet stops. */
  maxAnimTime: float,
  /** Without it the card goes two frames before the end of its life. */
  isCycle: bool,
  /** A card that faces the viewer doesn't follow the camera's tilt, or its turn. */
  lockx: bool,
  locky: bool,
});

export const modelHead = record({
  /** The frame at which the sprite sheet of an animated model stops. */
  maxAnimTime: float,
  vertices: reals,
  uvs: reals,
  indices,
  /** 1 writes depth. */
  depthMode: since(36, int, 0),
});

const flow = record({ isLoop: bool, speed: float, density: float, isEnd: bool });
const strip = record({ hasSides: bool, vertices: reals, uvs: reals });

export interface LocusHead extends ValueOf<typeof flow> {
  vertices: number[];
  /** u runs along the ribbon. */
  uvs: number[];
  /** For a ribbon that faces the viewer: at each vertex the path's direction and the signed half width. */
  sides: number[] | null;
  indices: number[];
}

export const locusHead: Field<LocusHead> = {
  size: flow.size + strip.size + indices.size,
  read(bytes, version) {
    const { hasSides, ...head } = { ...flow.read(bytes, version), ...strip.read(bytes, version) };
    const sides = hasSides ? reals.read(bytes, version) : null;
    return { ...head, sides, indices: indices.read(bytes, version) };
  },
  write(bytes, head, version) {
    flow.write(bytes, head, version);
    strip.write(bytes, { ...head, hasSides: head.sides !== null }, version);
    if (head.sides) reals.write(bytes, head.sides, version);
    indices.write(bytes, head.indices, version);
  },
};

export const ballHead = record({
  totalNum: float,
  /** Along each particle's first direction; it travels this times the square of its age. */
  acceleration: float,
  /** Growth of the size a frame. */
  toscale: float,
  /** Frames between two births. */
  shootSpeed: float,
  /** Born anywhere in the emission shape. */
  isRandom: bool,
  /** Each has a random share of the speed. */
  isSendRandom: bool,
  /** Radii of the emission shape, times w. */
  round: vector4,
  /** Stretched along its flight. */
  is3Dlizi: bool,
  halfCircle: bool,
  /** Direction of the cone, and in w half its angle in degrees. */
  shootAngly: vector4,
  speed: float,
  isLoop: bool,
  isSendAngleRandom: bool,
  /** A wave in the size: radians a frame, and amplitude. */
  waveform: vector4,
  /** Born on the shape's surface. */
  closeSurface: bool,
  /** The shape is a cylinder; otherwise a sphere (surface) or a box (inside). */
  isEven: bool,
  paticleMaxScale: float,
  paticleMinScale: float,
  basePositon: vector4,
  baseRandomAngle: float,
  shapeType: float,
  lockX: bool,
  lockY: bool,
  /** A constant acceleration, times w. */
  addforce: vector4,
  /** A direction that is added with random signs. */
  lixinForce: vector4,
  /** Flies away from the origin. */
  islixinAngly: bool,
  /** Each has a size between y and x. */
  particleRandomScale: vector4,
  playSpeed: float,
  /** Lies flat. */
  facez: bool,
  /** The age from which the size changes. */
  beginScale: float,
  /** The size leaves a particle's width, or its height, alone. */
  widthFixed: bool,
  heightFixed: bool,
  /** The gradient out of which each draws its colour: alpha to 1, 0xRRGGBB, place to 255. */
  randomColors: counted(record({ alpha: float, color: float, pos: float })),
});

const jsonNumbers: Field<number[]> = {
  size: utf.size,
  read(bytes) {
    const values = parse(bytes.readUTF());
    if (Array.isArray(values) && values.every((value) => typeof value === 'number')) return values;
    throw new FileFormatError(`no list of numbers before byte ${bytes.position}`);
  },
  write: (bytes, values) => bytes.writeUTF(JSON.stringify(values)),
};

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

/** The two values of `tangentSpeed` that don't send the particles along the path. */
export const PathDirection = { AUTHORED: 0, RANDOM: 2 } as const;

/** The lists have three numbers a particle. */
export const locusBallHead = record({
  tangentSpeed: float,
  posAry: jsonNumbers,
  angleAry: jsonNumbers,
  tangentAry: jsonNumbers,
  ball: ballHead,
});

export const followLocusHead = record({
  /** Segments of the trail. */
  fenduanshu: float,
});

const scaledReals: Field<number[]> = {
  size: 4,
  read(bytes) {
    const values: number[] = [];
    readFloatTwoByte(bytes, values);
    return values;
  },
  write: writeFloatTwoByte,
};

const shortIndex: Field<number> = {
  size: 2,
  read: (bytes) => bytes.readShort() & 0xffff,
  write: (bytes, value) => bytes.writeShort(value),
};

/** From 0 to 1. */
const weight: Field<number> = {
  size: 1,
  read: (bytes) => bytes.readFloatOneByte(),
  write: (bytes, value) => bytes.writeFloatOneByte(value),
};

/** From -1 to 1. */
const unit: Field<number> = {
  size: 2,
  read: (bytes) => bytes.readFloatTwoByte(1),
  write: (bytes, value) => bytes.writeFloatTwoByte(value, 1),
};

export const boneHead = record({
  objScale: float,
  vertices: scaledReals,
  uvs: scaledReals,
  indices: counted(shortIndex),
  /** Four a vertex. */
  boneIds: counted(byte),
  boneWeights: counted(weight),
  /** What the bones' x, y and z are multiplied by. */
  posScale: float,
  /** The turn and the shift of each bone in each frame. */
  frames: counted(counted(record({ qx: unit, qy: unit, qz: unit, qw: unit, x: unit, y: unit, z: unit }))),
});

export type FacetHead = ValueOf<typeof facetHead>;
export type ModelHead = ValueOf<typeof modelHead>;
export type BallHead = ValueOf<typeof ballHead>;
export type LocusBallHead = ValueOf<typeof locusBallHead>;
export type FollowLocusHead = ValueOf<typeof followLocusHead>;
export type BoneHead = ValueOf<typeof boneHead>;
