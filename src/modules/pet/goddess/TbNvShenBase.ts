import { NumberUtils } from '../../../core/helpers/NumberUtils';
import { attributeMap, attributes } from '../../../core/tables/derived';
import { i32, str } from '../../../core/tables/fieldTypes';
import { record } from '../../../core/tables/record';

/** A step in the growth of a goddess. The next one has the next id. */
export class TbNvShenBase extends record(
  {
    id: i32,
    grade: i32,
    star: i32,
    name: str,
    /** Model. */
    act: str,
    /** What the next step costs. */
    costType: str,
    costValue: str,
    magicName1: str,
    magicPar1: str,
    callCount: i32,
    /** Its first entry: more drops, as a fraction. */
    dropId: str,
    /** Its second entry: more summons, as a fraction. */
    rate: str,
  },
  {
    propertys: (row) => attributes(row.magicName1, row.magicPar1),
    propertyObj: (row) => attributeMap(row.magicName1, row.magicPar1),
  },
) {
  /** In percent. */
  get summon() {
    return percent(this.rate.split(';')[1]);
  }

  /** In percent. */
  get drop() {
    return percent(this.dropId.split(';')[0]);
  }
}

function percent(fraction: string | undefined): number {
  return NumberUtils.keepDecimal(Number(fraction || 0) * 100, 4);
}
