import { attributeMap, attributes } from './derived';
import { i32, str } from './fieldTypes';
import { record } from './record';

/** A step in the growth of an elf. The next one has the next id. */
export class TbElvesBase extends record(
  {
    id: i32,
    grade: i32,
    star: i32,
    name: str,
    /** Model, and picture of its name. */
    act: str,
    /** What the next step costs. */
    costType: str,
    costValue: str,
    magicName1: str,
    magicPar1: str,
    otherPower: i32,
    elvesMagicName1: str,
    elvesMagicPar1: str,
    power: str,
    /** Size of the model in hundredths. */
    scaling: i32,
    /** Height at which windows show it. */
    scay: i32,
  },
  {
    propertys: (row) => attributes(row.elvesMagicName1, row.elvesMagicPar1),
    propertyObj: (row) => attributeMap(row.elvesMagicName1, row.elvesMagicPar1),
  },
) {}
