import { Global } from '../Global';
import type { RecordClass } from './record';

/** What becomes of a table: its records by key, or in order. */
export interface TableUse<T, C extends RecordClass = RecordClass> {
  readonly name: string;
  readonly type: C;
  /** Fields that tell the records apart, joined by "_"; none when the order counts. */
  readonly key?: string;
  read(): T | undefined;
  /** Stands for a table that has not been loaded. */
  readonly none: T;
}

/** Records by one field, or by several whose names are joined by "_", as their values are in the keys. */
export function byKey<C extends RecordClass>(
  name: string,
  type: C,
  key = 'id',
): TableUse<Record<string, InstanceType<C>>, C> {
  return { name, type, key, read: () => Global.tableToObject(name, recordType(type), key), none: {} };
}

export function inOrder<C extends RecordClass>(name: string, type: C): TableUse<InstanceType<C>[], C> {
  return { name, type, read: () => Global.tableToArray(name, recordType(type)), none: [] };
}

function recordType<C extends RecordClass>(type: C) {
  return type as unknown as new () => InstanceType<C>;
}

/** What a class with those tables has. */
export type Read<T extends Record<string, TableUse<unknown>>> = { readonly [K in keyof T]: T[K]['none'] };

/** A class with a property for each table, which is read when somebody first asks for it, and kept. */
export function readLater<T extends Record<string, TableUse<unknown>>>(tables: T): new () => Read<T> {
  class Tables {}
  giveTables(Tables.prototype, tables);
  return Tables as never;
}

/** Gives an object, or all that have it as prototype, those properties. */
export function giveTables(owner: object, tables: Record<string, TableUse<unknown>>) {
  for (const [name, table] of Object.entries(tables)) {
    Object.defineProperty(owner, name, {
      configurable: true,
      get() {
        const value = table.read();
        if (value !== undefined) Object.defineProperty(this, name, { value });
        return value ?? table.none;
      },
    });
  }
}
