import { type Amount, type Items, readGoods, rewardKinds, standsFor } from '../../../src/core/helpers/goods';
import type { Gift } from '../items/Inventory';
import type { Terms } from './trade';

/** The goods that a term stands for. An item that stands for money is that money. */
export function goodsOf(term: Terms[number], kinds = rewardKinds): Amount | (Items & Gift) | undefined {
  const goods = 'kind' in term ? readGoods(term, kinds) : term;
  const of = goods?.of === 'item' && standsFor(goods.id);
  return of ? { of, count: goods.count } : goods;
}
