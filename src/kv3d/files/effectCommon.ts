import { bool, byte, float, int, list, record, since, utf, vector3, vector4 } from './fields';
import type { Field, ValueOf } from './fields';
import { FileFormatError } from './FileFormatError';

// What every item of an effect file has, whatever its kind. Times are in frames unless they say otherwise.

/** A list whose count must be a whole number that the rest of the file can hold. */
export function counted<T>(item: Field<T>, count: Field<number> = int) {
  return list(item, {
    ...count,
    read(bytes, version) {
      const length = count.read(bytes, version);
      if (Number.isInteger(length) && length >= 0 && length * item.size <= bytes.bytesAvailable)
        return length;
      throw new FileFormatError(`an impossible count of ${length} before byte ${bytes.position}`);
    },
  });
}

/** A fixed number of items, without a count. */
function several<T>(length: number, item: Field<T>): Field<T[]> {
  return { ...list(item, { size: 0, read: () => length, write() {} }), size: length * item.size };
}

/** The animations that a key frame can start. The number is also the index of the key's base value for it. */
export const AnimType = {
  SELF_ROTATION: 1,
  AXIS_ROTATION: 2,
  SCALE_CHANGE: 6,
  SCALE_ANIM: 7,
  SCALE_NOISE: 8,
  AXIS_MOVE: 9,
} as const;

export const BASE_VALUES = 10;

export type AnimValue = number | ValueOf<typeof vector3>;

const [NUMBER, VECTOR] = [1, 2];

/** A value of an unknown kind has nothing behind it. */
const animValue: Field<AnimValue | null> = {
  size: 4,
  read(bytes, version) {
    const kind = bytes.readInt();
    if (kind === NUMBER) return bytes.readFloat();
    return kind === VECTOR ? vector3.read(bytes, version) : null;
  },
  write(bytes, value, version) {
    bytes.writeInt(value === null ? 0 : typeof value === 'number' ? NUMBER : VECTOR);
    if (typeof value === 'number') bytes.writeFloat(value);
    else if (value) vector3.write(bytes, value, version);
  },
};

const anim = record({ type: int, dataByte: counted(animValue) });

const keyFrame = record({
  frameNum: float,
  baseValue: several(BASE_VALUES, float),
  animData: counted(anim, float),
});

const channel = counted(byte);
const channelCount = counted({ size: channel.size, read() {}, write() {} });

/** Channels of one sample a frame: signed bytes behind one scale for all. */
const samples: Field<number[][]> = {
  size: 4,
  read(bytes, version) {
    const channels = channelCount.read(bytes, version);
    const scale = channels.length ? bytes.readFloat() : 0;
    return channels.map(() => channel.read(bytes, version).map((sample) => (sample / 127) * scale));
  },
  write(bytes, channels, version) {
    bytes.writeInt(channels.length);
    if (!channels.length) return;
    const scale = channels.flat().reduce((most, sample) => Math.max(most, Math.abs(sample)), 0) || 1;
    bytes.writeFloat(scale);
    for (const values of channels) {
      const steps = values.map((sample) => Math.round((sample / scale) * 127));
      channel.write(bytes, steps, version);
    }
  },
};

const curve = record({
  /** Older files have only the control points. */
  values: since<number[][] | null>(12, samples, null),
  /** Components, 1 to 4; four are a colour. */
  type: float,
  maxFrame: float,
  sideType: bool,
  speedType: bool,
  useColorType: bool,
  /** Control points: the value of each channel, and the angles in degrees at which it leaves and arrives. */
  items: counted(record({ frame: int, vec3: vector4, rotation: vector4, rotationLeft: vector4 })),
});

export type CurveFile = ValueOf<typeof curve>;

/** What an item puts into a texture slot of its material: a picture, or with a curve a colour ramp. */
export interface TextureEntry {
  paramName: string;
  url: string;
  curve: CurveFile | null;
}

const textureHead = record({ isParticleColor: bool, paramName: utf, url: utf });

const textureEntry: Field<TextureEntry> = {
  size: textureHead.size,
  read(bytes, version) {
    const { isParticleColor, ...entry } = textureHead.read(bytes, version);
    return { ...entry, curve: isParticleColor ? curve.read(bytes, version) : null };
  },
  write(bytes, entry, version) {
    textureHead.write(bytes, { ...entry, isParticleColor: entry.curve !== null }, version);
    if (entry.curve) curve.write(bytes, entry.curve, version);
  },
};

const constantEntry = record({ type: float, indexID: float, paramName: utf, curve });

export const itemCommon = record({
  /** The item shows from its first key to its last. */
  keys: counted(keyFrame, float),
  /** Milliseconds by which the item's own clock is ahead. */
  delayedTime: since(15, float, 0),
  width: float,
  height: float,
  /** The keys' scale animations leave x and z, or y, alone. */
  widthFixed: bool,
  heightFixed: bool,
  /** How much of the width and the height lies on the negative side of the origin. */
  originWidthScale: float,
  originHeightScale: float,
  eyeDistance: float,
  /** The blend mode. */
  alphaMode: float,
  uSpeed: float,
  vSpeed: float,
  /** Columns and rows of the sprite sheet, and the frames that each cell shows. */
  animLine: float,
  animRow: float,
  animInterval: float,
  renderPriority: float,
  distortion: bool,
  /** Exchanges or turns the picture's axes; mirrors u; mirrors v. */
  isUV: bool,
  isU: bool,
  isV: bool,
  /** Of a particle, of the colour ramp, and of one round of the animated constants. Above 10000 it is endless. */
  life: float,
  watchEye: bool,
  /** Cards and models: the axis of their own turn. Balls: start angle, random start, speed, random speed. */
  ziZhuanAngly: vector4,
  rotationV3d: vector3,
  center: vector4,
  overAllScale: float,
  materialParamData: record({
    /** Not the one that counts. */
    materialUrl: utf,
    texAry: counted(textureEntry),
    conAry: counted(constantEntry),
  }),
  materialUrl: utf,
});

export type AnimFile = ValueOf<typeof anim>;
export type KeyFrameFile = ValueOf<typeof keyFrame>;
export type ItemCommon = ValueOf<typeof itemCommon>;
