import { TaskStatusEnum } from '#proto/task';
import type { ZhuanShengTaskData } from '#proto/zhuansheng';
import { Global } from '../../core/Global';
import { readLater } from '../../core/tables/readLater';
import { Trace } from '../../core/Trace';
import { RebirthStep, type ZhuanshengStepVo, zhuanshengTables } from './tables';

/** Added to a task's id for its place in the list. */
const Rank = { DONE: 0, RUNNING: 2000, HANDED_IN: 3000, USED_UP: 4000 };

/** The rebirths, and the player's run towards his next. */
export class ZhuanshengModel extends readLater(zhuanshengTables) {
  zhuanshengStep: number = RebirthStep.UNKNOWN;
  /** The stage, from 1, and the points earned in it. */
  zhuanshengTaskStep = 1;
  zhuanshengTaskStepPoint = 0;
  /** `ACCEPTED`: the stage's reward waits; `COMPLETED`: it is taken. */
  zhuanshengTaskStepStatus = TaskStatusEnum.NONE;
  /** Rounds done, by task. */
  zhuanshengTaskRound: Record<number, number | undefined> = {};
  zhuanshengTask: ZhuanShengTaskData[] = [];

  /** A stage of the player's own run; by default the one that he is in. */
  getStage(stage = this.zhuanshengTaskStep): ZhuanshengStepVo | undefined {
    return this.zhuanshengStepVos[`${Global.model.user.userData!.zhuanshengLv}_${stage}`];
  }

  get hasReachedTarget(): boolean {
    return this.zhuanshengTaskStepPoint >= (this.getStage()?.targetPoint ?? Infinity);
  }

  isUsedUp(taskId: number): boolean {
    return (this.zhuanshengTaskRound[taskId] ?? 0) >= this.zhuanshengTaskVos[taskId].roundCount;
  }

  /** The rounds must have been set: they decide on the order. */
  setTasks(tasks: readonly ZhuanShengTaskData[]) {
    const known = tasks.filter(({ id }) => {
      if (!this.zhuanshengTaskVos[id]) Trace.log(`服务器下发了不存在的转生任务：${id}`);
      return id in this.zhuanshengTaskVos;
    });
    this.zhuanshengTask = known.sort((a, b) => this.rankOf(a) + a.id - this.rankOf(b) - b.id);
  }

  private rankOf({ id, status }: ZhuanShengTaskData): number {
    if (status === TaskStatusEnum.COMPLETED) return Rank.DONE;
    if (this.isUsedUp(id)) return Rank.USED_UP;
    return status === TaskStatusEnum.SUBMIT ? Rank.HANDED_IN : Rank.RUNNING;
  }
}
