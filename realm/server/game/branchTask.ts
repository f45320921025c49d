import {
  CS726_ClickZhiXianMissionSchema,
  CS727_ZhiXianTaskPushSchema,
  SC727_ZhiXianTaskPushSchema,
  TaskStatusEnum,
} from '#proto/task';
import { readEntries } from '../../../src/core/helpers/goods';
import { removeFrom } from '../../../src/core/helpers/lists';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import type { TbZhiXianTask } from '../../../src/core/tables/TbZhiXianTask';
import { goalOf } from '../../../src/core/tasks/Goal';
import { branchHunts, TaskConditionType } from '../../../src/core/tasks/TaskConditionType';
import { sceneTables } from '../../../src/world/scene/tables';
import { chapterEnds } from '../../content/tables/tasks/story';
import { on } from '../feature';
import type { Player } from '../Player';
import { meets } from '../rules/conditions';
import type { Deed } from '../rules/deeds';
import { advance, begin, handIn, hunts as isAbout, type Task } from '../rules/tasks';
import { rowsOf } from '../tables';

const branches = (player: Player) =>
  player.keep<{ held: Task[]; done: string[] }>('branchTasks', () => ({ held: [], done: [] }));
/** Those that somebody has asked him for, but that he couldn't do just then. */
const putOff = (player: Player) => player.keep<string[]>('branchTasksPutOff', () => []);
const rowOf = (id: string): TbZhiXianTask | undefined => rowsOf(sharedTables.tbZhiXianTaskData)[id];
const goal = (row: TbZhiXianTask) => goalOf(row.type, row.conditionpars);
const comesByItself = (row: TbZhiXianTask) => row.conditions.some(Boolean);

/** Nobody is sent back to prey so many levels below him: that task is as good as done. The client tells it by the kills that lack. */
const OUTGROWN = 30;

function isOutgrown(player: Player, row: TbZhiXianTask): boolean {
  const prey = rowsOf(sceneTables.monsterTemps)[goal(row).subject];
  // A task with somebody who asks for it, and thanks him afterwards, is never left out.
  if (!branchHunts.includes(row.type) || !prey || row.talk) return false;
  // Behind the first evening's story somebody always asks: what nobody does would only stand before that.
  const isOver =
    row.type === TaskConditionType.ZHI_XIAN_KILL && meets(player, ['checkTask'], [chapterEnds[0]]);
  return isOver || player.common.lv >= prey.lv + OUTGROWN;
}

/** Answers whether it has changed. */
function settle(player: Player, task: Task, row: TbZhiXianTask): boolean {
  if (task.status !== TaskStatusEnum.ACCEPTED || !isOutgrown(player, row)) return false;
  task.status = TaskStatusEnum.COMPLETED;
  return true;
}

/**
 * Of what moved an evening's chapter nobody begins to speak once the next one is told. What the first evening's leaves to do opens
 * systems, and stays.
 */
function isPast(player: Player, { talk, conditionParams: [behind] }: TbZhiXianTask): boolean {
  const chapter = talk ? chapterEnds.indexOf(behind) : 0;
  const next = chapterEnds[chapter + 1];
  return chapter > 0 && !!next && meets(player, ['checkTask'], [next]);
}

let offers: TbZhiXianTask[] | undefined;

function push(player: Player, taskList: Task[]) {
  if (taskList.length) player.send(SC727_ZhiXianTaskPushSchema, { taskList });
}

function take(player: Player, row: TbZhiXianTask): Task {
  const task = begin(player, row.id, goal(row));
  settle(player, task, row);
  branches(player).held.push(task);
  return task;
}

/**
 * For each branch in which the player holds nothing that he can do now: its first task that he can, and has not done. What he
 * held comes again when it can be done.
 */
function takeNew(player: Player): Task[] {
  offers ??= Object.values(rowsOf(sharedTables.tbZhiXianTaskData))
    .filter(comesByItself)
    .sort((a, b) => a.sort - b.sort);
  const { held, done } = branches(player);
  const mayDo = (row: TbZhiXianTask) => meets(player, row.conditions, row.conditionParams);
  const isAskedFor = (row: TbZhiXianTask) =>
    !done.includes(row.id) && mayDo(row) && (putOff(player).includes(row.id) || !isPast(player, row));
  const heldOf = (type: number) =>
    held.find(({ id }) => rowOf(id)?.type === type && comesByItself(rowOf(id)!));
  const taken: Task[] = [];
  for (const type of new Set(offers.map((row) => row.type))) {
    const before = heldOf(type);
    if (before && (before.status === TaskStatusEnum.COMPLETED || mayDo(rowOf(before.id)!))) continue;
    const row = offers.find((one) => one.type === type && isAskedFor(one));
    if (!row) continue;
    if (before) {
      removeFrom(held, before);
      putOff(player).push(before.id);
    }
    removeFrom(putOff(player), row.id);
    taken.push(take(player, row));
  }
  return taken;
}

/** Gives a task that has no conditions of its own, such as one that guides to a rebirth; each only once. */
export function giveBranchTask(player: Player, id: string) {
  const { held, done } = branches(player);
  const row = rowOf(id);
  if (row && !done.includes(id) && !held.some((task) => task.id === id)) push(player, [take(player, row)]);
}

/** The next of its branch follows; where he has done or outgrown that too, one press is enough for all. */
function submit(player: Player, taskId: string) {
  const { held, done } = branches(player);
  const task = held.find(({ id }) => id === taskId);
  const row = rowOf(taskId);
  if (!task || !row || !handIn(player, task, readEntries(row.rewards, row.rewardParams), 'branch')) return;
  removeFrom(held, task);
  done.push(taskId);
  const next = takeNew(player);
  push(player, [task, ...next]);
  for (const { id, status } of next)
    if (status === TaskStatusEnum.COMPLETED && rowOf(id)?.type === row.type) submit(player, id);
}

export function happened(player: Player, deed: Deed) {
  const changed = branches(player).held.filter((task) => {
    const row = rowOf(task.id);
    return row && (advance(player, task, goal(row), deed) || settle(player, task, row));
  });
  push(player, [...changed, ...takeNew(player)]);
}

export const hunts = (player: Player, monsterId: string) =>
  branches(player).held.some((task) => {
    const row = rowOf(task.id);
    return !!row && isAbout(task, goal(row), monsterId);
  });

export const messages = [
  on(CS727_ZhiXianTaskPushSchema, (player) => {
    takeNew(player);
    for (const task of branches(player).held) {
      const row = rowOf(task.id);
      if (row) settle(player, task, row);
    }
    player.send(SC727_ZhiXianTaskPushSchema, {
      taskList: branches(player).held.filter(({ id }) => rowOf(id)),
    });
  }),

  on(CS726_ClickZhiXianMissionSchema, (player, { taskId }) => submit(player, taskId)),
];
