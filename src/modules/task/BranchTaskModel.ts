import { TaskStatusEnum } from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { TaskConditionType } from '../../core/tasks/TaskConditionType';
import { type TaskState, TaskVo } from '../../core/tasks/TaskVo';
import { Trace } from '../../core/Trace';

/** The tasks beside the main line. */
export class BranchTaskModel {
  /** One of each branch, those that are done first; nothing until the server has told. */
  curZxTaskData?: TaskVo[];
  /** The task that leads to a rebirth; of several that he has not followed yet, the first. */
  zsGuideTask?: TaskVo;
  /** The task that he has followed last: who has several to speak of speaks of that. */
  followed = '';
  /** The errands for which he has been asked in person. */
  readonly heard = new Set<string>();
  private readonly _guides = new Map<string, TaskVo>();
  /** What was done already when he came into the dungeon that he was in last. */
  private _doneBefore?: string;

  get all(): TaskVo[] {
    const { curZxTaskData = [], zsGuideTask } = this;
    return zsGuideTask ? [...curZxTaskData, zsGuideTask] : curZxTaskData;
  }

  /**
   * What the main line has had him try, or the task that he has followed, was done in this dungeon: its way on shows now, and
   * no window in front of it.
   */
  get isErrandDone(): boolean {
    const { _doneErrand: done } = this;
    return !!done && done !== this._doneBefore;
  }

  private get _doneErrand(): string | undefined {
    const { curTaskVo, mainTaskStatus } = Global.model.user;
    const hasTried = curTaskVo?.conditiontype === TaskConditionType.TRIED;
    if (hasTried && mainTaskStatus === TaskStatusEnum.COMPLETED) return curTaskVo.id;
    return this.all.find(({ data, isDone }) => isDone && data.id === this.followed)?.data.id;
  }

  /** Whoever goes to a dungeon with an errand done, its reward not yet claimed, goes there for something else. */
  enterDungeon() {
    this._doneBefore = this._doneErrand;
  }

  /** Of those that lead to a person, the one that he has come for. */
  taskOf(npcId: number): TaskVo | undefined {
    const tasks = this.all.filter(({ person }) => person === '' || person === String(npcId));
    return tasks.find(({ data }) => data.id === this.followed) ?? tasks[0];
  }

  /** From then on its row leads to what he was asked for. */
  hear({ data }: TaskVo) {
    this.heard.add(data.id);
  }

  /** Until the server has told, nothing has ended. */
  isRunning(id: string): boolean {
    return !this.curZxTaskData || this.all.some(({ data, isDone }) => data.id === id && !isDone);
  }

  /** Before all are asked for anew: one that was handed in while the line was lost is in no answer. */
  forget() {
    this.curZxTaskData = this.zsGuideTask = undefined;
    this._guides.clear();
  }

  /** Takes in what the server has pushed; without a list, looks at what it has again. A `type` names their branch. */
  onUpDateZxTask(taskList?: readonly TaskState[], type = 0) {
    if (taskList) this.curZxTaskData ??= [];
    else for (const task of this.curZxTaskData ?? []) task.onUpDateTask();
    for (const data of taskList ?? []) {
      const row = Global.model.tabBase.tbZhiXianTaskData[data.id];
      if (!row) Trace.log(`不存在的支线任务ID：${data.id}`);
      const branch = type > 0 ? type : row?.type;
      if (!this.tryUpdateZsTask(data) && branch !== undefined) this.updateBranch(branch, data);
    }
    this.curZxTaskData &&= this.curZxTaskData.filter(({ isShow }) => isShow).sort((a, b) => a.sort - b.sort);
  }

  private updateBranch(type: number, data: TaskState) {
    const known = this.curZxTaskData?.[this.getTaskIndexByType(type)];
    if (!known) return void this.curZxTaskData?.push(new TaskVo(type, data));
    const isHandedIn = data.status === TaskStatusEnum.SUBMIT && known.data.status !== data.status;
    if (isHandedIn) MessageManager.event(EventEnum.ZHI_XIAN_TASK_SUBMIT, data.id);
    known.data = data;
  }

  getTaskIndexByType(type: number): number {
    return this.curZxTaskData?.findIndex((task) => task.type === type) ?? -1;
  }

  /** Answers whether the task is one that guides to a rebirth; he may hand it in only after that. */
  tryUpdateZsTask(data: TaskState): boolean {
    const { user } = Global.model;
    const { zhuanshengLv } = user.userData!;
    const isGuide = Object.values(user.zhuanshengVos).some(
      ({ id, guideTaskIds }) => id <= zhuanshengLv && guideTaskIds.split(';').includes(data.id),
    );
    if (!isGuide) return false;
    this._guides.set(data.id, new TaskVo(GameEnum.TASK_TYPE_ZS_GUIDE, data));
    this.zsGuideTask = [...this._guides.values()].find(({ isShow }) => isShow);
    return true;
  }
}
