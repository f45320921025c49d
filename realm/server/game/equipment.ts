import { ItemContainerTypeEnum } from '#proto/item';
import { GameEnum } from '../../../src/core/GameEnum';
import { isWorn, replaces } from '../../../src/core/helpers/wearing';
import type { EquipVo } from '../../../src/core/tables/EquipVo';
import { equipmentDots, equipmentSystems } from '../../../src/modules/equipment/tables';
import { GUARD_EQUIP } from '../../../src/modules/equipment/terms';
import { isRecyclable } from '../../../src/modules/recycle/terms';
import { equipTemplate, inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';
import { powerOfPiece } from '../rules/attributes';
import { isOpen } from '../rules/systems';
import { isToCollect } from './equipmentCollection';
import { isStarMaterial, isWorthKeeping } from './forging/stars';
import { goldBodyPlaces } from './goldEquipment';

const { BACKPACK, HeroEquip1 } = ItemContainerTypeEnum;

/** The bag has a piece of that kind for an empty slot, or a finer one that no prompt offers him. */
export function canFillSlot(player: Player, kind: string): boolean {
  const inventory = inventoryOf(player);
  return inventory.cells(BACKPACK).some(([, { id }]) => {
    const piece = equipTemplate(id);
    if (piece?.subType !== kind || piece.lv > player.common.lv) return false;
    return piece.poss.some((slot) => {
      const worn = inventory.at(HeroEquip1, slot);
      return !worn || (!piece.autoUseTip && powerOfPiece(piece) > powerOfPiece(equipTemplate(worn.id)));
    });
  });
}

/** These can be neither resolved nor recycled, and what is made of one takes that which is worn: a second is good for nothing. */
const singleKinds: readonly string[] = [
  GameEnum.SHENGXIAO_EQUIP,
  GameEnum.TEJIE_EQUIP,
  GameEnum.BAIHU_EQUIP,
  GUARD_EQUIP,
];

/** The recycler takes what is purple or less, and stars take that of a rebirth. Else a piece is worn, collected, or for a gold body. */
function takesGear(player: Player, piece: EquipVo): number | undefined {
  if (isRecyclable(piece) || isStarMaterial(piece)) return undefined;
  // The collection only wants to have seen it.
  const places = Number(isWorthKeeping(player, piece)) + goldBodyPlaces(player, piece);
  return places || Number(isToCollect(player, piece.id));
}

export function stillTakes(player: Player, itemId: string): number | undefined {
  const piece = equipTemplate(itemId);
  if (piece?.subType === GameEnum.NOMAL_EQUIP && isWorn(piece)) return takesGear(player, piece);
  if (!piece || !singleKinds.includes(piece.subType)) return undefined;
  const isHeld = inventoryOf(player).holds((id) => {
    const held = equipTemplate(id);
    return !!held && replaces(held, piece);
  });
  return Number(!isHeld);
}

export const redDots = (player: Player) => ({
  [equipmentDots.baihu]: canFillSlot(player, GameEnum.BAIHU_EQUIP),
  [equipmentDots.zodiac]:
    isOpen(player, equipmentSystems.zodiac) && canFillSlot(player, GameEnum.SHENGXIAO_EQUIP),
});
