/*
 * Sells back what a player missed yesterday, first the normal recoveries and then a few extra
 * ones. At the turn of the day a list of counts is drawn up from the missed tasks and kept in the
 * day's record; purchases lower those counts, and so does a dungeon finished late. The requests
 * and the red dot read the same list, and the class Recovery works out price, reward and remaining
 * number from it.
 */
import {
  CS1208_GetResourceRecoveryLIstSchema,
  CS1209_RecoveryResourceSchema,
  SC1208_GetResourceRecoveryLIstSchema,
  SC1209_RecoveryResourceSchema,
} from '#proto/welfare';
import { readEntries } from '../../../src/core/helpers/goods';
import { dailySystems } from '../../../src/modules/daily/tables';
import { Recovery, type Resource, resourcesIn } from '../../../src/modules/recovery/Recovery';
import { RECOVERY_DOT, recoveryTables } from '../../../src/modules/recovery/tables';
import { tell } from '../amounts';
import { on } from '../feature';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';
import { demandOpen, isOpen } from '../rules/systems';
import { TIP_TOO_FEW_LEFT } from '../rules/tips';
import { canPay, trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { missedYesterday } from './daily';

/** So many extra recoveries at most follow the normal ones. */
const MOST_EXTRA = 2;

/**
 * The totals stay as the measure of what was missed, while the other two numbers go down with
 * purchases. Three missed give 3 normal and 2 extra; one missed gives 1 and 1.
 */
const countsFor = (recoveryid: number, missed: number, extra = Math.min(missed, MOST_EXTRA)) => ({
  recoveryid,
  recoveryNum: missed,
  recoveryTotalNum: missed,
  vipRecoveryNum: extra,
  vipRecoveryTotalNum: extra,
});

const today = (player: Player) =>
  player.daily('recovery', () => ({ list: [] as ReturnType<typeof countsFor>[] }));

/**
 * Resources above the player's level are left out, so one can join the list's candidates as he
 * rises.
 */
const resourcesOf = (player: Player) =>
  resourcesIn(rowsOf(recoveryTables.resources)).filter(({ level }) => level <= player.common.lv);

const costOf = ({ costKind, price }: Recovery) => readEntries(costKind, [price]);

const show = (player: Player) =>
  player.send(SC1208_GetResourceRecoveryLIstSchema, { resourcelist: today(player).list });

export function newDay(player: Player) {
  // Replaces the whole list; resources with nothing missed get no entry, which is why the other
  // functions must cope with a missing one.
  today(player).list = resourcesOf(player)
    .map(({ id, taskType }) => countsFor(id, missedYesterday(player, taskType)))
    .filter(({ recoveryNum }) => recoveryNum > 0);
  show(player);
}

/** A dungeon that was begun before midnight may still take one of yesterday's entries, which was on offer since. */
export function happened(player: Player, { kind }: Deed) {
  if (kind !== 'dungeon') return;
  let hasChanged = false;
  for (const { id, taskType } of resourcesOf(player)) {
    const counts = today(player).list.find(({ recoveryid }) => recoveryid === id);
    // Compares the total noted at the day's start with what is missed now: 3 noted and 2 still
    // missed means 1 was taken. Lowering the total below keeps the next deed from deducting it
    // again.
    const taken = counts ? counts.recoveryTotalNum - missedYesterday(player, taskType) : 0;
    if (!counts || taken <= 0) continue;
    counts.recoveryTotalNum -= taken;
    // He may have bought them all already, so this stops at 0.
    counts.recoveryNum = Math.max(counts.recoveryNum - taken, 0);
    // Extra ones may not outnumber what was missed: when the total falls from 2 to 1, at most 1
    // remains.
    counts.vipRecoveryNum = Math.min(counts.vipRecoveryNum, counts.recoveryTotalNum);
    hasChanged = true;
  }
  if (hasChanged) show(player);
}

export const messages = [
  on(CS1208_GetResourceRecoveryLIstSchema, show),
  on(CS1209_RecoveryResourceSchema, (player, { recoveryId, recoveryNum: times }) => {
    const resource = resourcesOf(player).find(({ id }) => id === recoveryId);
    const counts = today(player).list.find(({ recoveryid }) => recoveryid === recoveryId);
    if (!resource || !demandOpen(player, dailySystems.recovery)) return;
    // His window still had what was on offer before midnight.
    if (!counts) {
      tell(player, TIP_TOO_FEW_LEFT);
      return show(player);
    }
    // Built from the counts before the purchase; it decides between normal and extra, and its
    // isExtra names the counter that is lowered.
    const offer = new Recovery(resource, counts, player.common.lv);
    const cost = costOf(offer);
    // The number comes from the client and must lie between 1 and what is left before anything is
    // traded. The counter goes down only if the trade succeeds.
    if (times < 1 || times > offer.left) tell(player, TIP_TOO_FEW_LEFT);
    else if (trade(player, cost, readEntries(offer.rewardKinds, offer.rewardParams), { times }))
      counts[offer.isExtra ? 'vipRecoveryNum' : 'recoveryNum'] -= times;
    // Sent after a refusal as well, with the counts unchanged.
    player.send(SC1209_RecoveryResourceSchema, { recoveryInfo: counts });
  }),
];

/** The extra ones are no more than an offer. */
export function redDots(player: Player) {
  // Once recoveryNum is 0 the dot goes out, even while extra ones remain.
  const canRecover = (resource: Resource) => {
    const counts = today(player).list.find(({ recoveryid }) => recoveryid === resource.id);
    return !!counts?.recoveryNum && canPay(player, costOf(new Recovery(resource, counts, player.common.lv)));
  };
  return { [RECOVERY_DOT]: isOpen(player, dailySystems.recovery) && resourcesOf(player).some(canRecover) };
}
