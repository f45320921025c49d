/*
 * Runs the trials, whose points raise a player's VIP level, and keeps his list of tasks in line
 * with that level. Deeds and requests go through update, which first takes earned levels and then
 * brings the tasks up to date; show merely sends what is stored, so update has to come before it.
 * A reward handed in can bring points, and these may earn a level that opens further tasks.
 */
import { PropertyType } from '#proto/property';
import {
  CS751_LilianTaskShowSchema,
  CS752_LilianTaskRewardSchema,
  SC751_LilianTaskShowSchema,
} from '#proto/task';
import { readEntries } from '../../../src/core/helpers/goods';
import { lilianTables } from '../../../src/modules/lilian/tables';
import { trialGoal } from '../../../src/modules/lilian/terms';
import { ID_LIlian } from '../../../src/modules/lilian/terms';
import { vipTables } from '../../../src/modules/vip/tables';
import { UIEnum } from '../../../src/ui/UIEnum';
import { propertyOf, setProperties } from '../amounts';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';
import { isOpen } from '../rules/systems';
import { claimableIn, keepUp, taskOf } from '../rules/taskBook';
import { handIn, type Task } from '../rules/tasks';
import { rowsOf } from '../tables';
import { setVipLevel } from './vip';

const trials = (player: Player) => player.keep<Task[]>('trials', () => []);
/**
 * The points live in the player's property, not in a record of their own, so rewards and this code
 * see the same number.
 */
const points = (player: Player) => propertyOf(player, PropertyType.lilian);

/** The VIP levels up to the next, as far as the player's own level reaches. */
const levelsInReach = ({ data, common }: Player) =>
  Object.values(rowsOf(vipTables.VIPMainVo)).filter(
    (row) => row.lv <= data.vipLv + 1 && row.isOpenAt(common.lv),
  );

/** Takes the levels that the points have earned, and goes on with the tasks. Answers whether anything has changed. */
function update(player: Player, deed?: Deed): boolean {
  if (!isOpen(player, ID_LIlian)) return false;
  const levels = levelsInReach(player);
  // The reach ends one level above the present one, so at most one level is found here. The points
  // are compared with needExp and not taken away here.
  const earned = levels.find(({ lv, needExp }) => lv > player.data.vipLv && points(player) >= needExp);
  if (earned) {
    setVipLevel(player, earned.lv);
    // Goes on level by level. With points enough for two more levels, the second call takes the
    // second one and the third call turns to the tasks. The deed is passed along, or it would be
    // lost to the tasks whenever a level is gained.
    update(player, deed);
    return true;
  }
  const rows = rowsOf(lilianTables.tbLilianTaskData);
  // Tasks of the levels already passed stay open together with those of the next one.
  const open = levels.flatMap(({ openTasks }) => openTasks.map((id) => ({ id, goal: trialGoal(rows[id]) })));
  return keepUp(player, trials(player), open, deed);
}

function show(player: Player) {
  player.send(SC751_LilianTaskShowSchema, {
    vipLv: player.data.vipLv,
    vipExp: points(player),
    taskList: trials(player),
  });
}

function updateAndShow(player: Player) {
  update(player);
  show(player);
}

export const messages = [
  on(CS751_LilianTaskShowSchema, updateAndShow),
  on(CS752_LilianTaskRewardSchema, (player, { taskId }) => {
    const task = taskOf(trials(player), taskId);
    const row = rowsOf(lilianTables.tbLilianTaskData)[taskId];
    // The task must be in the player's own list and have a row. After a successful hand-in the
    // update is needed, as the reward may have changed the points.
    if (task && row && handIn(player, task, readEntries(row.awardMagic, row.awardPars), 'trial'))
      updateAndShow(player);
  }),
];

export const rewards: Feature['rewards'] = {
  e_AddLilian(player, [count], times) {
    // With a count of "50" and 3 times, 150 points are added. The level isn't raised here; that
    // waits for the next update.
    setProperties(player, { [PropertyType.lilian]: points(player) + Number(count) * times });
    return true;
  },
};

export function happened(player: Player, deed: Deed) {
  // The update runs for a login too; just the message is held back then.
  if (update(player, deed) && deed.kind !== 'login') show(player);
}

export const redDots = (player: Player) => ({ [`${UIEnum.LI_LIAN}_0`]: claimableIn(trials(player)).length });
