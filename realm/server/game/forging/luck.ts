import { readEntries } from '../../../../src/core/helpers/goods';
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import type { TbForigingLuckVo } from '../../../../src/core/tables/TbForigingLuckVo';
import { forgingSystems } from '../../../../src/modules/forging/terms';
import { refuse } from '../../amounts';
import type { Player } from '../../Player';
import { isOpen } from '../../rules/systems';
import { canPay, trade } from '../../rules/trade';
import { rowsOf } from '../../tables';
import { levelAt, mayForge, type Place, raise, TIP_AT_TOP, wornPlaces } from './slots';

/** Of the slot's level, or of so many above it. */
function rowAt(player: Player, place: Place, above = 0): TbForigingLuckVo | undefined {
  const lv = levelAt(player, 'luck', place) + above;
  return rowsOf(sharedTables.forgingLucks)[`${place.zhuanshengLv}_${place.pos}_${lv}`];
}

const costOf = (row: TbForigingLuckVo) => readEntries(row.parameterStr, row.materialsPar);

export const luck = {
  /** Answers the new level. */
  raise(player: Player, place: Place): number | false {
    if (!mayForge(player, forgingSystems.luck, place)) return false;
    const next = rowAt(player, place, 1);
    if (!next) return refuse(player, TIP_AT_TOP);
    return trade(player, costOf(next)) && raise(player, 'luck', place);
  },

  isReady: (player: Player) =>
    isOpen(player, forgingSystems.luck) &&
    wornPlaces(player).some((place) => {
      const next = rowAt(player, place, 1);
      return next && canPay(player, costOf(next));
    }),

  attributes: (player: Player) =>
    wornPlaces(player).flatMap((place) => rowAt(player, place)?.propertys0 ?? []),
};
