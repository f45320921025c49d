import type { ByteStream } from '../../kit/bytes/ByteStream';
import { numbers } from '../tables/derived';
import { i32, str } from '../tables/fieldTypes';
import { record } from '../tables/record';

/** Where equipment for some positions is obtained. */
export class TbForigingNoEquipLinkVo extends record({
  /** Rebirth level. */
  zsLv: i32,
  /** First and last position: "1-4". */
  equipPos: str,
  linkId: i32,
}) {}

/** Fills in the links of a table of such rows, by rebirth level and position. */
export function initNoEquipLink(data: Record<number, Record<number, number>>, bytes: ByteStream) {
  for (let left = bytes.readU16(); left > 0; left--) {
    const row = new TbForigingNoEquipLinkVo();
    row.readFromByte(bytes);
    const [first, last] = numbers(row.equipPos, '-');
    const byPosition = (data[row.zsLv] ??= {});
    for (let position = first; position <= last; position++) byPosition[position] = row.linkId;
  }
}
