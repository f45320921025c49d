import {
  CS1208_GetResourceRecoveryLIstSchema,
  CS1209_RecoveryResourceSchema,
  SC1208_GetResourceRecoveryLIstSchema,
  SC1209_RecoveryResourceSchema,
} from '#proto/welfare';
import { readEntries } from '../../../src/core/helpers/goods';
import { dailySystems } from '../../../src/modules/daily/tables';
import { isExtra } from '../../../src/modules/recovery/Recovery';
import { RECOVERY_DOT, recoveryTables } from '../../../src/modules/recovery/tables';
import { tell } from '../amounts';
import { on } from '../feature';
import type { Player } from '../Player';
import { demandOpen, isOpen } from '../rules/systems';
import { TIP_TOO_FEW_LEFT } from '../rules/tips';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { missedYesterday } from './daily';

/** So many extra recoveries at most follow the normal ones. */
const MOST_EXTRA = 2;

const countsFor = (recoveryid: number, missed: number, extra = Math.min(missed, MOST_EXTRA)) => ({
  recoveryid,
  recoveryNum: missed,
  recoveryTotalNum: missed,
  vipRecoveryNum: extra,
  vipRecoveryTotalNum: extra,
});

const today = (player: Player) =>
  player.daily('recovery', () => ({ list: [] as ReturnType<typeof countsFor>[] }));

/** The row of each recovery for the player's level. */
function bandsOf(player: Player) {
  const reached = rowsOf(recoveryTables.resources).filter(({ level }) => level <= player.common.lv);
  return new Map(reached.map((row) => [row.id, row]));
}

const show = (player: Player) =>
  player.send(SC1208_GetResourceRecoveryLIstSchema, { resourcelist: today(player).list });

export function newDay(player: Player) {
  today(player).list = [...bandsOf(player).values()]
    .map(({ id, taskType }) => countsFor(id, missedYesterday(player, taskType)))
    .filter(({ recoveryNum }) => recoveryNum > 0);
  show(player);
}

export const messages = [
  on(CS1208_GetResourceRecoveryLIstSchema, show),
  on(CS1209_RecoveryResourceSchema, (player, { recoveryId, recoveryNum: times }) => {
    const row = bandsOf(player).get(recoveryId);
    const counts = today(player).list.find(({ recoveryid }) => recoveryid === recoveryId);
    if (!row || !demandOpen(player, dailySystems.recovery)) return;
    // His window still had what was on offer before midnight.
    if (!counts) {
      tell(player, TIP_TOO_FEW_LEFT);
      return show(player);
    }
    const [left, cost, reward] = isExtra(counts)
      ? (['vipRecoveryNum', [row.vipBack, row.vipBackParam], [row.vipTypes, row.vipParam]] as const)
      : (['recoveryNum', [row.basisBack, row.basisBackParam], [row.basisTypes, row.basisParam]] as const);
    if (times < 1 || times > counts[left]) tell(player, TIP_TOO_FEW_LEFT);
    else if (trade(player, readEntries(...cost), readEntries(...reward), { times })) counts[left] -= times;
    player.send(SC1209_RecoveryResourceSchema, { recoveryInfo: counts });
  }),
];

export const redDots = (player: Player) => ({
  [RECOVERY_DOT]:
    isOpen(player, dailySystems.recovery) && today(player).list.some(({ recoveryNum }) => recoveryNum > 0),
});
