import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { TableRecord } from '../../src/core/tables/record';
import type { TableName } from '../../src/core/tables/tableNames';
import { TableStore } from '../../src/core/tables/TableStore';
import { contentFolder } from '../content/building/folders';

const store = new TableStore();
const read = new Map<string, Record<string, TableRecord>>();
let isLoaded = false;

/** The rows that the client reads too, by their key; none when the built content lacks the table. */
export function table<T extends TableRecord>(
  name: TableName,
  type: new () => T,
  key = 'id',
): Record<string, T> {
  if (!isLoaded) {
    const file = join(contentFolder, 'assets/data/all.data');
    if (existsSync(file)) store.load(readFileSync(file));
    isLoaded = true;
  }
  let rows = read.get(`${name} ${key}`);
  if (!rows) {
    rows = store.toObject(name, type, key) ?? {};
    read.set(`${name} ${key}`, rows);
  }
  return rows as Record<string, T>;
}
