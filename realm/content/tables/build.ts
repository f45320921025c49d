/*
 * Gathers the rows that the modules in rows/ export, merges those of the same table and writes
 * them all into one data file. `build` has `allRows` merge and complete the tables, then checks
 * their names, and writes only if none is missing.
 */
import { writeTable, writeTables } from '../../../src/core/tables/writeTable';
import type { Job, WriteFile } from '../building/Job';
import { modulesIn } from '../building/modulesIn';
import { missingNames } from './references';
import type { TableRows } from './rows';
import { addWays } from './ways';

/** Every file in rows/ exports a list of `TableRows`; a new file needs no entry anywhere. */
export async function allRows(): Promise<Map<string, TableRows>> {
  const files = await modulesIn<{ default: TableRows[] }>(new URL('./rows/', import.meta.url));
  const tables = new Map<string, TableRows>();
  for (const { name: file, exports } of files) {
    for (const part of exports.default) {
      const known = tables.get(part.name);
      if (known && known.type !== part.type)
        throw new Error(`${file} writes ${part.name} with other columns`);
      // Rows of an earlier file stay ahead of those of a later one.
      const rows = [...(known?.rows ?? []), ...part.rows];
      // Checks the merged rows, so a key repeated in two files is found too.
      if (part.key) refuseRepeated(part.name, part.key, rows);
      tables.set(part.name, { ...part, rows });
    }
  }
  addWays(tables);
  return tables;
}

export const jobs = (): Job[] => [{ name: 'all', sources: [new URL(import.meta.url)], run: build }];

export async function build(write: WriteFile) {
  const tables = await allRows();
  const missing = missingNames(tables);
  if (missing.length) throw new Error(`The tables name what doesn't exist:\n${missing.join('\n')}`);
  const written = [...tables.values()].map(
    ({ name, type, rows }) => [name, writeTable(name, type, rows)] as const,
  );
  write('assets/data/all.data', writeTables(written));
}

function refuseRepeated(name: string, key: string, rows: readonly object[]) {
  const fields = key.split('_');
  const seen = new Set<string>();
  for (const row of rows) {
    // A column left out counts as 0: with the key `id_level`, a row with only id 7 gives `7_0` and
    // clashes with one that spells out level 0.
    const value = fields.map((field) => (row as Record<string, unknown>)[field] ?? 0).join('_');
    if (seen.has(value)) throw new Error(`Table ${name} has two rows with ${key} ${value}`);
    seen.add(value);
  }
}
