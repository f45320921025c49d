// The events whose rules go beyond goals and prices.
import type { ActivityKind } from '../../activities/Activity';
import type { Player } from '../../Player';
import type { Deed } from '../../rules/deeds';
import { carnivalGoals, carnivalProgress } from './carnival';
import { befallZodiac, looted, newYearKoi } from './luck';
import { bought, mysteryShop } from './mysteryShop';
import { elvesGift, petLease } from './petLease';
import { consumeRank, scoreRank } from './rankings';
import {
  chargeRebate,
  diamondBack,
  pointsShop,
  shownAsRecharge,
  thanksForBosses,
  treasurePool,
} from './rebates';

/**
 * `rank` looks a kind up here by the `completeCondition` of the event's row, so these keys must
 * match the names used in that table; renaming an export renames its key.
 */
export const activityKinds: Record<string, ActivityKind> = {
  befallZodiac,
  carnivalProgress,
  chargeRebate,
  consumeRank,
  diamondBack,
  elvesGift,
  mysteryShop,
  newYearKoi,
  petLease,
  pointsShop,
  scoreRank,
  shownAsRecharge,
  thanksForBosses,
  treasurePool,
};

export const activityGoals = carnivalGoals;

export { messages, withholds } from './mysteryShop';
export { attributes, rewards } from './petLease';

/**
 * Passes purchases and loot on unsorted: `bought` ignores goods from other shops, and `looted`
 * picks out the zodiac signs by their ids.
 */
export function happened(player: Player, deed: Deed) {
  if (deed.kind === 'purchase') bought(player, deed.shopId);
  else if (deed.kind === 'loot') looted(player, deed.itemIds);
}
