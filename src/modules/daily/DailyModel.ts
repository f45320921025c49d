import type { HuoYueDuTaskData } from '#proto/huoyuedu';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { single } from '../../core/single';
import { readLater } from '../../core/tables/readLater';
import { activityRule } from './activityRules';
import type { HuodongTempVo } from './HuodongTempVo';
import { HuoyueduTaskViewVo } from './HuoyueduTaskViewVo';
import { dailyTables } from './tables';

export type TaskNews = Pick<HuoYueDuTaskData, 'id' | 'status' | 'completedCount'>;

const TIP_NOT_OPEN = 1584;

/** What the server has told of the day's play: activity points and timed activities. */
export class DailyModel extends readLater(dailyTables) {
  static get instance(): DailyModel {
    return single(DailyModel);
  }

  // ---------------------------------------------------------------- activity points

  curOfficeLv = -1;
  curOfficeAwardIndex = -1;
  /** The points of all days, and of this one. */
  curTotalHuoyuedu = -1;
  dailyHuoyuedu = -1;
  /** The chests that were claimed today, by their `value`. */
  dayRewardMark: readonly number[] = [];

  protected _tasks: Map<number, HuoyueduTaskViewVo> | undefined;

  /** The counts are by task. A task that they leave out keeps what it had. */
  initTaskDatas(
    taskList: readonly TaskNews[],
    left: ReadonlyMap<number, number>,
    buyable: ReadonlyMap<number, number>,
  ) {
    const tasks = (this._tasks ??= new Map(
      Object.values(this.huoyueduTaskVos)
        .filter(({ sort }) => sort)
        .map((row) => [row.id, new HuoyueduTaskViewVo(row)]),
    ));
    for (const [id, count] of left) {
      const task = tasks.get(id);
      if (task?.hasServerCount) task.setCounts(count, buyable.get(id) ?? 0);
    }
    for (const { id, status, completedCount } of taskList) {
      const task = tasks.get(id);
      if (!task) continue;
      contributions.dailyCounts?.[task.baseData.taskType]?.(completedCount);
      if (task.baseData.isOpen) task.status = status;
      task.count = completedCount;
    }
  }

  /** None before the server has told. */
  get taskDatas(): HuoyueduTaskViewVo[] {
    return [...(this._tasks?.values() ?? [])].sort((a, b) => a.realSort - b.realSort);
  }

  getTaskCount(id: number): number {
    return this._tasks?.get(id)?.count ?? 0;
  }

  /** The points that a timed activity brings. */
  getLimitActivity(id: string): number {
    return Object.values(this.huoyueduTaskVos).find((row) => row.condition_params === id)?.add ?? 0;
  }

  /** Of the chests, ascending. */
  get awardValues(): number[] {
    return Object.values(this.huoyueduAwardVos).map(({ value }) => value);
  }

  // ---------------------------------------------------------------- timed activities

  /** Activities whose buttons the server has closed. */
  readonly serverCloseStatus = new Set<string>();

  private _sought = '';

  /** The list of timed activities opens next time with this one chosen. */
  seekActivity(id: string) {
    this._sought = id;
    MessageManager.event(EventEnum.ACTIVITY_FOLLOWED, id);
  }

  takeSought(): string {
    const id = this._sought;
    this._sought = '';
    return id;
  }

  /** As the list of timed activities shows them, whatever the player's level. */
  get huodongArrs(): HuodongTempVo[] {
    return Object.values(this.huodongVos)
      .filter((row) => row.isShow !== '0' && row.checkOpenServerTime())
      .sort((a, b) => a.sort - b.sort);
  }

  checkIsOpen(id: string, isShowTip = false): boolean {
    const isOpen = !!this.huodongVos[id]?.isOpen;
    if (!isOpen && isShowTip && activityRule(id).tellsWhenClosed) Global.model.tips.showTip(TIP_NOT_OPEN);
    return isOpen;
  }

  /** An activity while it is open; its `closeTime` is then up to date. */
  running(id: string): HuodongTempVo | undefined {
    return this.checkIsOpen(id) ? this.huodongVos[id] : undefined;
  }
}

declare module '../../core/contributions' {
  interface Contributions {
    /** By the `taskType` of a daily task: hears how often it was done today. */
    dailyCounts: Record<number, (count: number) => void>;
  }
}
