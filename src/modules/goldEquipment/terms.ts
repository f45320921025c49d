// What a gold body is made of, and which pieces it takes: the page offers them by this, and the realm refuses others.
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { GameEnum } from '../../core/GameEnum';
import { fitsSlot } from '../../core/helpers/wearing';
import type { EquipVo } from '../../core/tables/EquipVo';

/** Its windows. */
export const GOLD_EQUIPMENT = 'GoldEquipment';
export const OTHER_GOLD_EQUIPMENT = 'GoldEquipment_other';
export const GoldEquipmentActivation = 'GoldEquipment_activation';

/** Its red dots: the realm tells of a set that can be raised, the page finds the pieces that one has a place for. */
export const RAISE_DOT = 'GoldEquipment_raise';
export const FILL_DOT = 'GoldEquipment_fill';

/** The systems of the sets, by their type. */
export const goldSystems = [151, 152, 153, 154] as const;

/** What a stone does that no gold body needs any more: it is paid for. */
export const HAND_IN_STONE = 'M_HandInStone';

/** A piece of equipment that somebody holds, or may get. */
interface Gear {
  readonly template: Pick<EquipVo, 'subType' | 'poss' | 'phase'>;
  readonly power: number;
  /** Taken from him at that time; 0 or nothing: never. */
  readonly expires?: number;
}

/** Where a gold body with those grades takes a piece, of whatever job. One that expires would stay in there for ever. */
export function slotsFor({ template, expires }: Omit<Gear, 'power'>, grades: readonly number[]): number[] {
  if (expires || template.subType !== GameEnum.NOMAL_EQUIP) return [];
  return EquipPosEnum.COMMON_EQUIP_POS_LIST.filter((slot) => fitsSlot(template, slot, grades));
}

/** Of those places the ones where it is stronger than what lies there: that comes back into the bag. */
export const slotsRaisedBy = (gear: Gear, grades: readonly number[], powerAt: (slot: number) => number) =>
  slotsFor(gear, grades).filter((slot) => gear.power > powerAt(slot));
