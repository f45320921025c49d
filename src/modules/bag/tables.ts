import { EquipVo } from '../../core/tables/EquipVo';
import { ItemVo } from '../../core/tables/ItemVo';
import { byKey } from '../../core/tables/readLater';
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
