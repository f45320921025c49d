// What every kind of forging asks of the player.
import type { ItemInfo } from '#proto/item';
import { Global } from '../../core/Global';
import type { EquipVo } from '../../core/tables/EquipVo';
import { currencyOf } from '../../ui/widgets/currency';

export const ownRebirths = () => Global.model.user.userData!.zhuanshengLv;

/** From 0 to the player's own. */
export const rebirthLevels = () => Array.from({ length: ownRebirths() + 1 }, (_, rebirths) => rebirths);

export const wornAt = (rebirths: number, slot: number): ItemInfo | undefined =>
  Global.model.props.getEquipmentsByZslv(rebirths)?.[slot];

export const templateAt = (rebirths: number, slot: number): EquipVo | undefined =>
  Global.model.props.getEquipVoById(wornAt(rebirths, slot)?.id ?? '');

let made: Set<string> | undefined;
/** Whether any piece goes there: late rebirths have but a few treasures. */
export function hasPieces(rebirths: number, slot: number): boolean {
  made ??= new Set(
    Object.values(Global.model.props.equipVos).flatMap(({ rct, poss }) => poss.map((pos) => `${rct}_${pos}`)),
  );
  return made.has(`${rebirths}_${slot}`);
}

/** Those of the slots that a rebirth level has any pieces for. */
export const usedSlots = (rebirths: number, slots: readonly number[]) =>
  slots.filter((slot) => hasPieces(rebirths, slot));

/** Those of the slots that are worn, the lowest first. */
export const wornSlots = (rebirths: number, slots: readonly number[]) =>
  slots.filter((slot) => wornAt(rebirths, slot)).sort((a, b) => a - b);

/** The slots that a table has rows for, in its order. `part` is the slot's place in the keys. */
export const slotsOfKeys = (rows: object, part: number) => [
  ...new Set(Object.keys(rows).map((key) => Number(key.split('_')[part]))),
];

/** The slot that a rebirth level is shown with where none is ready: the first that is worn. */
export const firstWorn = (rebirths: number, slots: readonly number[]) =>
  slots.find((slot) => wornAt(rebirths, slot)) ?? usedSlots(rebirths, slots)[0] ?? slots[0];

/** Whether the player has the items and the bound money of a cost; `offersMore` leads to the first that is short. */
export function holdsAll(kinds: string, params: string, offersMore = false): boolean {
  const { props } = Global.model;
  return props
    .formatConsumeItem(kinds, params)
    .every(({ id, count }) => (offersMore ? currencyOf(id).check(count) : props.checkItemEnough(id, count)));
}
