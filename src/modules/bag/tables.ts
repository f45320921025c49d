import { EquipVo } from '../../core/tables/EquipVo';
import { i32 } from '../../core/tables/fieldTypes';
import { ItemVo } from '../../core/tables/ItemVo';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { SuitVo } from '../../core/tables/SuitVo';
import { MixtureFuncVo, MixtureItemVo, MixturePagcVo } from './MixtureVo';
import { ResolveFuncVo, ResolveItemVo } from './ResolveItemVo';

/** A cell that the bag can be extended by: its number and what it costs in gold. */
export class BagExtendsVo extends record({ id: i32, costValue: i32 }) {}

/** Gold to extend a bag from `owned` to `wanted` cells, of which `granted` come with the week card for nothing. */
export function priceOfCells(
  prices: Readonly<Record<number, BagExtendsVo | undefined>>,
  owned: number,
  wanted: number,
  granted: number,
): number {
  let gold = 0;
  for (let id = owned - granted + 1; id <= wanted - granted; id++) gold += prices[id]?.costValue ?? 0;
  return gold;
}

/** The tables of items and equipment, each read when somebody first asks for it. */
export const propsTables = {
  bagExtends: byKey('beibaokuochong_1', BagExtendsVo),
  itemVos: byKey('item_item_1', ItemVo),
  equipVos: byKey('item_equip_1', EquipVo),
  suitVos: byKey('item_suit_1', SuitVo),
  resolveitem: byKey('item_resolve_1', ResolveItemVo),
  resolvefunc: byKey('item_resolve_2', ResolveFuncVo),
  mixtureitem: byKey('item_mixture_1', MixtureItemVo),
  mixturepage: byKey('item_mixture_2', MixturePagcVo),
  mixturefunc: byKey('item_mixture_3', MixtureFuncVo),
};
