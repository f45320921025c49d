/*
 * Finds which spare pieces a player will put on, and whether he would put on one that is merely
 * offered. Both questions gather the spares afresh from the bag and the treasure store, weigh them
 * by power against what is worn, and leave the choice to the shared wearing helpers.
 */
import { ItemContainerTypeEnum } from '#proto/item';
import { toBeWorn, wouldBeWorn } from '../../../src/core/helpers/wearing';
import type { EquipVo } from '../../../src/core/tables/EquipVo';
import { ItemContainControl } from '../../../src/modules/bag/ItemContainControl';
import type { Player } from '../Player';
import { powerOfPiece } from '../rules/attributes';
import { equipTemplate, inventoryOf } from './Inventory';

const { BACKPACK, LotteryStore } = ItemContainerTypeEnum;

interface Spare {
  readonly template: EquipVo;
  readonly power: number;
  readonly bind: boolean;
  readonly realId: string;
}

const sparesOf = (player: Player): Spare[] =>
  [BACKPACK, LotteryStore].flatMap((container) =>
    inventoryOf(player)
      .cells(container)
      .flatMap(([, { id, bind, realId }]) => {
        // Whatever has no equipment template, such as a potion, drops out here.
        const template = equipTemplate(id);
        return template ? { template, power: powerOfPiece(template), bind, realId } : [];
      }),
  );

const powerAt =
  (player: Player) =>
  ({ rct }: EquipVo, slot: number) => {
    // The template's `rct` picks the page of worn gear, so a piece is compared only with its own
    // page. An empty slot gives undefined, not 0.
    const worn = inventoryOf(player).at(ItemContainControl.getZsContainType(rct), slot);
    return worn && powerOfPiece(equipTemplate(worn.id));
  };

/** Of his bag and the treasure hunt's store, what he will put on, by its `realId`. His client keeps the same. */
export const toWear = (player: Player): ReadonlySet<string> =>
  new Set([...toBeWorn(sparesOf(player), player.state, powerAt(player))].map(({ realId }) => realId));

export const wouldWear = (player: Player, template: EquipVo): boolean =>
  wouldBeWorn(template, powerOfPiece(template), sparesOf(player), player.state, powerAt(player));
