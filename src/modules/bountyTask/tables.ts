import { TaskStatusEnum } from '#proto/task';
import { i32, i8, list, lists, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import type { TaskState } from '../../core/tasks/TaskVo';

/** A bounty, or a task to recycle. */
export class BountyTaskVo extends record({
  id: str,
  /** It is on offer from this level on, until there are tasks for a higher one. */
  level: i32,
  title: str,
  conditiontype: i8,
  conditionpars: list(','),
  /** What the task panel says while it runs, and when it is done. */
  accept: str,
  completed: str,
  link: names('link', i32),
  rewardIF: list(';'),
  rewardPars: lists(';', ','),
  /** Who asks for it, how, and what he says when it is done: each time the next. */
  tales: lists(';', '|'),
}) {}

export const bountyTables = {
  bountyIdTask: byKey('task_bounty_1', BountyTaskVo),
  recycleIdTask: byKey('task_bounty_2', BountyTaskVo),
};

/** Keys of the game's settings. Each holds four numbers: first how many tasks a day has, fourth the level they need. */
export const BOUNTY_SETTING = 'BountyTask';
export const RECYCLE_SETTING = 'RecycleTask';

/** The kind of the notice button that stands while the player holds a bounty. */
export const BOUNTY_NOTICE = 50_031;

/** Those of the highest level that the player has reached. */
function rowsFor(rows: Record<string, BountyTaskVo>, lv: number): BountyTaskVo[] {
  const reached = Object.values(rows).filter(({ level }) => level <= lv);
  const highest = Math.max(...reached.map(({ level }) => level));
  return reached.filter(({ level }) => level === highest);
}

/** One under each title: after each that he has done today the next. */
export function offersFor(rows: Record<string, BountyTaskVo>, lv: number, done: number): BountyTaskVo[] {
  const all = rowsFor(rows, lv);
  return Array.from(new Set(all.map(({ title }) => title)), (title) => {
    const sheet = all.filter((row) => row.title === title);
    return sheet[done % sheet.length];
  });
}

/** Whether he may take one of the offers: he holds none, or is not done with one that the board no longer has. */
export function mayTake(rows: Record<string, BountyTaskVo>, lv: number, held?: TaskState): boolean {
  const row = rows[held?.id ?? ''];
  return !row || (held?.status === TaskStatusEnum.ACCEPTED && !rowsFor(rows, lv).includes(row));
}
