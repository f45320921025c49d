// Suits on the player, or on the one whom he looks at. Reached as members of `Global.model.props`.

import { ItemContainerTypeEnum } from '#proto/item';
import { Global } from '../../core/Global';
import { Outfit, placeOfCovered, withoutCovered } from './Outfit';

/** Only what is worn without a rebirth makes suits. */
export function getOutfit(isOther = false): Outfit {
  const { props, viewPlayer } = Global.model;
  const worn = isOther ? viewPlayer.getAllEquips() : props.allEquips[ItemContainerTypeEnum.HeroEquip1];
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
