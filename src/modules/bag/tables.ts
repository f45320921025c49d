import { numbers, attributes } from '../../core/tables/derived';
import { EquipVo } from '../../core/tables/EquipVo';
import { i32, str } from '../../core/tables/fieldTypes';
import { ItemVo } from '../../core/tables/ItemVo';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { SuitVo } from '../../core/tables/SuitVo';
import { MixtureFuncVo, MixtureItemVo, MixturePagcVo } from './MixtureVo';
import { RecycleVo } from './RecycleVo';
import { ResolveFuncVo, ResolveItemVo } from './ResolveItemVo';

/** The tables of items and equipment, each read when somebody first asks for it. */
export const propsTables = {
  itemVos: byKey('item_item_1', ItemVo),
  equipVos: byKey('item_equip_1', EquipVo),
  suitVos: byKey('item_suit_1', SuitVo),
  resolveitem: byKey('item_resolve_1', ResolveItemVo),
  resolvefunc: byKey('item_resolve_2', ResolveFuncVo),
  mixtureitem: byKey('item_mixture_1', MixtureItemVo),
  mixturepage: byKey('item_mixture_2', MixturePagcVo),
  mixturefunc: byKey('item_mixture_3', MixtureFuncVo),
  recycle: byKey('item_recycle_1', RecycleVo, 'lv_pos'),
};

/** A kind of gold equipment. */
export class TbGoldEquipmentType extends record({
  id: i32,
  name: str,
  /** Its first `TbGoldEquipmentUpLevel`. */
  startID: i32,
  sysID: i32,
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

export const bagTabBase = {
  tbGoldEquipmentTypeData: byKey('item_goldEquip_1', TbGoldEquipmentType),
  tbGoldEquipmentUpLevelData: byKey('item_goldEquip_2', TbGoldEquipmentUpLevel),
};
