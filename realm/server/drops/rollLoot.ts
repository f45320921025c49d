import { GameMathUtils } from '../../../src/core/helpers/GameMathUtils';
import { rowsOf } from '../tables';
import type { Loot } from './Drops';
import { CERTAIN, dropTable } from './DropVo';

/** What a monster of a template leaves this time. A `bonus` of 0.1 makes every chance a tenth higher. */
export function rollLoot(monsterId: string, bonus: number): Loot[] {
  return rowsOf(dropTable)
    .filter((row) => row.monsterId === monsterId && Math.random() * CERTAIN < row.chance * (1 + bonus))
    .map(({ itemIds, least, most }) => ({
      itemId: itemIds[GameMathUtils.randomInt(0, itemIds.length - 1)],
      count: GameMathUtils.randomInt(least, most),
    }));
}
