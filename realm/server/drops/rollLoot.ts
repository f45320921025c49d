import { isLootBound } from '../bosses/spoils';
import type { Player } from '../Player';
import { chance, oneOf } from '../rules/draws';
import { isNeedless } from '../rules/needless';
import { rowsOf } from '../tables';
import type { Loot } from './Drops';
import { CERTAIN, dropTable } from './DropVo';

/**
 * What a monster of a template leaves its slayer this time: of what falls by luck, nothing that he can neither use nor
 * sell, or he would be paid for each page. What always falls is promised, and comes as its worth when he picks it up. A
 * `bonus` of 0.1 makes every chance a tenth higher.
 */
export function rollLoot(player: Player, monsterId: string, bonus: number): Loot[] {
  const { game } = player;
  const isOfUse = (itemId: string) => !isLootBound(itemId) || !isNeedless(player, itemId);
  return rowsOf(dropTable)
    .filter((row) => row.monsterId === monsterId && chance(game) * CERTAIN < row.chance * (1 + bonus))
    .flatMap((row) => {
      const itemId = oneOf(game, row.itemIds);
      const count = row.least + Math.floor(chance(game) * (row.most - row.least + 1));
      return row.chance >= CERTAIN || isOfUse(itemId) ? { itemId, count } : [];
    });
}
