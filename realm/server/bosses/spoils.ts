import type { Items } from '../../../src/core/helpers/goods';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { award } from '../rules/post';

/** Into the bag; by mail when that is full, or he has lost his connection. */
export function giveSpoils(player: Player, monsterId: string, spoils: readonly Items[]) {
  if (!spoils.length) return;
  award(player, spoils, { title: '首领奖励', content: '击败首领的奖励随信送达。' });
  did(player, { kind: 'loot', monsterId, itemIds: spoils.map(({ id }) => id) });
}
