/*
 * Leads a player through numbered courses, one at a time. Tasks of the running course yield
 * points, enough points finish it, and finishing raises `courseId` by one, which opens the tasks
 * of the next. Requests for the list and reported deeds both pass through `update`, which matches
 * the kept tasks to the table before they are shown. Points and tasks lie in the kept 'course'
 * record, the number of the last finished course in the player's own data.
 */
import { PropertyType } from '#proto/property';
import {
  CS770_CourseTaskShowSchema,
  CS771_CourseTaskRewardSchema,
  CS772_CourseCompleteSchema,
  SC770_CourseTaskShowSchema,
  SC771_CourseTaskRewardSchema,
  SC772_CourseCompleteSchema,
} from '#proto/task';
import { idOf, readEntries, readRewards } from '../../../src/core/helpers/goods';
import { courseTables, type TbCourse } from '../../../src/modules/course/tables';
import { courseGoal } from '../../../src/modules/course/terms';
import { ID_COURSE } from '../../../src/modules/course/terms';
import { tell } from '../amounts';
import { on } from '../feature';
import type { Player } from '../Player';
import { meets } from '../rules/conditions';
import type { Deed } from '../rules/deeds';
import { isOpen } from '../rules/systems';
import { keepUp, taskOf } from '../rules/taskBook';
import { handIn, type Task } from '../rules/tasks';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';

const TIP_SHORT_OF_POINTS = 17701;

/** `courseId` of the player's record is the last course that he has finished. */
const courseOf = ({ data }: Player): TbCourse | undefined =>
  rowsOf(courseTables.tbCourseData)[data.courseId + 1];
/**
 * Both belong to the running course alone and start anew with the next.
 */
const kept = (player: Player) => player.keep('course', () => ({ progress: 0, tasks: [] as Task[] }));
/**
 * After the last course there is no further row: the goal is then `Infinity`, so `courseId` cannot
 * run past the table.
 */
const canComplete = (player: Player) => kept(player).progress >= (courseOf(player)?.progress ?? Infinity);

/**
 * Without a deed it only matches the list to the rows that are open now. The result tells
 * `happened` whether the client needs a new list.
 */
function update(player: Player, deed?: Deed): boolean {
  if (!isOpen(player, ID_COURSE)) return false;
  // With `courseId` 0 these are the rows of course 1. Conditions are checked on each call, so
  // further tasks of the same course can join later.
  const open = Object.values(rowsOf(courseTables.tbCourseTaskData))
    .filter(
      (row) => row.courseId === player.data.courseId + 1 && meets(player, row.conditions1, row.parameter1),
    )
    .map((row) => ({ id: row.id, goal: courseGoal(row) }));
  return keepUp(player, kept(player).tasks, open, deed);
}

function show(player: Player) {
  const { progress, tasks } = kept(player);
  player.send(SC770_CourseTaskShowSchema, { courseId: player.data.courseId, progress, taskList: tasks });
}

export const messages = [
  on(CS770_CourseTaskShowSchema, (player) => {
    update(player);
    show(player);
  }),

  on(CS771_CourseTaskRewardSchema, (player, { taskId }) => {
    const task = taskOf(kept(player).tasks, taskId);
    const row = rowsOf(courseTables.tbCourseTaskData)[taskId];
    // `handIn` stands last because it settles the task; an unknown task or a missing row ends the
    // request before that, without a reply.
    if (!task || !row || !handIn(player, task, readEntries(row.rewardIF, row.rewardPars), 'course')) return;
    player.send(SC771_CourseTaskRewardSchema, {
      progress: (kept(player).progress += row.progressValue),
      taskData: task,
      itemList: readRewards(row.rewardIF, row.rewardPars).map((goods) => ({
        key: idOf(goods),
        value: goods.count,
      })),
    });
  }),

  on(CS772_CourseCompleteSchema, (player) => {
    if (!canComplete(player)) return tell(player, TIP_SHORT_OF_POINTS);
    const courseId = ++player.data.courseId;
    // Points beyond the goal lapse here. The old tasks must go before `update`, which fills the
    // same record for the new course.
    Object.assign(kept(player), { progress: 0, tasks: [] });
    sceneOf(player).change(player, { [PropertyType.courseId]: courseId });
    update(player);
    player.send(SC772_CourseCompleteSchema, { courseId });
  }),
];

export function happened(player: Player, deed: Deed) {
  // At login the tasks are brought up to date, but the list isn't sent.
  if (update(player, deed) && deed.kind !== 'login') show(player);
}

/** Those of the last course include the earlier ones'. */
export const attributes = ({ data }: Player) =>
  rowsOf(courseTables.tbCourseData)[data.courseId]?.propertys ?? [];
