// The tasks that count the pieces a player wears, and their stars.
import { TaskStatusEnum } from '#proto/task';
import {
  CS2100_ZsRecycleEquipCollectInfoSchema,
  CS2101_ZsRecycleEquipCollectReceiveSchema,
  SC2100_ZsRecycleEquipCollectInfoSchema,
  SC2101_ZsRecycleEquipCollectReceiveSchema,
} from '#proto/zsrecycle';
import { GameEnum } from '../../../../src/core/GameEnum';
import { readEntries } from '../../../../src/core/helpers/goods';
import {
  Collect,
  type EquipCollectionTaskVo,
  goldRecoveryTables,
  LogKind,
} from '../../../../src/modules/goldRecovery/tables';
import { on } from '../../feature';
import type { Player } from '../../Player';
import { demandOpen } from '../../rules/systems';
import { trade } from '../../rules/trade';
import { rowsOf } from '../../tables';
import { levelAt, type Place, wornPlaces } from '../forging/slots';
import { enterGain } from './ledger';

const tasks = () => rowsOf(goldRecoveryTables.equipCollectionTask);
/**
 * Ids of the tasks already paid; an id in this list is what prevents a second payment.
 */
const claimed = (player: Player) => player.keep('collectionTasks', (): number[] => []);

function stateOf(player: Player, task: EquipCollectionTaskVo, worn: readonly Place[]) {
  const places = worn.filter(({ zhuanshengLv }) => zhuanshengLv === task.zsLevel);
  // Three worn places of the right level with 2, 0 and 5 stars count 7 for a task about stars and
  // 3 for a task about pieces.
  const completedCount =
    task.conditions === Collect.STARS
      ? places.reduce((sum, place) => sum + levelAt(player, 'star', place), 0)
      : places.length;
  // A paid task stays SUBMIT even if the pieces come off and the count drops below the target,
  // because the list of claimed ids is asked first.
  const unclaimed = completedCount >= task.target ? TaskStatusEnum.COMPLETED : TaskStatusEnum.ACCEPTED;
  return {
    id: task.id,
    completedCount,
    status: claimed(player).includes(task.id) ? TaskStatusEnum.SUBMIT : unclaimed,
  };
}

function statesOf(player: Player) {
  const worn = wornPlaces(player);
  return Object.values(tasks()).map((task) => stateOf(player, task, worn));
}

export const claimableTasks = (player: Player) =>
  statesOf(player).filter(({ status }) => status === TaskStatusEnum.COMPLETED);

export const collectionMessages = [
  on(CS2100_ZsRecycleEquipCollectInfoSchema, (player) =>
    player.send(SC2100_ZsRecycleEquipCollectInfoSchema, { taskList: statesOf(player) }),
  ),

  on(CS2101_ZsRecycleEquipCollectReceiveSchema, (player, { taskId }) => {
    // The state is worked out anew from what he wears now. This also turns away unknown, unreached
    // and already paid ids, so the lookup below finds its row.
    if (
      !demandOpen(player, GameEnum.ID_GOLD_RECOVERY) ||
      !claimableTasks(player).some(({ id }) => id === taskId)
    )
      return;
    const task = tasks()[taskId];
    // The id is recorded only after the payment went through; after a failed trade the task can
    // still be claimed.
    if (!trade(player, [], readEntries(task.rewards, task.rewardParams))) return;
    claimed(player).push(taskId);
    // The ledger takes rewardParams as one plain number, which requires the reward to be a single
    // entry of gold.
    enterGain(player, { type: LogKind.TASK, params: [String(taskId)], gold: Number(task.rewardParams) });
    player.send(SC2101_ZsRecycleEquipCollectReceiveSchema, { taskId });
  }),
];
