import { TaskStatusEnum } from '#proto/task';
import { ColorUtils } from '../ColorUtils';
import { contributions } from '../contributions';
import { GameEnum } from '../GameEnum';
import { Global } from '../Global';
import { StringUtils } from '../helpers/StringUtils';
import { TbZhiXianTask } from '../tables/TbZhiXianTask';
import { type Goal, goalOf } from './Goal';
import { branchHunts, TaskConditionType as Condition } from './TaskConditionType';

/** A task as the server tells it. */
export interface TaskState {
  readonly id: string;
  readonly status: TaskStatusEnum;
  readonly completedCount: number;
}

/** What the rows of all kinds of tasks have. */
export interface TaskRow {
  readonly conditiontype: number;
  readonly conditionpars: readonly string[];
  readonly accept: string;
  readonly completed: string;
}

/** Branches that are handed in once the server says so, and those that are once their count is reached. */
const ENDS_BY_STATUS: readonly number[] = [
  Condition.ZHI_XIAN_COPY,
  Condition.ZHI_XIAN_TREASURE_MAP,
  Condition.ZHI_XIAN_BOUNTY_SHOW,
];
const ENDS_BY_COUNT: readonly number[] = [Condition.ZHI_XIAN_GOLD_REWARD, Condition.ZHI_XIAN_RESOLVE_COMPOSE];

/** A task with its row, and the texts that lists show of it. */
export class TaskVo {
  baseData: TaskRow | undefined;
  private _data: TaskState = { id: '', status: TaskStatusEnum.NONE, completedCount: 0 };

  /** `type` is one of `GameEnum.TASK_TYPE_…`, or the branch of a branch task. */
  constructor(
    readonly type: number,
    data?: TaskState,
  ) {
    if (data) this.data = data;
  }

  get data(): TaskState {
    return this._data;
  }
  set data(value: TaskState) {
    this._data = value;
    this.onUpDateTask();
  }

  /** Looks its row up again. The texts follow by themselves. */
  onUpDateTask() {
    this.baseData = rowOf(this.type, this._data.id);
  }

  /** The row of a branch task, or of one that guides to a rebirth. */
  get branch(): TbZhiXianTask | undefined {
    return this.baseData instanceof TbZhiXianTask ? this.baseData : undefined;
  }

  get goal(): Goal | undefined {
    return this.baseData && goalOf(this.baseData.conditiontype, this.baseData.conditionpars);
  }

  /** The id of whom a branch task leads to: whom he is to visit ("" is anybody), or who asks for it before its link leads on. */
  get person(): string | undefined {
    const { type, talk, extraParam = '' } = this.branch ?? {};
    const { npcVos } = Global.model.scene;
    const { subject = '' } = this.goal ?? {};
    if (type === Condition.ZHI_XIAN_TALK) return subject in npcVos ? subject : '';
    return talk && extraParam in npcVos ? extraParam : undefined;
  }

  /** What that person says of it. */
  get talk(): string {
    const [asks, thanks = asks] = this.branch?.talk.split('|') ?? [''];
    return this.isDone ? thanks : asks;
  }

  /** It is done, and waits to be handed in. */
  get isDone(): boolean {
    return this._data.status === TaskStatusEnum.COMPLETED;
  }

  get isShow(): boolean {
    return !!this.baseData && (this.isDone || this._data.status === TaskStatusEnum.ACCEPTED);
  }

  /** Going on with it hands it in; a task of another kind follows its link instead. */
  get isComplete(): boolean {
    if (ENDS_BY_STATUS.includes(this.type)) return this.isDone;
    return ENDS_BY_COUNT.includes(this.type) && this._data.completedCount >= (this.goal?.target ?? Infinity);
  }

  /** Those that are done come first. */
  get sort(): number {
    return (this.branch?.sort ?? 0) - (this.isDone ? 2 ** 32 : 0);
  }

  get accept(): string {
    return this.baseData?.accept ?? '';
  }

  /** A hunt that the server calls done though kills lack: its prey is far below him. */
  private get isOutgrown(): boolean {
    const { type = 0, target = 0 } = this.goal ?? {};
    return this.isDone && branchHunts.includes(type) && this._data.completedCount < target;
  }

  get completed(): string {
    if (this.isOutgrown) return '妖物闻风而逃，点此领奖';
    return this.baseData?.completed ?? '';
  }

  /** The name of whom or what it is about; else what it asks for. */
  get acceptReward(): string {
    const { type, subject = '' } = this.goal ?? {};
    const { scene } = Global.model;
    let about: { readonly name: string } | undefined;
    if (type === Condition.TALK) about = scene.npcVos[subject];
    else if (type === Condition.KILL) about = scene.monsterTemps[subject];
    else if (type === Condition.GATHER) about = scene.caijiTemplate[subject];
    return about?.name ?? this.accept;
  }

  /** "(3/8)", or "(0转80/1转12)" for a level; nothing for a talk. */
  get stateInfo(): string {
    const { goal } = this;
    if (!goal || goal.type === Condition.TALK || goal.type === Condition.ZHI_XIAN_TALK) return '';
    const { user } = Global.model;
    const isLevel = goal.type === Condition.LEVEL || goal.type === Condition.ZHI_XIAN_LEVEL;
    const now = Math.min(isLevel ? user.lv : this._data.completedCount, goal.target);
    return `(${isLevel ? user.levelProgress(now, goal.target) : `${now}/${goal.target}`})`;
  }

  /** What a branch task asks for, with its progress. */
  get accepttaskHtml(): string {
    const asked = StringUtils.color(this.branch?.accepttask ?? '', ColorUtils.Color_07e907);
    return asked + StringUtils.color(this.stateInfo, progressColor(this._data.status));
  }
}

export function progressColor(status: TaskStatusEnum): string {
  return status >= TaskStatusEnum.COMPLETED ? ColorUtils.GREEN_TEXT : ColorUtils.LITTLE_WHITE;
}

function rowOf(type: number, id: string): TaskRow | undefined {
  const { user, tabBase } = Global.model;
  if (type === GameEnum.TASK_TYPE_MAIN) return user.taskVos[id];
  const ofFeature = contributions.taskRows?.[type];
  return ofFeature ? ofFeature(id) : tabBase.tbZhiXianTaskData[id];
}

declare module '../contributions' {
  interface Contributions {
    /** The row of a task, by the `TASK_TYPE_…` of `GameEnum` that one feature gives out. */
    taskRows: Record<number, (id: string) => TaskRow | undefined>;
  }
}
