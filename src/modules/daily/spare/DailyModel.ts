import { type TaskNews, DailyModel as Used } from '../DailyModel';
import type { HuoyueduTaskViewVo } from '../HuoyueduTaskViewVo';

const TRACKED_TASKS = 3;
/** So many offices ahead are searched for one with a second reward. */
const OFFICES_AHEAD = 19;

/** `DailyModel` with what a list of the daily tasks on the main screen would ask. */
export class DailyModel extends Used {
  updateTaskDatas({ id, status, completedCount }: TaskNews) {
    const task = this._tasks?.get(id);
    if (!task) return;
    task.status = status;
    task.count = completedCount;
  }

  get taskTrackDatas(): HuoyueduTaskViewVo[] | undefined {
    if (!this._tasks) return undefined;
    return [...this._tasks.values()]
      .filter(({ baseData: row, count }) => row.isInTask && row.isOpen && count !== row.count)
      .sort((a, b) => a.baseData.index - b.baseData.index)
      .slice(0, TRACKED_TASKS);
  }

  get nexOfficeAwardIndex(): number | undefined {
    const ahead = Array.from({ length: OFFICES_AHEAD }, (_, i) => this.curOfficeAwardIndex + i + 1);
    return ahead.find((index) => this.huoyueduVos[index]?.officeAward.length);
  }
}
