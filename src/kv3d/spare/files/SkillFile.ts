import { logProblem } from '../../base/log';
import { counted } from '../../files/effectCommon';
import { at, bool, float, int, readVersion, record, since, utf, vector3, vector4 } from '../../files/fields';
import type { Field, ValueOf } from '../../files/fields';
import { readSection, section, writeSection, type Section } from '../../files/sections';
import { Velk3dByteArray } from '../../files/Velk3dByteArray';

/** It decides what a skill's keys hold. */
export const SkillType = {
  /** Effects that fly at somebody. */
  TrajectoryDynamicTarget: 1,
  /** Effects that fly from a socket to a point. */
  TrajectoryDynamicPoint: 3,
  /** Effects that stay at a place or on a socket. */
  FixEffect: 4,
} as const;

/** Where a flight starts; with any other number at the world's origin. */
export const BeginType = { OFFSET: 0, SOCKET: 1 } as const;

/** What a file without a blood time, or with 0, stands for. */
export const DEFAULT_BLOOD_TIME = 250;

const keyStart = record({ url: utf, frame: float });

export interface TrajectoryKeyRecord extends ValueOf<typeof keyStart> {
  beginType: number;
  beginPos?: ValueOf<typeof vector3>;
  beginSocket?: string;
  /** Empty texts stand for none. */
  hitSocket?: string;
  endParticle?: string;
  /** With 1 it flies from several casters at once. */
  multype: number;
  /** Units a millisecond. */
  speed: number;
}

const flight = record({ hitSocket: utf, endParticle: utf, multype: int, speed: float });

const targetKey: Field<TrajectoryKeyRecord> = {
  size: keyStart.size + int.size + flight.size,
  read(bytes, version) {
    const start = { ...keyStart.read(bytes, version), beginType: bytes.readInt() };
    return {
      ...start,
      ...(start.beginType === BeginType.OFFSET && { beginPos: vector3.read(bytes, version) }),
      ...(start.beginType === BeginType.SOCKET && { beginSocket: bytes.readUTF() }),
      ...flight.read(bytes, version),
    };
  },
  write(bytes, key, version) {
    keyStart.write(bytes, key, version);
    bytes.writeInt(key.beginType);
    if (key.beginType === BeginType.OFFSET) vector3.write(bytes, key.beginPos!, version);
    if (key.beginType === BeginType.SOCKET) bytes.writeUTF(key.beginSocket!);
    flight.write(bytes, { hitSocket: '', endParticle: '', ...key }, version);
  },
};

const pointFields = record({
  url: utf,
  frame: float,
  beginSocket: utf,
  beginType: float,
  multype: float,
  speed: float,
});

const pointKey: Field<TrajectoryKeyRecord> = {
  ...pointFields,
  write: (bytes, key, version) => pointFields.write(bytes, { beginSocket: '', ...key }, version),
};

/** The rotation is in degrees. */
const placement = record({ pos: vector4, rotation: vector4 });
const hasSocket = since(27, bool, false);

export type FixKeyRecord = ValueOf<typeof keyStart> &
  ({ hasSocket: true; socket: string } | ({ hasSocket: false } & ValueOf<typeof placement>));

const fixKey: Field<FixKeyRecord> = {
  size: keyStart.size + utf.size,
  read(bytes, version) {
    const start = keyStart.read(bytes, version);
    return hasSocket.read(bytes, version)
      ? { ...start, hasSocket: true, socket: bytes.readUTF() }
      : { ...start, hasSocket: false, ...placement.read(bytes, version) };
  },
  write(bytes, key, version) {
    keyStart.write(bytes, key, version);
    hasSocket.write(bytes, key.hasSocket, version);
    if (key.hasSocket) bytes.writeUTF(key.socket);
    else placement.write(bytes, key, version);
  },
};

/** The name follows only a time above 0. */
const sound: Field<{ time: number; name: string } | undefined> = {
  size: int.size,
  read(bytes) {
    const time = bytes.readInt();
    return time > 0 ? { time, name: bytes.readUTF() } : undefined;
  },
  write(bytes, value) {
    bytes.writeInt(value?.time ?? 0);
    if (value && value.time > 0) bytes.writeUTF(value.name);
  },
};

const shock = record({ time: int, lasttime: int, amp: float });
export type ShockRecord = ValueOf<typeof shock>;

const head = record({
  skillname: utf,
  action: utf,
  type: float,
  blood: since(26, int, 0),
  sound: since(32, sound, undefined),
  shock: since(33, counted(shock), []),
});

type Types = typeof SkillType;

/** The times of keys, sound and shocks are frames. */
export type SkillRecord = {
  skillname: string;
  action: string;
  blood: number;
  sound?: ValueOf<typeof sound>;
  shock?: ShockRecord[];
} & (
  | { type: Types['FixEffect']; data: FixKeyRecord[] }
  | { type: Types['TrajectoryDynamicTarget' | 'TrajectoryDynamicPoint']; data: TrajectoryKeyRecord[] }
);

const fixKeys = counted(fixKey);
/** The keys of any other type have no more than their start. */
const otherKeys = counted(keyStart);
const flyingKeys = {
  [SkillType.TrajectoryDynamicTarget]: counted(targetKey),
  [SkillType.TrajectoryDynamicPoint]: counted(pointKey),
};

/** Nothing for a skill of a type that nobody here can play. */
const skill: Field<SkillRecord | null> = {
  size: head.size + int.size,
  read(bytes, version) {
    const { type, blood, shock, ...rest } = head.read(bytes, version);
    const common = { ...rest, blood: blood || DEFAULT_BLOOD_TIME, shock: shock.length ? shock : undefined };
    if (type === SkillType.FixEffect) return { ...common, type, data: fixKeys.read(bytes, version) };
    if (type === SkillType.TrajectoryDynamicTarget || type === SkillType.TrajectoryDynamicPoint) {
      return { ...common, type, data: flyingKeys[type].read(bytes, version) };
    }
    logProblem(`没有类型readData: ${type}`);
    otherKeys.read(bytes, version);
    return null;
  },
  write(bytes, value, version) {
    if (!value) return;
    head.write(bytes, { ...value, sound: value.sound, shock: value.shock ?? [] }, version);
    if (value.type === SkillType.FixEffect) fixKeys.write(bytes, value.data, version);
    else flyingKeys[value.type].write(bytes, value.data, version);
  },
};

/** A text that only files below version 27 have, and that nobody needs. */
const oldNote: Field<string> = {
  size: 0,
  read: (bytes, version) => (version < 27 ? bytes.readUTF() : ''),
  write: (bytes, text, version) => version < 27 && bytes.writeUTF(text),
};

const body = record({ materials: section, particles: section, oldNote, skills: counted(skill) });

/** What a set of skills shows, with the effects that it needs. */
export interface SkillFile {
  version: number;
  skillUrl: string;
  images: Section;
  materials: Section;
  particles: Section;
  skills: SkillRecord[];
}

/** `wholeImages` tells a file that carries its pictures. */
export function decodeSkill(data: ArrayBuffer | Uint8Array<ArrayBuffer>, wholeImages = false): SkillFile {
  return at('skill', () => {
    const bytes = new Velk3dByteArray(data);
    const version = readVersion(bytes);
    const start = { version, skillUrl: bytes.readUTF(), images: readSection(bytes, wholeImages) };
    const { materials, particles, skills } = body.read(bytes, version);
    return { ...start, materials, particles, skills: skills.filter((record) => record !== null) };
  });
}

export function encodeSkill(file: SkillFile, wholeImages = false) {
  const bytes = new Velk3dByteArray();
  bytes.writeInt(file.version);
  bytes.writeUTF(file.skillUrl);
  writeSection(bytes, file.images, wholeImages);
  body.write(bytes, { ...file, oldNote: '' }, file.version);
  return bytes.toBytes();
}
