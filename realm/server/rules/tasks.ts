// The one engine of all tasks. A feature keeps its own as plain data, and tells its client of what has changed:
//
//     const task = begin(player, row.id, goalOf(row.conditiontype, row.conditionpars));
//     export const happened = (player, deed) => advance(player, task, goal, deed) && show(player);
//     if (handIn(player, task, readEntries(row.rewardIF, row.rewardPars), 'bounty')) …
import { TaskStatusEnum } from '#proto/task';
import type { Goal } from '../../../src/core/tasks/Goal';
import { TaskConditionType as Condition } from '../../../src/core/tasks/TaskConditionType';
import { userTables } from '../../../src/modules/user/tables';
import type { Player } from '../Player';
import { rowsOf } from '../tables';
import { type Deed, did } from './deeds';
import { type Terms, trade } from './trade';

/** Fits into messages as `TaskData`. */
export interface Task {
  id: string;
  status: TaskStatusEnum;
  completedCount: number;
}

/**
 * How a kind of goal is reached: by deeds since the task began, each of which adds to those `before` it, or by how the player
 * stands, whenever he got there.
 */
export type Measure =
  | { counts(deed: Deed, subject: string, before: number): number }
  | { stands(player: Player, subject: string): number };

declare module '../feature' {
  interface Feature {
    /** The goals that only this feature can measure, by their `TaskConditionType`. */
    goals?: Record<number, Measure>;
  }
}

declare module './deeds' {
  interface Deeds {
    /** A task was handed in; `of` is its kind: "main", "branch", "bounty" … */
    task: { of: string; id: string };
  }
}

type DeedOf<K> = Extract<Deed, { kind: K }>;
const isOf = <K extends Deed['kind']>(deed: Deed, kind: K): deed is DeedOf<K> => deed.kind === kind;

/** Deeds of a kind, each with whom it is about and for how much it counts: `deeds('kill', (one) => [one.monsterId, 1])`. */
export function deeds<K extends Deed['kind']>(
  kind: K,
  read: (deed: DeedOf<K>) => [subject: string, count: number] = () => ['', 1],
): Measure {
  return {
    counts(deed, subject) {
      if (!isOf(deed, kind)) return 0;
      const [about, count] = read(deed);
      return !subject || subject === about ? count : 0;
    },
  };
}

function mainTasksDone({ state: { taskData } }: Player): number {
  const place = rowsOf(userTables.taskVos)[taskData?.id ?? '']?.sortID ?? 1;
  return taskData?.status === TaskStatusEnum.SUBMIT ? place : place - 1;
}

const measures: Record<number, Measure | undefined> = {};
const measure = (types: number[], how: Measure) => types.forEach((type) => (measures[type] = how));

measure([Condition.TALK, Condition.ZHI_XIAN_TALK], { stands: () => Infinity });
measure([Condition.LEVEL, Condition.ZHI_XIAN_LEVEL], { stands: ({ common }) => common.lv });
measure([Condition.POWER, Condition.ZHI_XIAN_POWER], { stands: ({ state }) => state.power });
measure([Condition.MAIN_TASK], { stands: mainTasksDone });
measure(
  [Condition.KILL, Condition.ZHI_XIAN_KILL],
  deeds('kill', ({ monsterId }) => [monsterId, 1]),
);
measure(
  [Condition.COPY, Condition.ZHI_XIAN_COPY],
  deeds('dungeon', ({ mapId }) => [mapId, 1]),
);
measure(
  [Condition.PURCHASE],
  deeds('purchase', ({ shopId, count }) => [shopId, count]),
);
measure(
  [Condition.GAIN],
  deeds('gain', ({ id, count }) => [id, count]),
);
measure(
  [Condition.SPEND],
  deeds('spend', ({ id, count }) => [id, count]),
);
measure(
  [Condition.TOP_UP],
  deeds('topUp', ({ giftId, gold }) => [giftId, gold]),
);
measure(
  [Condition.HAND_IN],
  deeds('task', ({ of }) => [of, 1]),
);

/** Whether a task that runs asks for a monster's life. */
export const hunts = (task: Task | undefined, { type, subject }: Goal, monsterId: string) =>
  task?.status === TaskStatusEnum.ACCEPTED &&
  (type === Condition.KILL || type === Condition.ZHI_XIAN_KILL) &&
  subject === monsterId;

/** A task just taken; done already if the player stands where it asks. */
export function begin(player: Player, id: string, goal: Goal): Task {
  const task = { id, status: TaskStatusEnum.ACCEPTED, completedCount: 0 };
  advance(player, task, goal);
  return task;
}

const measureOf = ({ game }: Player, { type }: Goal) => game.named('goals', String(type)) ?? measures[type];

/** By how much a deed brings a goal nearer, whatever of that it still needs. */
export function worthOf(player: Player, goal: Goal, deed: Deed): number {
  const how = measureOf(player, goal);
  return how && 'counts' in how ? how.counts(deed, goal.subject, 0) : 0;
}

/** Counts a deed for a running task, and looks at how the player stands. Answers whether the task has changed. */
export function advance(player: Player, task: Task, goal: Goal, deed?: Deed): boolean {
  const { type, subject, target } = goal;
  const how = measureOf(player, goal);
  if (task.status !== TaskStatusEnum.ACCEPTED || !how) return false;
  const reached =
    'stands' in how
      ? how.stands(player, subject)
      : task.completedCount + (deed ? how.counts(deed, subject, task.completedCount) : 0);
  const count = Math.min(reached, target);
  if (count === task.completedCount && count < target) return false;
  // A talk has nothing to count, and the client's guide knows only tasks without progress.
  task.completedCount = type === Condition.TALK ? 0 : count;
  if (count === target) task.status = TaskStatusEnum.COMPLETED;
  return true;
}

/** Rewards a task that is done, once. With a full bag it says so, and the task stays as it is. */
export function handIn(player: Player, task: Task, reward: Terms, of: string): boolean {
  if (task.status !== TaskStatusEnum.COMPLETED) return false;
  if (!trade(player, [], reward)) return false;
  task.status = TaskStatusEnum.SUBMIT;
  did(player, { kind: 'task', of, id: task.id });
  player.game.turn.mustSave();
  return true;
}
