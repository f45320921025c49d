import { counted, itemCommon, type ItemCommon } from './effectCommon';
import { ballHead, boneHead, facetHead, followLocusHead } from './effectKinds';
import { locusBallHead, locusHead, modelHead } from './effectKinds';
import { at, readVersion, type Field, type ValueOf } from './fields';
import { FileFormatError } from './FileFormatError';
import { Velk3dByteArray } from './Velk3dByteArray';

/** The kinds of items. */
export const ParticleType = {
  /** A card. */
  FACET: 1,
  /** A ribbon along a fixed path. */
  LOCUS: 3,
  MODEL: 4,
  /** A model whose sprite sheet stops. */
  MODEL_ANIM: 7,
  /** A cloud whose particles stay where they were born. */
  FOLLOW: 8,
  MODEL_OBJ: 9,
  /** A ribbon behind a moving effect. */
  FOLLOW_LOCUS: 12,
  /** A small skinned mesh. */
  BONE: 13,
  /** A cloud that is born along a path. */
  LOCUS_BALL: 14,
  /** A cloud. */
  BALL: 18,
} as const;

/** Lengths in an effect file are tenths of the world's. */
export const ITEM_UNIT = 0.1;

/** What a kind can hold: 16-bit indices address no more balls, and the programs have room for no more places. */
export const MAX_BALLS = 16384;
export const MAX_FOLLOWERS = 30;
export const MAX_SEGMENTS = 14;

const headFields = {
  [ParticleType.FACET]: facetHead,
  [ParticleType.LOCUS]: locusHead,
  [ParticleType.MODEL]: modelHead,
  [ParticleType.MODEL_ANIM]: modelHead,
  [ParticleType.FOLLOW]: ballHead,
  [ParticleType.MODEL_OBJ]: modelHead,
  [ParticleType.FOLLOW_LOCUS]: followLocusHead,
  [ParticleType.BONE]: boneHead,
  [ParticleType.LOCUS_BALL]: locusBallHead,
  [ParticleType.BALL]: ballHead,
};

type Kind = keyof typeof headFields;
type Heads = { [K in Kind]: ValueOf<(typeof headFields)[K]> };
const heads: { [K in Kind]: Field<Heads[K]> } = headFields;

export type EffectItem<K extends Kind = Kind> = {
  [T in K]: { type: T; head: Heads[T]; common: ItemCommon };
}[K];

export interface EffectFile {
  version: number;
  items: EffectItem[];
}

const isKind = (type: number): type is Kind => type in heads;

function readItem<K extends Kind>(type: K, bytes: Velk3dByteArray, version: number): EffectItem<K> {
  return { type, head: heads[type].read(bytes, version), common: itemCommon.read(bytes, version) };
}

function writeItem<K extends Kind>(bytes: Velk3dByteArray, item: EffectItem<K>, version: number) {
  bytes.writeInt(item.type);
  heads[item.type].write(bytes, item.head, version);
  itemCommon.write(bytes, item.common, version);
}

const items = counted<EffectItem>({
  size: 4 + itemCommon.size,
  read(bytes, version) {
    const type = bytes.readInt();
    // Items don't tell their length, so nothing behind this one can be read.
    if (!isKind(type)) throw new FileFormatError(`an item of the unknown type ${type}`);
    return readItem(type, bytes, version);
  },
  write: writeItem,
});

export function decodeEffect(data: ArrayBuffer | Uint8Array<ArrayBuffer>): EffectFile {
  return at('effect', () => {
    const bytes = new Velk3dByteArray(data);
    const version = readVersion(bytes);
    return { version, items: items.read(bytes, version) };
  });
}

export function encodeEffect(file: EffectFile) {
  const bytes = new Velk3dByteArray();
  bytes.writeInt(file.version);
  items.write(bytes, file.items, file.version);
  return bytes.toBytes();
}
