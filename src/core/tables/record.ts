import type { ByteStream } from '../../kit/bytes/ByteStream';

/** How one column of a table is stored and what it is in a record. */
export interface FieldType<T> {
  read(bytes: ByteStream): T;
  /** Throws when the format cannot hold the value. */
  write(bytes: ByteStream, value: T): void;
  /** What a row that leaves the column out holds. */
  readonly empty: T;
  /** What the column names by its id. */
  readonly names?: Named;
}

/** Rows that other tables name by their ids. */
export type Named =
  | 'activity'
  | 'buff'
  /** Or a piece of equipment. */
  | 'item'
  | 'link'
  | 'mail'
  | 'map'
  | 'menuButton'
  | 'monster'
  | 'npc'
  | 'sideTask'
  | 'skill'
  /** Where monsters appear: a row of the respawn table. */
  | 'spawn'
  | 'system'
  | 'task'
  | 'text'
  | 'topUp'
  | 'transfer';

export type Fields = Record<string, FieldType<unknown>>;

export type FieldValues<F> = { -readonly [K in keyof F]: F[K] extends FieldType<infer T> ? T : never };

/** A record that reads itself from a table of "all.data". */
export interface TableRecord {
  readFromByte(bytes: ByteStream): void;
}

export interface RecordClass {
  new (): TableRecord;
  /** In the order of the columns. */
  readonly fields: Fields;
}

/** What a row of that record is written as: every column may be left out and is then 0 or empty. */
export type Row<C extends RecordClass> = Partial<FieldValues<C['fields']>>;

/**
 * The base class of a table's records: its columns in their stored order, then what follows from them. Such a
 * value is made when somebody first reads it, and kept.
 *
 *     export class TbPet extends record(
 *       { id: i32, name: str, skill: str, stars: i8 },
 *       { skills: (row) => row.skill.split(';') },
 *     ) {
 *       get isRare() {
 *         return this.stars > 4;
 *       }
 *     }
 */
export function record<const F extends Fields, D = unknown>(
  fields: F,
  derived?: { [K in keyof D]: (row: FieldValues<F>) => D[K] },
): { new (): FieldValues<F> & Readonly<D> & TableRecord; readonly fields: F } {
  const names = Object.keys(fields);
  const types = Object.values(fields);
  // A copy of parsed JSON keeps its fields in one compact block however many they are; objects that get
  // dozens of fields one by one become hash tables, three times slower to fill.
  const blank = JSON.parse(
    JSON.stringify(Object.fromEntries(names.map((name, i) => [name, types[i].empty]))),
  );

  class Base {
    static readonly fields = fields;

    constructor() {
      // oxlint-disable-next-line no-constructor-return
      return Object.setPrototypeOf({ ...blank }, new.target.prototype);
    }

    readFromByte(bytes: ByteStream) {
      const values = this as Record<string, unknown>;
      for (let i = 0; i < names.length; i++) values[names[i]] = types[i].read(bytes);
    }
  }
  for (const [name, make] of Object.entries<(row: never) => unknown>(derived ?? {})) {
    Object.defineProperty(Base.prototype, name, {
      configurable: true,
      get(this: never) {
        const value = make(this);
        Object.defineProperty(this, name, { value, configurable: true });
        return value;
      },
    });
  }
  return Base as never;
}
