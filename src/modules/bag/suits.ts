// Suits on the player, or on the one whom he looks at. Reached as members of `Global.model.props`.

import { ItemContainerTypeEnum } from '#proto/item';
import { Global } from '../../core/Global';
import type { EquipVo } from '../../core/tables/EquipVo';
import { Outfit, placeOfCovered, suitsOf, withoutCovered } from './Outfit';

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

/** Suits that a page shows, in this order, and the slots of their pieces. */
interface Sets {
  readonly slots: readonly [first: number, last: number];
  readonly suits: readonly number[];
}

/** Each of a set's first suits is replaced by the highest above it that is active, and followed by the one that comes next. */
export function listSuits({ slots, suits }: Sets, outfit: Outfit): number[] {
  const set = outfit.within(slots[0], slots[1]);
  const list: number[] = [...suits];
  const begun = filtCoverSuitId(set.pieces.flatMap(suitsOf));
  const next = begun.map((id) => nextTo(id, set));
  for (const id of [...set.activeSuits.map((suit) => Number(suit.id)), ...next]) {
    const place = checkSuitCanCover(list, id);
    if (place < 0 || list.includes(id)) continue;
    const staysActive = set.isActive(list[place]) && !set.isActive(id);
    list.splice(place + Number(staysActive), Number(!staysActive), id);
  }
  return list;
}

/** The first step beyond what is active, on the way to a suit that he has begun; without an active one, that suit itself. */
function nextTo(goal: number, set: Outfit): number {
  const { suitVos } = Global.model.props;
  let next = goal;
  for (let id = goal; id && !set.isActive(id); id = Number(suitVos[id]?.coverID)) next = id;
  return Number(suitVos[next]?.coverID) ? next : goal;
}

export function checkSuitCanCover(list: readonly number[], suitId: number): number {
  return placeOfCovered(list, suitId, Global.model.props);
}

export function filtCoverSuitId(list: number[] = []): number[] {
  return withoutCovered(list, Global.model.props);
}
