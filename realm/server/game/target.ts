/*
 * Keeps each player's list of daily targets in step with the server's day and his deeds. Requests,
 * deeds and the change of day all run through update, which reports whether anything changed, and
 * the list is sent to the client after that. Rewards are handed in from the kept list, and the red
 * dot counts what can be claimed in it.
 */
import {
  CS780_TargetSystemShowSchema,
  CS781_TargetSystemRewardSchema,
  SC780_TargetSystemShowSchema,
} from '#proto/task';
import { readEntries } from '../../../src/core/helpers/goods';
import { targetTables } from '../../../src/modules/target/tables';
import { OLD_TARGETS, targetGoal } from '../../../src/modules/target/terms';
import { ID_TARGET_SYSTEM, TARGET_SYSTEM } from '../../../src/modules/target/terms';
import { on } from '../feature';
import type { Player } from '../Player';
import { serverDay } from '../rules/calendar';
import type { Deed } from '../rules/deeds';
import { isOpen } from '../rules/systems';
import { claimableIn, keepUp, taskOf } from '../rules/taskBook';
import { handIn, type Task } from '../rules/tasks';
import { rowsOf } from '../tables';

const targets = (player: Player) => player.keep<Task[]>('targets', () => []);

/**
 * A day's targets open with that day of the server, and stay open: who comes late has them all. What he has goes on, also
 * where the realm's days are counted anew.
 */
function update(player: Player, deed?: Deed): boolean {
  // False means nothing to show, so while the system is closed neither a deed nor a new day sends
  // a list.
  if (!isOpen(player, ID_TARGET_SYSTEM)) return false;
  const today = serverDay(player.game);
  // On day 3 the rows of days 1 to 3 are open, except those of the old type. A target that he
  // already holds passes on that ground alone, whatever its day or type.
  const open = Object.values(rowsOf(targetTables.tbTargetSystemTaskData))
    .filter(
      ({ id, taskType, day }) => taskOf(targets(player), id) || (day <= today && taskType !== OLD_TARGETS),
    )
    .map((row) => ({ id: String(row.id), goal: targetGoal(row) }));
  return keepUp(player, targets(player), open, deed);
}

const show = (player: Player) => player.send(SC780_TargetSystemShowSchema, { taskList: targets(player) });

export const messages = [
  on(CS780_TargetSystemShowSchema, (player) => {
    update(player);
    show(player);
  }),
  on(CS781_TargetSystemRewardSchema, (player, { taskId }) => {
    const task = taskOf(targets(player), taskId);
    const row = rowsOf(targetTables.tbTargetSystemTaskData)[taskId];
    // The task must be in his own list and still have a row; the list is sent again only after a
    // successful hand-in.
    if (task && row && handIn(player, task, readEntries(row.awardMagic, row.awardParam), 'target'))
      show(player);
  }),
];

export function happened(player: Player, deed: Deed) {
  // The update comes first in the condition, so a login still counts for his targets, though it
  // sends nothing by itself.
  if (update(player, deed) && deed.kind !== 'login') show(player);
}

export function newDay(player: Player) {
  if (update(player)) show(player);
}

export const redDots = (player: Player) => ({ [TARGET_SYSTEM]: claimableIn(targets(player)).length });
