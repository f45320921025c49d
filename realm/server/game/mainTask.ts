import { create } from '@bufbuild/protobuf';
import { CS701_ClickTaskSchema, SC701_ClickTaskSchema, TaskDataSchema, TaskStatusEnum } from '#proto/task';
import { TIP_BAG_FULL } from '../../../src/core/commonWords';
import { readEntries } from '../../../src/core/helpers/goods';
import type { TaskBaseVo } from '../../../src/core/tables/TaskBaseVo';
import { goalOf } from '../../../src/core/tasks/Goal';
import { TaskConditionType } from '../../../src/core/tasks/TaskConditionType';
import { userTables } from '../../../src/modules/user/tables';
import { sceneTables } from '../../../src/world/scene/tables';
import { maps } from '../../content/maps';
import { refuse } from '../amounts';
import { type Feature, on } from '../feature';
import type { Use } from '../items/uses';
import type { Player } from '../Player';
import type { Command } from '../rules/commands';
import type { Deed } from '../rules/deeds';
import * as tasks from '../rules/tasks';
import { advance, begin, handIn } from '../rules/tasks';
import { items, trade } from '../rules/trade';
import { isNear } from '../scene/isNear';
import { rowsOf } from '../tables';

const TIP_TOO_FAR = 17001;

const rowOf = (id = ''): TaskBaseVo | undefined => rowsOf(userTables.taskVos)[id];
const goal = (row: TaskBaseVo) => goalOf(row.conditiontype, row.conditionpars);

function show(player: Player) {
  const { id, status, completedCount } = player.state.taskData!;
  player.send(SC701_ClickTaskSchema, { id, status, completedCount });
}

function take(player: Player, row: TaskBaseVo) {
  player.state.taskData = create(TaskDataSchema, begin(player, row.id, goal(row)));
}

/** What he has done of all that the line will ask him to try: the day's entries may be gone by the time that it asks. */
const triedBy = (player: Player) => player.keep('tried', (): string[] => []);

let errands: Set<string> | undefined;

function noteTried(player: Player, deed: Deed) {
  errands ??= new Set(
    Object.values(rowsOf(userTables.taskVos))
      .filter(({ conditiontype }) => conditiontype === TaskConditionType.TRIED)
      .map((row) => goal(row).subject),
  );
  const name = nameOf(deed);
  if (errands.has(name) && !triedBy(player).includes(name)) triedBy(player).push(name);
}

function nameOf(deed: Deed): string {
  if (deed.kind === 'dungeon') return `dungeon:${maps.find(({ id }) => id === deed.mapId)?.config?.copyType}`;
  // Each mount is a ladder of its own; the line asks for any.
  if (deed.kind === 'raise') return `raise:${deed.ladder.replace(/^horse\d+$/, 'horse1')}`;
  return deed.kind === 'task' ? `task:${deed.of}` : deed.kind;
}

export const goals: Feature['goals'] = {
  [TaskConditionType.TRIED]: { stands: (player, name) => Number(triedBy(player).includes(name)) },
};

export function happened(player: Player, deed?: Deed) {
  if (deed) noteTried(player, deed);
  const task = player.state.taskData;
  const row = rowOf(task?.id);
  if (task && row && advance(player, task, goal(row), deed)) settle(player, row);
}

export function hunts(player: Player, monsterId: string): boolean {
  const task = player.state.taskData;
  const row = rowOf(task?.id);
  return !!row && tasks.hunts(task, goal(row), monsterId);
}

/** Tells how his task stands. One that nobody takes in is rewarded on the spot; with a full bag, a click asks again. */
function settle(player: Player, row: TaskBaseVo) {
  show(player);
  if (!row.npc && player.state.taskData?.status === TaskStatusEnum.COMPLETED) submit(player, row);
}

function submit(player: Player, row: TaskBaseVo) {
  if (handIn(player, player.state.taskData!, readEntries(row.rewardIF, row.rewardPars), 'main'))
    goOn(player, row);
}

function goOn(player: Player, row: TaskBaseVo) {
  const next = rowOf(row.next);
  if (!next) return show(player);
  take(player, next);
  settle(player, next);
}

/** A newcomer's first task may be done from the start, and the line may have grown since somebody came to its end. */
export function enter(player: Player) {
  const { id, status } = player.state.taskData ?? {};
  const row = rowOf(id);
  if (row && status === TaskStatusEnum.SUBMIT) goOn(player, row);
  else happened(player);
}

export const messages = [
  on(CS701_ClickTaskSchema, (player, { taskId }) => {
    const task = player.state.taskData;
    const row = rowOf(taskId);
    if (!row || task?.id !== taskId) return;
    const npc = rowsOf(sceneTables.npcVos)[row.npc];
    if (npc && !isNear(player, npc.map, npc.commonData.point))
      return void refuse(player, TIP_TOO_FAR, npc.name);
    submit(player, row);
  }),
];

export const uses: Record<string, Use> = {
  /** "E1,E2;E3,E4": of the lists, that of the player's job. */
  M_JobItems(player, parameter, times) {
    const ids = parameter.split(';')[player.data.vocation - 1].split(',');
    return trade(
      player,
      [],
      ids.map((id) => items(id)),
      { times },
    )
      ? 0
      : TIP_BAG_FULL;
  },
};

export const commands: Record<string, Command> = {
  /** "@task ID": that task of the main line, just begun. */
  task(player, id) {
    const row = rowOf(id);
    if (!row) return false;
    take(player, row);
    settle(player, row);
    return true;
  },
};
