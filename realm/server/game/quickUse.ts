/*
 * Turns fragments into the item whose recipe fits the player's level, answering 0 on success and a
 * tip's number otherwise.
 */
import { TIP_BAG_FULL } from '../../../src/core/commonWords';
import { readCost } from '../../../src/core/helpers/goods';
import { fragmentRecipe } from '../../../src/modules/bag/MixtureVo';
import { propsTables } from '../../../src/modules/bag/tables';
import type { Feature } from '../feature';
import { canPay, items, trade } from '../rules/trade';
import { rowsOf } from '../tables';

const TIP_TOO_FEW = 5110;

export const uses: Feature['uses'] = {
  /** Makes what level fragments are good for at the player's level. Using has taken one of them already. */
  M_MixFragments(player, _parameter, used, { itemId }) {
    const tables = {
      mixturefunc: rowsOf(propsTables.mixturefunc),
      mixtureitem: rowsOf(propsTables.mixtureitem),
    };
    const recipe = fragmentRecipe(player.common.lv, tables);
    if (!recipe) return TIP_TOO_FEW;
    // The recipe's price counts the fragments already used: if it asks for 10 and 1 was used, 9
    // more are taken. Other goods keep their full count.
    const rest = readCost(recipe.consumeitem, recipe.consumeiteminfo).map((goods) =>
      goods.of === 'item' && goods.id === itemId ? { ...goods, count: goods.count - used } : goods,
    );
    if (!canPay(player, rest)) return TIP_TOO_FEW;
    // Payment was checked just before, so a trade that fails here is put down to a full bag.
    return trade(player, rest, [items(recipe.id)]) ? 0 : TIP_BAG_FULL;
  },
};
