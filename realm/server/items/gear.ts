import { ItemContainerTypeEnum } from '#proto/item';
import { toBeWorn } from '../../../src/core/helpers/wearing';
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
        const template = equipTemplate(id);
        return template ? { template, power: powerOfPiece(template), bind, realId } : [];
      }),
  );

const chosen = (player: Player, spares: readonly Spare[]) =>
  toBeWorn(spares, player.state, ({ rct }, slot) => {
    const worn = inventoryOf(player).at(ItemContainControl.getZsContainType(rct), slot);
    return worn && powerOfPiece(equipTemplate(worn.id));
  });

/** Of his bag and the treasure hunt's store, what he will put on, by its `realId`. His client keeps the same. */
export const toWear = (player: Player): ReadonlySet<string> =>
  new Set([...chosen(player, sparesOf(player))].map(({ realId }) => realId));

/** Whether he would put on such a piece, be it at a higher level, for all the others that he has. */
export function wouldWear(player: Player, template: EquipVo): boolean {
  const such = { template, power: powerOfPiece(template), bind: false, realId: '' };
  const others = sparesOf(player).filter((spare) => spare.template !== template);
  return chosen(player, [...others, such]).has(such);
}
