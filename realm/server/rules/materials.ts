// Materials of what is raised step by step up to an end: so many are of use, and no more.
import { costKinds } from '../../../src/core/helpers/goods';
import { itemTemplate } from '../items/Inventory';
import type { Player } from '../Player';
import { goodsOf } from './goodsOf';
import type { Terms } from './trade';

export interface Steps<Row> {
  /** All that anybody can ever pay; asked once. */
  rows(): readonly Row[];
  cost(row: NoInfer<Row>): Terms;
  /** How often he will still pay it: never what is behind him, and endlessly often what may fail. */
  times(player: Player, row: NoInfer<Row>): number;
}

/**
 * The feature's `stillTakes`. It speaks for materials that nothing else takes: not for what has a use of its own, and
 * what goes into things without an end, too, must not be counted by this.
 */
export function takenBy<Row>({ rows, cost, times }: Steps<Row>) {
  let costs: Map<string, { row: Row; count: number }[]> | undefined;
  const read = () => {
    const all: NonNullable<typeof costs> = new Map();
    for (const row of rows()) {
      for (const term of cost(row)) {
        const goods = goodsOf(term, costKinds);
        if (goods?.of !== 'item' || !goods.count || itemTemplate(goods.id)?.useMagicProId) continue;
        const known = all.get(goods.id);
        if (known) known.push({ row, count: goods.count });
        else all.set(goods.id, [{ row, count: goods.count }]);
      }
    }
    return all;
  };
  return (player: Player, itemId: string): number | undefined =>
    (costs ??= read()).get(itemId)?.reduce((sum, { row, count }) => sum + count * times(player, row), 0);
}

/** Those of all ladders. */
export const ladderNeeds: ReturnType<typeof takenBy>[] = [];
