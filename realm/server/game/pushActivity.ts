/*
 * Pays out a one-time gift for a table row once its conditions are met. A request goes through
 * claim, which checks, pays and then records the id in the player's sysPushId; the red dot counts
 * the rows that are missing from that same list, so a gift once paid drops out of both.
 */
import { CS2300_GetSysPushAwardSchema, SC2300_GetSysPushAwardSchema } from '#proto/common';
import { readEntries } from '../../../src/core/helpers/goods';
import { type PushActivityVo, pushTables } from '../../../src/modules/pushActivity/tables';
import { ID_PUSH_ACTIVITY, PUSH_ACTIVITY } from '../../../src/modules/pushActivity/terms';
import { refuse, resultOf } from '../amounts';
import { on } from '../feature';
import type { Player } from '../Player';
import { demand, meets } from '../rules/conditions';
import { demandOpen, isOpen } from '../rules/systems';
import { TIP_TAKEN } from '../rules/tips';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';

function claim(player: Player, id: number): boolean {
  const row: PushActivityVo | undefined = rowsOf(pushTables.pushActVo)[id];
  // An id without a row gets the same refusal as a gift already taken.
  if (!row || player.state.sysPushId.includes(id)) return refuse(player, TIP_TAKEN);
  if (!demandOpen(player, ID_PUSH_ACTIVITY) || !demand(player, row.condition_type, row.condition_param))
    return false;
  if (!trade(player, [], readEntries(row.reward_type, row.reward_param))) return false;
  // Recorded only after the trade has gone through, so that a payout that fails leaves the gift to
  // be claimed again.
  player.state.sysPushId.push(id);
  return true;
}

/** A gift waits for each system that has opened. */
export const redDots = (player: Player) => ({
  [PUSH_ACTIVITY]:
    isOpen(player, ID_PUSH_ACTIVITY) &&
    Object.values(rowsOf(pushTables.pushActVo)).filter(
      ({ id, condition_type, condition_param }) =>
        !player.state.sysPushId.includes(id) && meets(player, condition_type, condition_param),
    ).length,
});

export const messages = [
  on(CS2300_GetSysPushAwardSchema, (player, { id }) => {
    const result = resultOf(claim(player, id));
    player.send(SC2300_GetSysPushAwardSchema, { id, result });
  }),
];
