import { Trace } from '../../core/Trace';

/** How one entry of a packed column is read and written. An entry beyond the column's end is `undefined`. */
export interface Entry<T> {
  readonly place: number;
  read(text: string | undefined): T;
  write(value: T): string;
}

type Entries = Record<string, Entry<unknown>>;
export type Unpacked<E extends Entries> = { readonly [K in keyof E]: ReturnType<E[K]['read']> };

const bit = (value: boolean) => (value ? '1' : '0');

/** The kinds of entries, each for a place counted from 0. */
export const entry = {
  text: (place: number): Entry<string> => ({ place, read: (text = '') => text, write: String }),

  number: (place: number, absent = 0): Entry<number> => ({
    place,
    read: (text) => (text === undefined ? absent : Number(text)),
    write: (value) => (value ? String(value) : ''),
  }),

  /** True for "1"; `usual` when it is empty or absent. */
  flag: (place: number, usual = false): Entry<boolean> => ({
    place,
    read: (text) => (text ? text === '1' : usual),
    write: bit,
  }),

  /** True for "1" alone; `absent` only when the column ends before it. */
  strictFlag: (place: number, absent = false): Entry<boolean> => ({
    place,
    read: (text) => (text === undefined ? absent : text === '1'),
    write: bit,
  }),

  /** Texts between commas. */
  list: (place: number): Entry<readonly string[] | undefined> => ({
    place,
    read: (text) => (text ? text.split(',') : undefined),
    write: (value) => value?.join() ?? '',
  }),

  /** Broken JSON is logged, and counts as none. */
  json: <T = unknown>(place: number): Entry<T | undefined> => ({
    place,
    read(text) {
      try {
        return text ? JSON.parse(text) : undefined;
      } catch {
        Trace.error(`配置格式错误:${text}`);
        return undefined;
      }
    },
    write: (value) => JSON.stringify(value)?.replaceAll('"', "'") ?? '',
  }),
};

/** A column of a table that holds many values, each in its numbered place. Its JSON has single quotes. */
export class PackedColumn<E extends Entries> {
  constructor(
    private readonly _separator: string,
    private readonly _entries: E,
  ) {}

  read(column: string): Unpacked<E> {
    const texts = column.replaceAll("'", '"').split(this._separator);
    const values = Object.entries(this._entries).map(([name, one]) => [name, one.read(texts[one.place])]);
    return Object.fromEntries(values);
  }

  /** For rows: what is left out reads as it does beyond a column's end. */
  write(values: Partial<Unpacked<E>>): string {
    const texts: string[] = [];
    for (const [name, one] of Object.entries(this._entries)) {
      texts[one.place] = one.write(values[name] ?? one.read(undefined));
    }
    return texts.join(this._separator);
  }
}
