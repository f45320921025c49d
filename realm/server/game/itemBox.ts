/*
 * Gives the one option that the player picked from a box's parameter, multiplied by the boxes
 * opened: an option of 2 from two boxes adds 4.
 */
import { TIP_BAG_FULL } from '../../../src/core/commonWords';
import { readOptions } from '../../../src/modules/itemBox/options';
import type { Feature } from '../feature';
import { inventoryOf } from '../items/Inventory';

const TIP_CHOOSE_FIRST = 457;

export const uses: Feature['uses'] = {
  /** The option that the player has picked, once for each box. */
  M_SelectItem(player, parameter, boxes, { index }) {
    const option = readOptions(parameter)[index];
    // An index outside the list finds no option, so nothing is added.
    if (!option) return TIP_CHOOSE_FIRST;
    return inventoryOf(player).add({ ...option, count: option.count * boxes }) ? 0 : TIP_BAG_FULL;
  },
};
