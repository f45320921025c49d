import { attributeMap, attributes, merged, nested } from './derived';
import { i32, list, str } from './fieldTypes';
import { record } from './record';

/** A step in the growth of a mount. */
export class TbHorse extends record(
  {
    id: i32,
    horseId: i32,
    grade: i32,
    star: i32,
    /** Progress that leads to the next step. */
    totalValue: i32,
    probability: str,
    costType: str,
    costValue: str,
    magicName: str,
    magicPar: str,
    magicName2: str,
    magicPar2: str,
    name: str,
    nameImg: str,
    /** Model. */
    act: str,
    scale: str,
    pos: list(','),
  },
  {
    propertyObj: (row) => attributeMap(row.magicName, row.magicPar),
    mergePropertys: (row) => merged(attributes(row.magicName, row.magicPar)),
    propertyObj2: (row) => attributeMap(row.magicName2, row.magicPar2),
    mergePropertys2: (row) => merged(attributes(row.magicName2, row.magicPar2)),
    costTypeArr: (row) => row.costType.split(';'),
    costValueArr: (row) => row.costValue.split(';'),
    probabilityArr: (row) => nested(row.probability),
  },
) {
  /** A fresh list each time: callers add to it. */
  get propertys() {
    return attributes(this.magicName, this.magicPar);
  }

  /** A fresh list each time: callers add to it. */
  get propertys2() {
    return attributes(this.magicName2, this.magicPar2);
  }
}
