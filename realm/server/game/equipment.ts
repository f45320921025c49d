import { ItemContainerTypeEnum } from '#proto/item';
import { GameEnum } from '../../../src/core/GameEnum';
import { isWorn, replaces, suitsJob } from '../../../src/core/helpers/wearing';
import type { EquipVo } from '../../../src/core/tables/EquipVo';
import { equipmentDots, equipmentSystems } from '../../../src/modules/equipment/tables';
import { GUARD_EQUIP } from '../../../src/modules/equipment/terms';
import { wouldWear } from '../items/gear';
import { equipTemplate, inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';
import { powerOfPiece } from '../rules/attributes';
import { isOpen } from '../rules/systems';
import { stillCollects } from './equipmentCollection';
import { isStarMaterial } from './forging/stars';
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

/** He can always sell or recycle it, but pays for none to do that. Stars take endlessly many; else a piece is worn, collected, or for a gold body. */
function takesGear(player: Player, piece: EquipVo): number | undefined {
  if (isStarMaterial(piece)) return undefined;
  // The collection only wants to have seen it.
  const places = Number(wouldWear(player, piece)) + goldBodyPlaces(player, piece);
  return places || Number(stillCollects(player, piece.id));
}

/**
 * Which of several pieces a monster or a box holds for him: what he would put on, then what he still collects, then what
 * a gold body takes, then what suits his job, to sell or to melt down.
 */
export function meantFor(player: Player, itemIds: readonly string[]): readonly string[] {
  const heldOf = ({ id }: EquipVo) => inventoryOf(player).count(id);
  const tests: ((piece: EquipVo) => boolean)[] = [
    (piece) => !heldOf(piece) && wouldWear(player, piece),
    (piece) => !heldOf(piece) && stillCollects(player, piece.id),
    (piece) => heldOf(piece) < goldBodyPlaces(player, piece),
    (piece) => suitsJob(piece, player.data.vocation),
  ];
  for (const isMeant of tests) {
    const meant = itemIds.filter((id) => {
      const piece = equipTemplate(id);
      return !piece || isMeant(piece);
    });
    if (meant.length) return meant;
  }
  return itemIds;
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
