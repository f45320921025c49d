// What is held and worn, as the functions of `Global.model.props` and those in `spare/` compare it.
import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { Global } from '../../core/Global';
import type { EquipVo } from '../../core/tables/EquipVo';

export const templateOf = (piece?: ItemInfo): EquipVo | undefined =>
  piece && Global.model.props.equipVos[piece.id];
export const powerOf = (piece: ItemInfo) => templateOf(piece)?.starFight(piece.star) ?? 0;
export const wornAt = (slot: number, container: number = ItemContainerTypeEnum.HeroEquip1) =>
  Global.model.props.getEquipByTypePos(container, slot);

/** What is worn at each slot of a template, at its rebirth level. */
export function rivalsOf(template: EquipVo): (EquipVo | undefined)[] {
  const container = Global.model.props.getEquipContainerType(template);
  return template.poss.map((slot) => templateOf(wornAt(slot, container)));
}

/** The first of those that rate highest, and above 0. */
export function bestOf(pieces: readonly ItemInfo[], rate: (piece: ItemInfo) => number): ItemInfo | undefined {
  let best: ItemInfo | undefined;
  for (const piece of pieces) if (rate(piece) > (best ? rate(best) : 0)) best = piece;
  return best;
}
