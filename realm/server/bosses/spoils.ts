import { type Goods, idOf, type Items } from '../../../src/core/helpers/goods';
import { equipTemplate } from '../items/Inventory';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { goodsOf } from '../rules/goodsOf';
import { award } from '../rules/post';

/** Equipment that a monster leaves is what players have to sell and trade. */
export const isLootBound = (itemId: string) => !equipTemplate(itemId)?.marketInfo;

/** Into the bag; by mail when that is full, or he has lost his connection. Answers what it is. */
export function giveSpoils(player: Player, monsterId: string, spoils: readonly Items[]): Goods[] {
  if (!spoils.length) return [];
  const goods = spoils.flatMap((term) => goodsOf(term) ?? []);
  award(player, goods, { title: '首领奖励', content: '击败首领的奖励随信送达。' });
  did(player, { kind: 'loot', monsterId, itemIds: goods.map(idOf) });
  return goods;
}
