import { ItemContainerTypeEnum } from '#proto/item';
import { PropertyType } from '#proto/property';
import { EquipPosEnum } from '../../../src/core/EquipPosEnum';
import { ItemContainControl } from '../../../src/modules/bag/ItemContainControl';
import { setProperties } from '../amounts';
import type { Player } from '../Player';
import { equipTemplate, inventoryOf } from './Inventory';

const { HeroEquip1 } = ItemContainerTypeEnum;

/** The weapon and the armour show on the character, by the property that holds the look. */
export const looks: Record<number, PropertyType | undefined> = {
  [EquipPosEnum.WUQI]: PropertyType.avatorWeaponId,
  [EquipPosEnum.YIFU]: PropertyType.avatorBodyId,
};

declare module '../feature' {
  interface Feature {
    /** The look that the player has chosen for the weapon's or the armour's slot, in place of what he wears there. */
    chosenLook?(player: Player, slot: number): number | undefined;
  }
}

export function lookOf(player: Player, slot: number): number {
  const chosen = player.game.firstAnswer('chosenLook', (chosenLook) => chosenLook(player, slot));
  if (chosen !== undefined) return chosen;
  const piece = inventoryOf(player).at(HeroEquip1, slot);
  return Number((piece && equipTemplate(piece.id)?.avatars[0]) || 0);
}

/** Puts new pieces on somebody whom nobody sees yet; only the first page shows on him. */
export function dress(player: Player, gear: readonly [slot: number, id: string][], rebirth = 0) {
  for (const [slot, id] of gear) {
    inventoryOf(player).wear(ItemContainControl.getZsContainType(rebirth), slot, id);
    const type = looks[slot];
    if (type && !rebirth) setProperties(player, { [type]: lookOf(player, slot) });
  }
}
