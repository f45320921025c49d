// Suits on the player, or on the one whom he looks at. Reached as members of `Global.model.props`.

import { ItemContainerTypeEnum } from '#proto/item';
import { Global } from '../../core/Global';
import type { EquipVo } from '../../core/tables/EquipVo';
import { Outfit, placeOfCovered, withoutCovered } from './Outfit';

/** Only what is worn without a rebirth makes suits. */
export function getOutfit(isOther = false): Outfit {
  const { props, viewPlayer } = Global.model;
  const { HeroEquip1 } = ItemContainerTypeEnum;
  const worn = isOther ? viewPlayer.getEquipsByZs(HeroEquip1) : props.allEquips[HeroEquip1];
  return new Outfit(worn ?? {}, props);
}

export function isWearInPos(
  id: string,
  slots?: readonly number[],
  canCheckHigh = '0',
  isOther = false,
): boolean {
  return getOutfit(isOther).wears(id, slots, canCheckHigh);
}

export function checkSuitActivation(suitId: number | string): boolean {
  return getOutfit().isActive(suitId);
}

/** The suits that a piece has brought by coming to a slot, in the place of `old`. By the rule that gives their attributes. */
export function suitsBroughtBy(piece: EquipVo, slot: number, old?: EquipVo): number[] {
  const { props } = Global.model;
  if (piece.rct) return [];
  const worn = props.allEquips[ItemContainerTypeEnum.HeroEquip1];
  const before = new Outfit({ ...worn, [slot]: old }, props);
  const { activeSuits } = new Outfit({ ...worn, [slot]: piece }, props);
  return activeSuits.flatMap(({ id }) => (before.isActive(id) ? [] : Number(id)));
}

/** For each member 1 when it is worn, in the copy of the suit that covers the slot. */
export function getSuitInfoByPos(suitId: number | string, slot: number, isOther = false): number[] {
  return getOutfit(isOther).statesAt(suitId, slot);
}

export function checkSuitCanCover(list: readonly number[], suitId: number): number {
  return placeOfCovered(list, suitId, Global.model.props);
}

export function filtCoverSuitId(list: number[] = []): number[] {
  return withoutCovered(list, Global.model.props);
}
