import { i32, i8, str } from './fieldTypes';
import { record } from './record';

/** An item of the lottery's shop. */
export class TbLotteryExchange extends record(
  {
    id: i32,
    sort: i8,
    /** Requirements, with their values. */
    termType: str,
    termValue: str,
    consumeMagicId: str,
    /** Items and counts. */
    consumeMagicAtt: str,
    /** Item and count. */
    getMagicAtt: str,
  },
  {
    termTypes: (row) => row.termType.split(';'),
    termValues: (row) => row.termValue.split(';'),
    costType: (row) => row.consumeMagicId.split(';'),
    costValue: (row) => row.consumeMagicAtt.split(';'),
    getValue: (row) => row.getMagicAtt.split(','),
  },
) {
  get costItemID() {
    return this.costValue[0].split(',')[0];
  }
}
