import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { readVersionTable } from '../../src/core/load/VersionTable';
import type { TableUse } from '../../src/core/tables/readLater';
import type { TableRecord } from '../../src/core/tables/record';
import { keyReader, TableStore } from '../../src/core/tables/TableStore';
import { contentFolder } from '../content/building/folders';

const ALL_DATA = 'assets/data/all.data';

const store = new TableStore();
const lists = new Map<string, TableRecord[]>();
const maps = new Map<string, Record<string, TableRecord>>();
/** The same by their declarations: rules ask for them thousands of times in a turn. */
const declared = new WeakMap<object, unknown>();
let isLoaded = false;
let version = 0;

function load() {
  if (isLoaded) return;
  isLoaded = true;
  const file = join(contentFolder, ALL_DATA);
  if (existsSync(file)) store.load(readFileSync(file));
  const versions = join(contentFolder, 'vs.tbl');
  if (existsSync(versions)) version = readVersionTable(readFileSync(versions)).versions[`/${ALL_DATA}`] ?? 0;
}

/** By which a client tells whether it plays by the same rows. */
export function tablesVersion(): number {
  load();
  return version;
}

/** The rows that the client reads too, in their order; none when the built content lacks the table. */
export function tableRows<T extends TableRecord>(name: string, type: new () => T): T[] {
  load();
  let rows = lists.get(name);
  if (!rows) lists.set(name, (rows = store.toArray(name, type) ?? []));
  return rows as T[];
}

/** The same rows by their key. Any text may be asked for: "constructor" is no row. */
export function table<T extends TableRecord>(name: string, type: new () => T, key = 'id'): Record<string, T> {
  const list = tableRows(name, type);
  let rows = maps.get(`${name} ${key}`);
  if (!rows) {
    const keyOf = keyReader(key, '_');
    rows = Object.create(null) as Record<string, T>;
    for (const row of list) rows[String(keyOf(row))] = row;
    maps.set(`${name} ${key}`, rows);
  }
  return rows as Record<string, T>;
}

/** A table as the client declares it: `rowsOf(userTables.taskVos)[id]`. */
export function rowsOf<T>(use: TableUse<T>): T {
  let rows = declared.get(use) as T | undefined;
  if (!rows) {
    const { name, type, key } = use;
    rows = (key ? table(name, type, key) : tableRows(name, type)) as T;
    declared.set(use, rows);
  }
  return rows;
}
