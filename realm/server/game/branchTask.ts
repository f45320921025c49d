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
import { advance, begin, handIn, type Task } from '../rules/tasks';
import { rowsOf } from '../tables';

const branches = (player: Player) =>
  player.keep<{ held: Task[]; done: string[] }>('branchTasks', () => ({ held: [], done: [] }));
const rowOf = (id: string): TbZhiXianTask | undefined => rowsOf(sharedTables.tbZhiXianTaskData)[id];
const goal = (row: TbZhiXianTask) => goalOf(row.type, row.conditionpars);
const comesByItself = (row: TbZhiXianTask) => row.conditions.some(Boolean);

/** Nobody is sent back to prey so many levels below him: that task is as good as done. The client tells it by the kills that lack. */
const OUTGROWN = 30;

/** A chapter, the first evening's being 0. */
const isTold = (player: Player, chapter: number) => meets(player, ['checkTask'], [chapterEnds[chapter]]);

function isOutgrown(player: Player, row: TbZhiXianTask): boolean {
  const prey = rowsOf(sceneTables.monsterTemps)[goal(row).subject];
  if (!branchHunts.includes(row.type) || !prey) return false;
  // Behind the first evening's story somebody always asks for it: what nobody does would only stand before that.
  const isForNobody = row.type === TaskConditionType.ZHI_XIAN_KILL && !row.talk;
  const isOver = isForNobody && isTold(player, 0);
  return isOver || player.common.lv >= prey.lv + OUTGROWN;
}

/** Answers whether it has changed. */
function settle(player: Player, task: Task, row: TbZhiXianTask): boolean {
  if (task.status !== TaskStatusEnum.ACCEPTED || !isOutgrown(player, row)) return false;
  task.status = TaskStatusEnum.COMPLETED;
  return true;
}

/** What an evening's chapter has left to do gives way once the next one is told. The first evening's opens systems, and stays. */
function isPast(player: Player, { talk, conditionParams: [behind] }: TbZhiXianTask): boolean {
  const chapter = talk ? chapterEnds.indexOf(behind) : 0;
  return chapter > 0 && chapter < chapterEnds.length - 1 && isTold(player, chapter + 1);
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

/** For each branch in which the player holds nothing: its first task that he has not done and may have. */
function takeNew(player: Player): Task[] {
  offers ??= Object.values(rowsOf(sharedTables.tbZhiXianTaskData))
    .filter(comesByItself)
    .sort((a, b) => a.sort - b.sort);
  const { held, done } = branches(player);
  const holds = (row: TbZhiXianTask) =>
    held.some(
      ({ id, status }) => id === row.id && (status === TaskStatusEnum.COMPLETED || !isPast(player, row)),
    );
  const busy = new Set(offers.filter(holds).map(({ type }) => type));
  const taken: Task[] = [];
  for (const row of offers) {
    if (busy.has(row.type) || done.includes(row.id) || isPast(player, row)) continue;
    if (!meets(player, row.conditions, row.conditionParams)) continue;
    busy.add(row.type);
    const past = held.findIndex(({ id }) => rowOf(id)?.type === row.type && comesByItself(rowOf(id)!));
    if (past >= 0) done.push(held.splice(past, 1)[0].id);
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
