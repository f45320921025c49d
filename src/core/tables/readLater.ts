import { Global } from '../Global';
import type { RecordClass, TableRecord } from './record';
import type { TableName } from './tableNames';

/** What becomes of a table: its records by key, or in order. */
export interface TableUse<T> {
  readonly name: TableName;
  readonly type: RecordClass;
  read(): T | undefined;
  /** Stands for a table that has not been loaded. */
  readonly none: T;
}

/** Records by one field, or by several whose names are joined by "_", as their values are in the keys. */
export function byKey<T extends TableRecord>(
  name: TableName,
  type: (new () => T) & RecordClass,
  key = 'id',
): TableUse<Record<string, T>> {
  return {
    name,
    type,
    read: () => Global.tableToObject<T>(name, type, key),
    none: {},
  };
}

export function inOrder<T extends TableRecord>(
  name: TableName,
  type: (new () => T) & RecordClass,
): TableUse<T[]> {
  return {
    name,
    type,
    read: () => Global.tableToArray<T>(name, type),
    none: [],
  };
}

/** A class with a property for each table, which is read when somebody first asks for it, and kept. */
export function readLater<T extends Record<string, TableUse<unknown>>>(
  tables: T,
): new () => { readonly [K in keyof T]: T[K]['none'] } {
  class Tables {}
  for (const [name, table] of Object.entries(tables)) {
    Object.defineProperty(Tables.prototype, name, {
      get() {
        const value = table.read();
        if (value !== undefined) Object.defineProperty(this, name, { value });
        return value ?? table.none;
      },
    });
  }
  return Tables as never;
}
