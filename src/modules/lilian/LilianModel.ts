import { TaskStatusEnum } from '#proto/task';
import { Global } from '../../core/Global';
import { Single, single } from '../../core/single';
import type { TaskState } from '../../core/tasks/TaskVo';
import { ID_LIlian } from './terms';

/** The trial tasks, whose points raise the VIP level. */
export class LilianModel extends Single {
  static get instance(): LilianModel {
    return single(LilianModel);
  }

  /** All trial points so far. */
  vipExp = 0;
  states = new Map<string, TaskState>();

  /** The VIP level that is being worked for; at the highest, that one. */
  get nextLv(): number {
    const { vip } = Global.model;
    return Math.min(vip.vipLv + 1, vip.getMaxLv());
  }

  /** The player has that VIP level, and may work for the next. */
  isActive(vipLv: number): boolean {
    const { user, vip } = Global.model;
    const lv = Math.max(0, Math.min(vipLv, vip.getMaxLv()));
    return vip.vipLv >= lv && (vip.VIPMainVo[lv + 1]?.isOpenAt(user.lv) ?? true);
  }

  /** All tasks that a VIP level opens are done. */
  taskOver(vipLv: number): boolean {
    const { systemPrem, vip } = Global.model;
    if (!systemPrem.checkSysOpen(ID_LIlian)) return false;
    const ids = vip.VIPMainVo[Math.min(vipLv, vip.getMaxLv())]?.openTasks ?? [];
    return ids.every((id) => this.stateOf(id).status >= TaskStatusEnum.COMPLETED);
  }

  stateOf(id: string): TaskState {
    return this.states.get(id) ?? { id, status: TaskStatusEnum.NONE, completedCount: 0 };
  }

  /** Those of the next level, and what is left of earlier ones. */
  get tasks(): TaskState[] {
    const { nextLv } = this;
    const placeOf = ({ id }: TaskState) => Global.model.tabBase.tbLilianTaskData[id]?.sort ?? 0;
    return Object.values(Global.model.vip.VIPMainVo)
      .filter(({ lv }) => lv <= nextLv)
      .flatMap(({ lv, openTasks }) =>
        openTasks
          .map((id) => this.stateOf(id))
          .filter(({ status }) => lv === nextLv || status !== TaskStatusEnum.SUBMIT)
          .sort((a, b) => placeOf(a) - placeOf(b)),
      );
  }
}
