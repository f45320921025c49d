/*
 * Prices and values luck, whose table has a row for each rebirth level, slot and level. There is
 * no separate cap: the last row is the top.
 */
import { readEntries } from '../../../../src/core/helpers/goods';
import { forgingTabBase, type TbForigingLuckVo } from '../../../../src/modules/forging/tables';
import type { Player } from '../../Player';
import { rowsOf } from '../../tables';
import { levelAt, type Place, wornPlaces } from './slots';
import { SlotSteps } from './SlotSteps';

/** Of the slot's level, or of so many above it. */
function rowAt(player: Player, place: Place, above = 0): TbForigingLuckVo | undefined {
  const lv = levelAt(player, 'luck', place) + above;
  return rowsOf(forgingTabBase.forgingLucks)[`${place.zhuanshengLv}_${place.pos}_${lv}`];
}

class Luck extends SlotSteps {
  protected priceOf(player: Player, place: Place) {
    // At level 7 of slot 1 the key is 0_1_8; without such a row there is no price, and the base
    // class refuses.
    const next = rowAt(player, place, 1);
    return next && readEntries(next.parameterStr, next.materialsPar);
  }

  attributes(player: Player) {
    // A worn slot whose level has no row adds nothing.
    return wornPlaces(player).flatMap((place) => rowAt(player, place)?.propertys0 ?? []);
  }
}

export const luck = new Luck('luck');
