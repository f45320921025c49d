// For features whose tasks all run side by side, each once: courses, trials, targets, the day's tasks.
import { TaskStatusEnum } from '#proto/task';
import type { Goal } from '../../../src/core/tasks/Goal';
import type { Player } from '../Player';
import type { Deed } from './deeds';
import { advance, begin, type Task } from './tasks';

/**
 * Begins those of the open tasks that the book lacks, and counts a deed for the others: the deed that opens a task
 * does not count for it. Answers whether the book has changed.
 */
export function keepUp(
  player: Player,
  book: Task[],
  open: readonly { id: string; goal: Goal }[],
  deed?: Deed,
): boolean {
  let hasChanged = false;
  for (const { id, goal } of open) {
    const task = taskOf(book, id);
    if (!task) book.push(begin(player, id, goal));
    if (!task || advance(player, task, goal, deed)) hasChanged = true;
  }
  return hasChanged;
}

export const taskOf = (book: readonly Task[], id: string | number) =>
  book.find((task) => task.id === String(id));

export const claimableIn = (book: readonly Task[]) =>
  book.filter(({ status }) => status === TaskStatusEnum.COMPLETED);
