import { ByteStream } from '../../kit/bytes/ByteStream';
import { warnMissing, warnTwice } from '../../kit/host/warnMissing';
import { ByteUtils } from '../ByteUtils';
import type { TableRecord } from './record';

/** A table begins with the number of its rows. */
const COUNT_BYTES = 2;

/**
 * The tables of "all.data" that nobody has read yet. Each has one owner, which takes it once and keeps what
 * it made of it; a table that is missing or taken gives nothing, and a warning.
 */
export class TableStore {
  private readonly _tables = new Map<string, ByteStream>();
  private readonly _taken = new Set<string>();

  /** Adds every table of the container. Throws when the container is cut short or damaged. */
  load(data: ArrayBuffer | Uint8Array) {
    const bytes = ByteUtils.decompress(data);
    const tables: [string, ByteStream][] = [];
    while (bytes.bytesAvailable > 0) {
      const name = bytes.readString();
      // Copied out, so that the memory of a table is free again as soon as the table is read.
      tables.push([name, new ByteStream(bytes.readBytes(bytes.readU32()).slice(), false)]);
    }
    for (const [name, table] of tables) this._tables.set(name, table);
  }

  get names(): string[] {
    return [...this._tables.keys()];
  }

  take(name: string): ByteStream | undefined {
    // The windows of the login ask for red dots before any table is there.
    if (!this._tables.size && !this._taken.size) return undefined;
    const bytes = this._tables.get(name);
    if (!bytes && this._taken.has(name)) warnTwice('table', name);
    else if (!bytes || bytes.bytesAvailable <= COUNT_BYTES) warnMissing('table', name);
    if (this._tables.delete(name)) this._taken.add(name);
    return bytes;
  }

  /** The records in the order of the table. */
  toArray<T extends TableRecord>(name: string, type: new () => T): T[] | undefined {
    const bytes = this.take(name);
    if (!bytes) return undefined;
    const records: T[] = Array.from({ length: bytes.readU16() });
    for (let i = 0; i < records.length; i++) {
      records[i] = new type();
      records[i].readFromByte(bytes);
    }
    return records;
  }

  /** The records by one field, or by several whose names and values are joined by `split`: "zsLv_step". */
  toObject<T extends TableRecord>(
    name: string,
    type: new () => T,
    key = 'id',
    split = '_',
  ): Record<string, T> | undefined {
    const records = this.toArray(name, type);
    if (!records) return undefined;
    const keyOf = keyReader(key, split);
    const map: Record<string, T> = Object.create(null);
    for (const record of records) map[keyOf(record) as string] = record;
    return map;
  }
}

export function keyReader(key: string, split: string): (record: object) => unknown {
  const names = key.split(split);
  const value = (record: object, name: string) => (record as Record<string, unknown>)[name];
  if (names.length === 1) return (record) => value(record, key);
  return (record) => names.map((name) => value(record, name)).join(split);
}
