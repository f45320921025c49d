import { isLootBound } from '../bosses/spoils';
import type { Player } from '../Player';
import { chance, oneOf } from '../rules/draws';
import { isNeedless } from '../rules/needless';
import { rowsOf } from '../tables';
import type { Loot } from './Drops';
import { CERTAIN, dropTable } from './DropVo';

/**
 * What a monster of a template leaves its slayer this time: nothing that he can neither use nor sell, or he would be paid
 * for each page. A `bonus` of 0.1 makes every chance a tenth higher.
 */
export function rollLoot(player: Player, monsterId: string, bonus: number): Loot[] {
  const { game } = player;
  return rowsOf(dropTable)
    .filter((row) => row.monsterId === monsterId && chance(game) * CERTAIN < row.chance * (1 + bonus))
    .map(({ itemIds, least, most }) => ({
      itemId: oneOf(game, itemIds),
      count: least + Math.floor(chance(game) * (most - least + 1)),
    }))
    .filter(({ itemId }) => !isLootBound(itemId) || !isNeedless(player, itemId));
}
