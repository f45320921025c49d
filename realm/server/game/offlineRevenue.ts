/*
 * Turns time spent away into experience and money that the player claims later. On entry the
 * absence is added to a stored total of milliseconds; goods are worked out from that total when
 * the panel or the claim asks for them. A paid claim sets the total back to 0.
 */
import {
  CS2600_OfflineRevenueInfoSchema,
  CS2601_OfflineRevenueRewardSchema,
  SC2600_OfflineRevenueInfoSchema,
  SC2601_OfflineRevenueRewardSchema,
} from '#proto/welfare';
import { type Amount, idOf } from '../../../src/core/helpers/goods';
import { MINUTE } from '../../../src/core/timeUnits';
import { ID_OFFLINE_REVENUE, MOST_HOURS } from '../../../src/modules/offlineRevenue/terms';
import { resultOf } from '../amounts';
import { on } from '../feature';
import type { Player } from '../Player';
import { cardsOf } from '../rules/cards';
import { relationsOf } from '../rules/friends';
import { isOpen } from '../rules/systems';
import { trade } from '../rules/trade';

/** A shorter absence is a lost connection, and doesn't count. */
const LEAST = 10 * MINUTE;
const MOST = MOST_HOURS * 60 * MINUTE;
/** For each minute and level. */
const yields = [
  ['exp', 4],
  ['bindMoney', 1],
] as const;

/**
 * Level and cards count as they are now, not as they were during the absence. 90 minutes at level
 * 50 with one card adding 0.5 give 4 * 90 * 50 * 1.5 = 27000 exp. Less than a full minute gives an
 * empty list.
 */
function revenueOf(player: Player): Amount[] {
  const minutes = Math.floor(player.state.offlineRevenueTotalTime / MINUTE);
  const rate = cardsOf(player).reduce((sum, { offlineAdd }) => sum + Number(offlineAdd), 1);
  return minutes
    ? yields.map(([of, each]) => ({ of, count: Math.round(each * minutes * player.common.lv * rate) }))
    : [];
}

export function enter(player: Player) {
  const { leftAt } = relationsOf(player);
  if (!leftAt || !isOpen(player, ID_OFFLINE_REVENUE)) return;
  const { game, state } = player;
  const away = game.now() - leftAt;
  // Unclaimed absences add up to the cap: nine minutes away add nothing, ten add all ten.
  if (away >= LEAST) state.offlineRevenueTotalTime = Math.min(state.offlineRevenueTotalTime + away, MOST);
}

export const messages = [
  on(CS2600_OfflineRevenueInfoSchema, (player) =>
    player.send(SC2600_OfflineRevenueInfoSchema, {
      totalTime: player.state.offlineRevenueTotalTime,
      items: revenueOf(player).map((goods) => ({ key: idOf(goods), value: goods.count })),
    }),
  ),

  on(CS2601_OfflineRevenueRewardSchema, (player) => {
    const revenue = revenueOf(player);
    const isPaid = revenue.length > 0 && trade(player, [], revenue);
    // The time is used up just when the goods were paid; after a failed trade he can claim again.
    if (isPaid) player.state.offlineRevenueTotalTime = 0;
    player.send(SC2601_OfflineRevenueRewardSchema, {
      result: resultOf(isPaid),
    });
  }),
];

export const redDots = (player: Player) => ({ Fuli_3: player.state.offlineRevenueTotalTime > 0 });
