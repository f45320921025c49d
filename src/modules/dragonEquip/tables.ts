import { names, str, u32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { UniverResolveVo } from '../../core/tables/UniverResolveVo';

export const dragonSystems = { window: 15_200, exchange: 15_201, raise: 15_202, resolve: 15_203 } as const;

/** What pieces are exchanged for, and resolved into. */
export const DRAGON_SOUL = 'I1600001';

/** Raises the piece in a slot to the step `id`. */
export class DragonEquipVo extends record({
  pos: u32,
  id: u32,
  /** The piece at this step. */
  currentequipid: names('item', str),
  /** The cost of reaching it: an item's or a piece's id, a comma and a count. */
  propertyValues: str,
}) {}

/** An offer of the piece `id`. */
export class DragonEquipChangVo extends record({
  id: names('item', str),
  /** An item's id, a comma and a count; empty for what is only won in the treasure hunt. */
  costValue: str,
}) {}

export const dragonTables = {
  dragonequipvos: byKey('item_dragonEquip_1', DragonEquipVo, 'pos_id'),
  dragonexchangvos: byKey('item_dragonEquip_2', DragonEquipChangVo),
  dragonresolve: byKey('item_dragonEquip_3', UniverResolveVo),
};

/** The key of the row that follows a piece of that phase, which is 0 for an empty slot. */
export const nextStepKey = (slot: number, phase: number) => `${slot}_${phase + 1}`;

/** Whether a spare piece takes the place of the worn one. That comes before any raise: souls are not spent on the lesser. */
export const outdoes = (spare: { phase: number }, worn: { phase: number } | undefined) =>
  !worn || spare.phase > worn.phase;

/** So many offers at the head of the table can be had again and again. */
export const ENDLESS_OFFERS = 2;
