import { at, float, int, list, record, vector3, type ValueOf } from './fields';
import { FileFormatError } from './FileFormatError';
import type { Velk3dByteArray } from './Velk3dByteArray';

/** Bits of a bone's changtype: the channels with a value of their own in every frame, in this order. */
export const Channel = { X: 1, Y: 2, Z: 4, QX: 8, QY: 16, QZ: 32 } as const;

const bone = record({
  /** Index of the parent, which comes earlier in the list; -1 for a root. */
  father: int,
  changtype: int,
  /** Where the bone's animated values begin in each frame. */
  startIndex: int,
  /** What the channels hold that don't animate. */
  x: float,
  y: float,
  z: float,
  qx: float,
  qy: float,
  qz: float,
});

const bones = list(bone);
const ints = list(int);
const vectors = list(vector3);

export type ClipBone = ValueOf<typeof bone>;
type Vector = ValueOf<typeof vector3>;

/**
 * One action of a character. A rotation is the x, y and z of its quaternion; the w is never stored
 * and always taken as negative, so a quaternion with a positive w must be negated before it gets here.
 */
export interface ClipFile {
  inLoop: number;
  inter: number[];
  bounds: Vector[];
  nameHeight: number;
  bones: ClipBone[];
  /** By value index: true for a translation, false or missing for a rotation. */
  translations: boolean[];
  /** Rotations are kept as full floats; for clips that hold nearly still. */
  fine: boolean;
  /** The animated values of each frame. */
  frames: Float32Array[];
  posAry: Vector[];
}

/** Reads the clip at the array's position and nothing beyond it. */
export function readClip(byte: Velk3dByteArray): ClipFile {
  const head = {
    inLoop: byte.readInt(),
    inter: at('inter', () => ints.read(byte, 0)),
    bounds: at('bounds', () => vectors.read(byte, 0)),
    nameHeight: byte.readInt(),
    bones: at('bones', () => bones.read(byte, 0)),
  };
  const wrong = head.bones.findIndex(({ father }, i) => father < -1 || father >= i);
  if (wrong >= 0) {
    throw new FileFormatError(`bone ${wrong} hangs on bone ${head.bones[wrong]!.father}`);
  }
  const translations = Array.from({ length: byte.readCount(1) }, () => byte.readBoolean());
  const fine = byte.readBoolean();
  const scale = byte.readFloat();
  const count = byte.readCount(4);
  const frames: Float32Array[] = [];
  for (let f = 0; f < count; f++) {
    frames.push(at(`frames[${f}]`, () => readFrame(byte, translations, fine, scale)));
  }
  return { ...head, translations, fine, frames, posAry: at('posAry', () => vectors.read(byte, 0)) };
}

function readFrame(byte: Velk3dByteArray, translations: boolean[], fine: boolean, scale: number) {
  const values = new Float32Array(byte.readCount(2));
  for (let i = 0; i < values.length; i++) {
    if (translations[i]) values[i] = byte.readFloatTwoByte(scale);
    else values[i] = fine ? byte.readFloat() : byte.readFloatTwoByte(1);
  }
  return values;
}

export function writeClip(byte: Velk3dByteArray, clip: ClipFile) {
  byte.writeInt(clip.inLoop);
  ints.write(byte, clip.inter, 0);
  vectors.write(byte, clip.bounds, 0);
  byte.writeInt(clip.nameHeight);
  bones.write(byte, clip.bones, 0);
  byte.writeInt(clip.translations.length);
  for (const flag of clip.translations) byte.writeBoolean(flag);
  byte.writeBoolean(clip.fine);
  let scale = 0;
  for (const frame of clip.frames) {
    frame.forEach((value, i) => {
      if (clip.translations[i]) scale = Math.max(scale, Math.abs(value));
    });
  }
  byte.writeFloat(scale);
  byte.writeInt(clip.frames.length);
  for (const frame of clip.frames) {
    byte.writeInt(frame.length);
    frame.forEach((value, i) => {
      if (clip.translations[i]) byte.writeFloatTwoByte(value, scale);
      else if (clip.fine) byte.writeFloat(value);
      else byte.writeFloatTwoByte(value, 1);
    });
  }
  vectors.write(byte, clip.posAry, 0);
}
