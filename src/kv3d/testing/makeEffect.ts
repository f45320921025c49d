import { BASE_VALUES, type AnimValue, type CurveFile } from '../files/effectCommon';
import { itemCommon, type ItemCommon, type KeyFrameFile } from '../files/effectCommon';
import { encodeEffect, ParticleType, type EffectItem } from '../files/EffectFile';
import { ballHead, type BallHead, type LocusHead } from '../files/effectKinds';
import type { Field } from '../files/fields';
import { Velk3dByteArray } from '../files/Velk3dByteArray';

const VERSION = 36;

/** A record of zeros, empty lists and empty texts. */
const blank = <T>(field: Field<T>) => field.read(new Velk3dByteArray(new Uint8Array(512)), VERSION);

export const vector = (x = 0, y = 0, z = 0, w = 1) => ({ x, y, z, w });

/** Animations by their type, and base values likewise. */
export function key(
  frameNum: number,
  anims: Record<number, AnimValue[]> = {},
  base: Record<number, number> = {},
): KeyFrameFile {
  return {
    frameNum,
    baseValue: Array.from({ length: BASE_VALUES }, (_, i) => base[i] ?? 0),
    animData: Object.entries(anims).map(([type, dataByte]) => ({ type: Number(type), dataByte })),
  };
}

/** A curve that begins at a frame, with a list of samples for each channel. */
export function curve(values: number[][], first = 0): CurveFile {
  const items = [{ frame: first, vec3: vector(), rotation: vector(), rotationLeft: vector() }];
  const maxFrame = first + (values[0]?.length ?? 1) - 1;
  return {
    values,
    type: values.length,
    maxFrame,
    sideType: false,
    speedType: false,
    useColorType: false,
    items,
  };
}

/** An item of 20 by 20 pixels that shows for a minute, with the material "white.txt". */
export function common(own: Partial<ItemCommon> = {}): ItemCommon {
  return {
    ...blank(itemCommon),
    keys: [key(0), key(3600)],
    width: 200,
    height: 200,
    originWidthScale: 0.5,
    originHeightScale: 0.5,
    animLine: 1,
    animRow: 1,
    life: 60,
    watchEye: true,
    overAllScale: 1,
    materialUrl: 'white.txt',
    ...own,
  };
}

export function facet(own?: Partial<ItemCommon>): EffectItem {
  const head = { maxAnimTime: 1000, isCycle: true, lockx: false, locky: false };
  return { type: ParticleType.FACET, head, common: common(own) };
}

/** One particle that stays where it is. */
export function ball(own: Partial<BallHead> = {}): BallHead {
  return { ...blank(ballHead), totalNum: 1, playSpeed: 1, particleRandomScale: vector(1, 1), ...own };
}

/** A ribbon along the x axis, `half` wide to each side, which is revealed from its beginning. */
export function ribbon(length: number, half: number, density: number, parts = density): LocusHead {
  const along = Array.from({ length: parts + 1 }, (_, i) => i / parts);
  return {
    isLoop: false,
    isEnd: true,
    speed: 10,
    density,
    vertices: along.flatMap((u) => [u * length, 0, 0, u * length, 0, 0]),
    uvs: along.flatMap((u) => [u, 0, u, 1]),
    sides: along.flatMap(() => [1, 0, 0, half, 1, 0, 0, -half]),
    indices: along.slice(1).flatMap((_, i) => [0, 1, 2, 1, 3, 2].map((corner) => 2 * i + corner)),
  };
}

export const effectBytes = (...items: EffectItem[]) => encodeEffect({ version: VERSION, items });
