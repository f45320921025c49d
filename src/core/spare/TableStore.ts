import { Dictionary } from '../Dictionary';
import type { TableRecord } from '../tables/record';
import { keyReader, TableStore as Used } from '../tables/TableStore';

/** `TableStore` with a third shape for a table. */
export class TableStore extends Used {
  /** As `toObject`, in the order of the table; a single field keeps its type as key. */
  toDictionary<T extends TableRecord>(
    name: string,
    type: new () => T,
    key = 'id',
    split = '_',
  ): Dictionary<unknown, T> | undefined {
    const records = this.toArray(name, type);
    if (!records) return undefined;
    const keyOf = keyReader(key, split);
    const map = new Dictionary<unknown, T>();
    for (const record of records) map.set(keyOf(record), record);
    return map;
  }
}
