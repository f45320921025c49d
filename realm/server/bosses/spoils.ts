import { type Goods, idOf, type Items } from '../../../src/core/helpers/goods';
import { equipTemplate } from '../items/Inventory';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { goodsOf } from '../rules/goodsOf';
import { itemPairs } from '../rules/itemPairs';
import { useful, worthHaving } from '../rules/needless';
import { award } from '../rules/post';

/** Equipment that a monster leaves is what players have to sell and trade. */
export const isLootBound = (itemId: string) => !equipTemplate(itemId)?.marketInfo;

/** What a boss would leave him now, as its row writes it; nothing where it is what the row says. */
export function spoilsFor(player: Player, row: string): string | undefined {
  let differs = false;
  const spoils = worthHaving(player, itemPairs(row), 1, () => (differs = true));
  if (!differs) return undefined;
  return spoils
    .flatMap((term) => goodsOf(term) ?? [])
    .map((goods) => `${idOf(goods)},${goods.count}`)
    .join(';');
}

/**
 * Into the bag; by mail when that is full, or he has lost his connection. Answers what it is: a boss leaves the same each
 * time, and what he can't use comes as its worth.
 */
export function giveSpoils(player: Player, monsterId: string, spoils: readonly Items[]): Goods[] {
  if (!spoils.length) return [];
  const wanted = useful(player, spoils)
    .flatMap((term) => goodsOf(term) ?? [])
    .map((one) => (one.of === 'item' ? { ...one, bind: isLootBound(one.id) } : one));
  award(player, wanted, { title: '首领奖励', content: '击败首领的奖励随信送达。' });
  did(player, { kind: 'loot', monsterId, itemIds: wanted.map(idOf) });
  return wanted;
}
