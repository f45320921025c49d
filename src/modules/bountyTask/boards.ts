/*
 * Turns the state of the model into what the bounty windows draw. A board function takes a
 * snapshot of one kind of task, and `entriesOf` makes the rows of the list from it, the taken one
 * first. The buttons of a row lead back through the board's `accept` and `submit` to the model or
 * the proxy. The values of a board don't follow the model, so a new one is needed for each redraw.
 */
import { TaskStatusEnum } from '#proto/task';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { goalOf } from '../../core/tasks/Goal';
import type { TaskState } from '../../core/tasks/TaskVo';
import { UIEnum } from '../../ui/UIEnum';
import type { TaskEntry } from '../../ui/widgets/TaskRow';
import { BountyTaskProxy } from './BountyTaskProxy';
import { type BountyTaskVo, mayTake, offersFor } from './tables';
import { TIP_OTHER_BOUNTY } from './terms';

/** One of the two kinds of tasks, as it stands now. */
export interface Board {
  readonly title: string;
  readonly hint: string;
  readonly banner: string;
  /** The id of who asks for what he has taken, or for the first on offer. */
  readonly asks?: string;
  readonly rows: Record<string, BountyTaskVo>;
  /**
   * May be there with a status of zero, which `entriesOf` counts as nothing taken.
   */
  readonly task: TaskState | undefined;
  readonly done: number;
  /**
   * How many he may finish in a day: the first number of a game setting, which is 10 where the
   * server sends none.
   */
  readonly limit: number;
  /**
   * For a bounty this also sends him off to it once the server has answered; for a task to recycle
   * it only asks the server.
   */
  accept(id: string): void;
  submit(): void;
}

/** The main line may have led him here in the middle of its tale: the board says what for. */
export function wishOfStory(): string {
  const { curTaskVo: task, linkVos, mainTaskStatus } = Global.model.user;
  // Without a task the left side is undefined, so no link is looked up and the result is an empty
  // string.
  const link = task?.link1.toLowerCase() === GameEnum.LINK ? linkVos[Number(task.linkpars1[0])] : undefined;
  // Both must hold: the story's task is still running, and its link opens this very window.
  const isWanted = mainTaskStatus === TaskStatusEnum.ACCEPTED && link?.magicPars[0] === UIEnum.BOUNTY_TASK;
  // `task` can't be missing here, since a link is only found through it.
  return isWanted ? `主线“${task!.title}”：${task!.accept}` : '';
}

export function bountyBoard(): Board {
  // The hint goes by urgency: what the story wants, then the thanks for the last bounty, then the
  // general rule.
  const { bountyTask: model, user } = Global.model;
  const rows = model.bountyIdTask;
  const taken = model.getTaskRow(model.curBountyTask?.id ?? '');
  return {
    title: '悬赏任务',
    hint: wishOfStory() || model.thanks.bounty || '一次只接一张榜文，事成之后即可领赏。',
    banner: 'BountyTask/bounty.png',
    asks: model.whoAsks(taken ?? offersFor(rows, user.lv, model.bountyTaskCount)[0]),
    rows,
    task: model.curBountyTask,
    done: model.bountyTaskCount,
    limit: model.dayLimit,
    accept: (id) => model.accept(id),
    submit: () => BountyTaskProxy.instance.submitBountyTask(),
  };
}

/**
 * Names nobody in `asks`, so the window clears its figure and leaves the name empty.
 */
export function recycleBoard(): Board {
  const { bountyTask: model } = Global.model;
  return {
    title: '回收任务',
    hint: model.thanks.recycle || '一次只接一份委托，接下之后回收的装备才会计数。',
    banner: 'BountyTask/recycle.png',
    rows: model.recycleIdTask,
    task: model.curRecycleTask,
    done: model.recycleTaskCount,
    limit: model.recycleLimit,
    accept: (id) => BountyTaskProxy.instance.acceptRecycleTask(id),
    submit: () => BountyTaskProxy.instance.submitRecycleTask(),
  };
}

/** The task that was taken, which may be one of a lower level, and then what else is on offer. */
export function entriesOf(board: Board): TaskEntry[] {
  const { bountyTask, tips, user } = Global.model;
  const task = board.task?.status ? board.task : undefined;
  // Stays undefined also for an id that the table doesn't have; then only the offers are listed.
  const taken = task && board.rows[task.id];
  // At 10 done of 10 this is false: the offers stay in the list, but get no `go`.
  const isFree = board.done < board.limit && mayTake(board.rows, user.lv, task);
  const entry = (row: BountyTaskVo) => ({
    title: `${row.title}\u3000${row.accept}`,
    says: bountyTask.asksFor(row),
    target: goalOf(row.conditiontype, row.conditionpars).target,
    rewards: [row.rewardIF, row.rewardPars] as const,
    claim: board.submit,
  });
  const accept = (id: string) => {
    // With 8 counted on the taken task he is asked first, and the tip names the 8; with 0, or
    // nothing taken, the new one is accepted at once.
    const count = taken && task?.completedCount;
    if (count) tips.showTip(TIP_OTHER_BOUNTY, (yes) => yes && board.accept(id), count);
    else board.accept(id);
  };
  // The taken row may be among the offers and would then be listed twice. It is told apart by
  // identity, so both must come from `board.rows`.
  const offers = offersFor(board.rows, user.lv, board.done)
    .filter((row) => row !== taken)
    .map((row) => ({
      ...entry(row),
      status: TaskStatusEnum.NONE,
      count: 0,
      goLabel: taken && isFree ? '改接' : '接取',
      go: isFree ? () => accept(row.id) : undefined,
    }));
  if (!taken) return offers;
  const go = () => bountyTask.follow(taken);
  // The order matters: `BountyTaskTrackTip` shows the first entry alone.
  return [
    { ...entry(taken), note: '已接取', status: task.status, count: task.completedCount, go },
    ...offers,
  ];
}
