import { isLootBound } from '../bosses/spoils';
import { meantFor } from '../game/equipment';
import type { Player } from '../Player';
import { chance, oneOf } from '../rules/draws';
import { isNeedless } from '../rules/needless';
import { rowsOf } from '../tables';
import type { Loot } from './Drops';
import { CERTAIN, dropTable } from './DropVo';

/**
 * What a monster of a template leaves its slayer this time. What he can neither use nor sell falls only if it is
 * certain, for then it is promised. A `bonus` of 0.1 makes every chance a tenth higher.
 */
export function rollLoot(player: Player, monsterId: string, bonus: number): Loot[] {
  const { game } = player;
  return rowsOf(dropTable)
    .filter((row) => row.monsterId === monsterId && chance(game) * CERTAIN < row.chance * (1 + bonus))
    .flatMap((row) => {
      const itemId = oneOf(game, meantFor(player, row.itemIds));
      const count = row.least + Math.floor(chance(game) * (row.most - row.least + 1));
      const isPromised = row.chance >= CERTAIN;
      return !isPromised && isLootBound(itemId) && isNeedless(player, itemId) ? [] : { itemId, count };
    });
}
