import type { ByteStream } from '../../kit/bytes/ByteStream';
import type { FieldType, Named } from './record';

type Kind = 'I8' | 'U8' | 'I16' | 'U16' | 'I32' | 'U32';

function whole(kind: Kind, min: number, max: number): FieldType<number> {
  const [read, write] = [`read${kind}`, `write${kind}`] as const;
  return {
    empty: 0,
    read: (bytes) => bytes[read](),
    write(bytes, value) {
      if (!Number.isInteger(value) || value < min || value > max) {
        throw new RangeError(`${value} is no whole number from ${min} to ${max}`);
      }
      bytes[write](value);
    },
  };
}

export const i8 = whole('I8', -128, 127);
export const u8 = whole('U8', 0, 255);
export const i16 = whole('I16', -32768, 32767);
export const u16 = whole('U16', 0, 65535);
export const i32 = whole('I32', -(2 ** 31), 2 ** 31 - 1);
export const u32 = whole('U32', 0, 2 ** 32 - 1);

export const str: FieldType<string> = {
  empty: '',
  // Most texts of a table are empty, and decoding nothing takes as long as decoding a word.
  read: (bytes) => {
    const length = bytes.readU16();
    return length ? bytes.readUtf8(length) : '';
  },
  write: (bytes, value) => bytes.writeString(value),
};

/** A column of another type whose value the records hold in a different form. */
export function stored<S, T>(
  type: FieldType<S>,
  parse: (raw: S) => T,
  format: (value: T) => S,
): FieldType<T> {
  return {
    empty: parse(type.empty),
    read: (bytes: ByteStream) => parse(type.read(bytes)),
    write: (bytes, value) => type.write(bytes, format(value)),
  };
}

/** A byte that is 1 for true. */
export const flag = stored(
  i8,
  (raw) => raw === 1,
  (value) => (value ? 1 : 0),
);

function joined(texts: readonly string[], separator: string): string {
  const broken = texts.find((text) => text.includes(separator));
  if (broken !== undefined) throw new RangeError(`"${broken}" holds the separator "${separator}"`);
  return texts.join(separator);
}

/** A text that holds a list; an empty text is a list of one empty text. */
export const list = (separator: string) =>
  stored<string, string[]>(
    str,
    (raw) => raw.split(separator),
    (texts) => joined(texts, separator),
  );

/** A text that holds lists in a list: "a,b;c" is [["a", "b"], ["c"]]. */
export const lists = (outer: string, inner: string) =>
  stored<string, string[][]>(
    str,
    (raw) => raw.split(outer).map((part) => part.split(inner)),
    (parts) =>
      joined(
        parts.map((texts) => joined(texts, inner)),
        outer,
      ),
  );

/** A number that is stored as text; an empty text is 0. */
export const numeric = stored<string, number>(str, Number, (value) => (value ? String(value) : ''));

/** A fraction that is stored as a whole number of hundredths. */
export const hundredths = stored<number, number>(
  i32,
  (raw) => raw / 100,
  (value) => Math.round(value * 100),
);

/** A percentage that is stored as text; nothing and 0 are the whole. */
export const percentText = stored<string, number>(
  str,
  (raw) => Number(raw) / 100 || 1,
  (value) => (value === 1 ? '' : String(Math.round(value * 100))),
);

/** As `list`, but an empty text is an empty list. */
export const optionalList = (separator: string) =>
  stored<string, string[]>(
    str,
    (raw) => (raw ? raw.split(separator) : []),
    (texts) => joined(texts, separator),
  );

/**
 * A column that holds ids of other rows, joined by any separators. The build of the content stops when one is missing.
 * Items need no mark: their ids are known by their form.
 */
export const names = <T>(what: Named, type: FieldType<T>): FieldType<T> => ({ ...type, names: what });
