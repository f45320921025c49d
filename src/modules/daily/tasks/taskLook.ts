import { TaskStatusEnum } from '#proto/task';
import { Lang } from '../../../core/Lang';
import { timesLeftOf } from '../activityRules';
import { BuyStatus, type HuoyueduTaskViewVo } from '../HuoyueduTaskViewVo';
import { UNCOUNTED } from '../tables';

const Text = { LEFT: 2076, UNLIMITED: 3835, BUYABLE: 3929, NOBILITY: 3930 };
const { NONE, ACCEPTED, COMPLETED, SUBMIT } = TaskStatusEnum;

/** How a task's row stands. */
export interface TaskLook {
  readonly progress: string;
  /** It still pays points, or has paid them all. */
  readonly showsPoints: boolean;
  readonly hasButton: boolean;
  /** It is done for today. */
  readonly isOver: boolean;
  /** What its button does. */
  readonly action: 'claim' | 'go' | 'nobility' | undefined;
}

export function taskLook(task: HuoyueduTaskViewVo): TaskLook {
  const { status, buyStatus, baseData } = task;
  const isClaimable = status === COMPLETED;
  if (!task.hasServerCount) {
    const left = timesLeft(task);
    const isOver = status === SUBMIT;
    // The last one may still be on its way, or have failed.
    const isSpent = status === ACCEPTED && left <= 0;
    return {
      progress: isOver || !baseData.isTasktype ? '' : timesText(left),
      showsPoints: baseData.isTasktype && status !== NONE && !(isClaimable && baseData.paysEachTime),
      hasButton: !isOver && !isSpent,
      isOver,
      action: isClaimable ? 'claim' : status === ACCEPTED && !isSpent ? 'go' : undefined,
    };
  }
  const isOver = buyStatus === BuyStatus.NOTHING;
  // Entries may be left when all points are earned: it promises none for them.
  const byEntries = isOver ? undefined : buyStatus === BuyStatus.NEEDS_NOBILITY ? 'nobility' : 'go';
  return {
    progress: entriesLeft(task),
    showsPoints: baseData.isTasktype && (isOver || status !== SUBMIT),
    hasButton: !isOver || isClaimable || status === SUBMIT,
    isOver,
    action: isClaimable ? 'claim' : byEntries,
  };
}

/** An attempt that failed is no more to be had, though it doesn't count. */
function timesLeft({ baseData: row, count }: HuoyueduTaskViewVo): number {
  if (!row.isTasktype || row.count === UNCOUNTED) return Infinity;
  return Math.min(row.count - count, timesLeftOf(row.condition_params));
}

const timesText = (left: number) =>
  left === Infinity ? Lang.get(Text.UNLIMITED) : Lang.get(Text.LEFT, left);

function entriesLeft({ buyStatus, countInfo: [count = 0, nobleLv] }: HuoyueduTaskViewVo): string {
  if (buyStatus === BuyStatus.LEFT) return Lang.get(Text.LEFT, count);
  if (buyStatus === BuyStatus.CAN_BUY) return `${Lang.get(Text.BUYABLE)}：${count}`;
  return buyStatus === BuyStatus.NEEDS_NOBILITY ? Lang.get(Text.NOBILITY, nobleLv, count) : '';
}
