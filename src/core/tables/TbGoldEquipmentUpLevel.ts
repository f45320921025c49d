import { attributes, numbers } from './derived';
import { i32, str } from './fieldTypes';
import { record } from './record';

/** A level of a gold equipment. The levels of one kind have ids in a row. */
export class TbGoldEquipmentUpLevel extends record(
  {
    id: i32,
    /** Kind. */
    type: i32,
    level: i32,
    attType: str,
    attValue: str,
    /** What the next level costs. */
    costType: str,
    costValue: str,
    maxGrade: str,
  },
  {
    gradeArr: (row) => numbers(row.maxGrade),
    costValues: (row) => row.costValue.split(','),
    propertys: (row) => attributes(row.attType, row.attValue),
  },
) {}
