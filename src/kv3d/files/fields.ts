import { FileFormatError } from './FileFormatError';
import type { Velk3dByteArray } from './Velk3dByteArray';

/**
 * One field of a file, in both directions. A file is described once, as a record of fields,
 * and that description reads it, writes it and gives its type, so the two can't drift apart.
 */
export interface Field<T> {
  /** The fewest bytes the field can take; lets a list refuse an impossible count. */
  size: number;
  read(byte: Velk3dByteArray, version: number): T;
  write(byte: Velk3dByteArray, value: T, version: number): void;
}

export type ValueOf<F> = F extends Field<infer T> ? T : never;

type Fields = Record<string, Field<unknown>>;

export const int: Field<number> = {
  size: 4,
  read: (byte) => byte.readInt(),
  write: (byte, value) => byte.writeInt(value),
};

export const float: Field<number> = {
  size: 4,
  read: (byte) => byte.readFloat(),
  write: (byte, value) => byte.writeFloat(value),
};

export const byte: Field<number> = {
  size: 1,
  read: (bytes) => bytes.readByte(),
  write: (bytes, value) => bytes.writeByte(value),
};

export const bool: Field<boolean> = {
  size: 1,
  read: (bytes) => bytes.readBoolean(),
  write: (bytes, value) => bytes.writeBoolean(value),
};

export const utf: Field<string> = {
  size: 2,
  read: (bytes) => bytes.readUTF(),
  write: (bytes, value) => bytes.writeUTF(value),
};

/** Three reals. */
export const vector3 = record({ x: float, y: float, z: float });

/** Four reals. */
export const vector4 = record({ x: float, y: float, z: float, w: float });

/** Fields that follow each other in the order in which they are named. */
export function record<F extends Fields>(fields: F): Field<{ [K in keyof F]: ValueOf<F[K]> }> {
  type Value = { [K in keyof F]: ValueOf<F[K]> };
  const entries = Object.entries(fields) as [keyof F & string, Field<unknown>][];
  return {
    size: entries.reduce((sum, [, field]) => sum + field.size, 0),
    read(bytes, version) {
      const value = {} as Value;
      for (const [name, field] of entries) {
        value[name] = at(name, () => field.read(bytes, version)) as Value[typeof name];
      }
      return value;
    },
    write(bytes, value, version) {
      for (const [name, field] of entries) field.write(bytes, value[name], version);
    },
  };
}

/** A count and that many items. */
export function list<T>(item: Field<T>, count: Field<number> = int): Field<T[]> {
  return {
    size: count.size,
    read(bytes, version) {
      const length = count === int ? bytes.readCount(item.size) : count.read(bytes, version);
      const values: T[] = [];
      for (let i = 0; i < length; i++) values.push(at(`[${i}]`, () => item.read(bytes, version)));
      return values;
    },
    write(bytes, values, version) {
      count.write(bytes, values.length, version);
      for (const value of values) item.write(bytes, value, version);
    },
  };
}

/** A field that only files of this version and later have; older ones stand for `older`. */
export function since<T>(first: number, field: Field<T>, older: T): Field<T> {
  return {
    size: 0,
    read: (bytes, version) => (version >= first ? field.read(bytes, version) : older),
    write: (bytes, value, version) => {
      if (version >= first) field.write(bytes, value, version);
    },
  };
}

/** Reads something and puts its name into the error if that fails. */
export function at<T>(name: string, read: () => T): T {
  try {
    return read();
  } catch (error) {
    throw error instanceof FileFormatError ? error.within(name) : error;
  }
}

/** The version that every engine file begins with. Anything else than a small number is a foreign file. */
export function readVersion(bytes: Velk3dByteArray) {
  const version = bytes.readInt();
  if (version < 0 || version > 9999) {
    throw new FileFormatError(`not an engine file: it begins with ${version}, which is no version`);
  }
  return version;
}
