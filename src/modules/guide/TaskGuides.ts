import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { timer } from '../../kit/time/Timer';

const NEWS = [EventEnum.ENTER_GAME, EventEnum.CHANGE_TASK, EventEnum.COURSE_INFO, EventEnum.COURSE_REWARD];

/** Tells the guide of each change of task, and shows the one that a task's row asks for after a while. */
export class TaskGuides {
  constructor() {
    for (const event of NEWS) MessageManager.on(event, this, this.onChangeTask);
  }

  private onChangeTask() {
    const { guideManager, user } = Global.model;
    guideManager.onTaskChange();
    timer.clearAll(this);
    const [delay, id] = user.curTaskVo?.guides.split(';') ?? [];
    if (id) timer.once(Number(delay), this, () => this.show(Number(id)));
  }

  private show(id: number) {
    const { enmity, guideManager, tabBase, user } = Global.model;
    if (user.appointMonBaseID && enmity.isHasMon(user.appointMonBaseID)) return;
    const row = tabBase.tbGuideData[id];
    const task = user.userData?.taskData;
    // By this it ends with the task's present state.
    if (row && task) row.openTerm = [GameEnum.GUIDE_OPEN_MAIN_TYPE_TASK, task.id, task.status].join();
    guideManager.onTryShowGuide(id);
  }
}
