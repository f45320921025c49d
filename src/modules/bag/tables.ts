import { EquipVo } from '../../core/tables/EquipVo';
import { ItemVo } from '../../core/tables/ItemVo';
import { byKey } from '../../core/tables/readLater';
import { TbContent } from '../../core/tables/simpleRecords';
import { SuitVo } from '../../core/tables/SuitVo';
import { ResolveItemVo } from './ResolveItemVo';

/** The tables of items and equipment, each read when somebody first asks for it. */
export const propsTables = {
  itemVos: byKey('item_item_1', ItemVo),
  equipVos: byKey('item_equip_1', EquipVo),
  suitVos: byKey('item_suit_1', SuitVo),
  resolveitem: byKey('item_resolve_1', ResolveItemVo),
  /** Limits of recycling: lists of numbers by the rows of its menus. */
  recyclecontent1: byKey('item_recycle_8', TbContent),
};
