import { zlibSync } from 'fflate';
import { ByteStream } from '../../kit/bytes/ByteStream';
import type { RecordClass, Row } from './record';

/** The bytes of one table. Throws, naming table, row and field, when the format cannot hold a value. */
export function writeTable<C extends RecordClass>(
  name: string,
  type: C,
  rows: readonly Row<C>[],
): Uint8Array {
  if (rows.length > 0xffff) throw new RangeError(`Table ${name} has ${rows.length} rows, 65535 at most`);
  const bytes = new ByteStream(1024, false);
  const fields = Object.entries(type.fields);
  bytes.writeU16(rows.length);
  rows.forEach((row, index) => {
    const values = row as Record<string, unknown>;
    for (const [field, fieldType] of fields) {
      try {
        fieldType.write(bytes, values[field] ?? fieldType.empty);
      } catch (error) {
        const where = `Table ${name}, row ${index + 1} (${String(values[fields[0][0]])}), field ${field}`;
        throw new RangeError(`${where}: ${(error as Error).message}`, { cause: error });
      }
    }
  });
  return bytes.toBytes();
}

/** The container "all.data". */
export function writeTables(tables: Iterable<readonly [name: string, table: Uint8Array]>): Uint8Array {
  const bytes = new ByteStream(1 << 20, false);
  for (const [name, table] of tables) {
    bytes.writeString(name);
    bytes.writeU32(table.length);
    bytes.writeBytes(table);
  }
  return zlibSync(bytes.toBytes());
}
