import { ItemContainerTypeEnum } from '#proto/item';
import type { EquipVo } from '../../../src/core/tables/EquipVo';
import { Outfit } from '../../../src/modules/bag/Outfit';
import { propsTables } from '../../../src/modules/bag/tables';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { type Terms, trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { equipTemplate, inventoryOf } from './Inventory';

// For the special sets, whose pieces are raised where they are worn.

const { HeroEquip1, BACKPACK } = ItemContainerTypeEnum;

/** Suits are made only of what is worn without a rebirth. */
export const outfitOf = (player: Player) =>
  new Outfit(Object.fromEntries(inventoryOf(player).cells(HeroEquip1)), {
    equipVos: rowsOf(propsTables.equipVos),
    suitVos: rowsOf(propsTables.suitVos),
  });

export const wornAt = (player: Player, slot: number): EquipVo | undefined =>
  equipTemplate(inventoryOf(player).at(HeroEquip1, slot)?.id ?? '');

/** The pieces in the bag. */
export const sparePieces = (player: Player): EquipVo[] =>
  inventoryOf(player)
    .cells(BACKPACK)
    .flatMap(([, { id }]) => equipTemplate(id) ?? []);

/** Takes the cost and puts a new piece in the place of what the slot holds, if anything. */
export function raiseWorn(player: Player, slot: number, id: string, cost: Terms): boolean {
  const inventory = inventoryOf(player);
  return inventory.transaction(() => {
    if (!trade(player, cost)) return false;
    inventory.take(HeroEquip1, slot, 1);
    inventory.wear(HeroEquip1, slot, id);
    did(player, { kind: 'outfit', id });
    return true;
  });
}
