import { idOf } from '../../../src/core/helpers/goods';
import { isLootBound } from '../bosses/spoils';
import { meantFor } from '../game/equipment';
import type { Player } from '../Player';
import { chance, oneOf } from '../rules/draws';
import { goodsOf } from '../rules/goodsOf';
import { isNeedless, useful } from '../rules/needless';
import { items } from '../rules/trade';
import { rowsOf } from '../tables';
import type { Loot } from './Drops';
import { CERTAIN, dropTable } from './DropVo';

/**
 * What a monster of a template leaves its slayer this time. What he can neither use nor sell falls as its worth if it is
 * certain, for it is promised, and he is told of it; and not at all by luck, or he would be paid for each page. A `bonus` of
 * 0.1 makes every chance a tenth higher.
 */
export function rollLoot(player: Player, monsterId: string, bonus: number): Loot[] {
  const { game } = player;
  return rowsOf(dropTable)
    .filter((row) => row.monsterId === monsterId && chance(game) * CERTAIN < row.chance * (1 + bonus))
    .flatMap((row) => {
      const itemId = oneOf(game, meantFor(player, row.itemIds));
      const count = row.least + Math.floor(chance(game) * (row.most - row.least + 1));
      const bind = isLootBound(itemId);
      if (row.chance < CERTAIN) return bind && isNeedless(player, itemId) ? [] : { itemId, count };
      return useful(player, [{ ...items(itemId, count), bind }]).flatMap((term) => {
        const goods = goodsOf(term);
        return goods ? { itemId: idOf(goods), count: goods.count } : [];
      });
    });
}
