import type { GameServer } from '../GameServer';
import { chance, oneOf } from '../rules/draws';
import { rowsOf } from '../tables';
import type { Loot } from './Drops';
import { CERTAIN, dropTable } from './DropVo';

/** What a monster of a template leaves this time. A `bonus` of 0.1 makes every chance a tenth higher. */
export function rollLoot(game: GameServer, monsterId: string, bonus: number): Loot[] {
  return rowsOf(dropTable)
    .filter((row) => row.monsterId === monsterId && chance(game) * CERTAIN < row.chance * (1 + bonus))
    .map(({ itemIds, least, most }) => ({
      itemId: oneOf(game, itemIds),
      count: least + Math.floor(chance(game) * (most - least + 1)),
    }));
}
