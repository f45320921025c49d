import { numbers, attributes } from '../../core/tables/derived';
import { i32, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A kind of gold equipment. */
export class TbGoldEquipmentType extends record({
  id: i32,
  name: str,
  /** Its first `TbGoldEquipmentUpLevel`. */
  startID: i32,
  sysID: names('system', i32),
}) {}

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

export const goldEquipmentTables = {
  tbGoldEquipmentTypeData: byKey('item_goldEquip_1', TbGoldEquipmentType),
  tbGoldEquipmentUpLevelData: byKey('item_goldEquip_2', TbGoldEquipmentUpLevel),
};
