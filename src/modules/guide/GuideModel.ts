import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { Node } from '../../kit/display/Node';
import { autoSteps } from './autoSteps';
import { isDone } from './finishTests';
import { GuideEnum } from './GuideEnum';
import type { TbGuide } from './TbGuide';

/** Marks of armed guides. One that waits for a window's own parameters is shown by that window. */
const CUSTOM = 1;
const PLAIN = 2;

type Index = Map<string, number[]>;

/** Knows which guides belong to a task or a window, and which wait for a window to open. */
export class GuideModel {
  /** After these, the guides that wait for a function look at it again. */
  readonly relevanceNtfyNames = [
    EventEnum.PET_UPDATE,
    EventEnum.BOUNTY_TASK,
    EventEnum.RED_PACKET_INIT,
    EventEnum.RUNE_PUTON,
    EventEnum.RUNE_LVUP,
    EventEnum.TREASURE_MAP_CHANGE,
    EventEnum.TRIAL_COPY_INFO,
  ] as const;

  /** By window: the guides that wait for it, with their marks. */
  readonly actGuideObj = new Map<string, Record<number, number>>();
  /** By system: what its menu button opens in place of its own window, while a guide leads there. */
  readonly coverModName: Record<string, { modName: string; param?: string } | undefined> = {};

  private _indexes: Record<'task' | 'window' | 'course', Index> | undefined;

  /** The main task and its status, while it has no progress. */
  get curTaskInfo(): string | undefined {
    const task = Global.model.user.userData?.taskData;
    return task && !task.completedCount ? `${task.id}_${task.status}` : undefined;
  }

  /** Those of the main task; else those of the first course task that has any. */
  getIsShowByTask(): readonly number[] | undefined {
    const { user } = Global.model;
    const mainTask = user.userData?.taskData;
    if (!mainTask) return undefined;
    const { curTaskInfo, indexes } = this;
    const own = curTaskInfo && indexes.task.get(curTaskInfo);
    if (own) return own;
    const tasks = contributions.guidedTasks?.flatMap((list) => list()) ?? [];
    return tasks.map(({ id, status }) => indexes.course.get(`${id}_${status}_${mainTask.id}`)).find(Boolean);
  }

  getIsShowByMdr(name: string): readonly number[] | undefined {
    const { curTaskInfo } = this;
    return curTaskInfo ? this.indexes.window.get(`${name}_${curTaskInfo}`) : undefined;
  }

  /** Of a window that asks several questions: the task's guide whose last word is the question's tip, or the question's own. */
  getGuideOfQuestion(window: string, tipId: number): number | undefined {
    const { tbGuideData } = Global.model.tabBase;
    const asks = (id: number) => parseInt(tbGuideData[id].closeCondition().split(',')[2], 10) === tipId;
    const isOwn = ({ id, mdrNameStr }: TbGuide) =>
      mdrNameStr === window && this.checkGuideNeedShow(id, [tipId]);
    return this.getIsShowByMdr(window)?.find(asks) ?? Object.values(tbGuideData).find(isOwn)?.id;
  }

  /** For the guides that a feature shows by itself; `params` are its window's. */
  checkGuideNeedShow(id: number, params?: readonly (string | number)[]): boolean {
    const row = Global.model.tabBase.tbGuideData[id];
    if (row?.openType === GuideEnum.GUIDE_OPEN_CUSTOM_TASK) return row.openCondition === this.curTaskInfo;
    if (row?.openType !== GuideEnum.GUIDE_OPEN_CUSTOM_MDR || !params) return false;
    return row.openInfos.slice(1).every((wanted, i) => wanted === params[i]?.toString());
  }

  isFunFinish(kind: number, value: string | number, fromEvent = false): boolean {
    return isDone(kind, Number(value), fromEvent);
  }

  autoGoFun(kind: number, value: string) {
    autoSteps.get(kind)?.(value);
  }

  /** Has a guide wait for its window. */
  actGuide(id: number) {
    const row = Global.model.tabBase.tbGuideData[id];
    if (!row) return;
    const mark = row.openType === GuideEnum.GUIDE_OPEN_CUSTOM_MDR ? CUSTOM : PLAIN;
    this.actGuideObj.set(row.mdrNameStr, { ...this.actGuideObj.get(row.mdrNameStr), [id]: mark });
  }

  getIsActByMdr(name: string, skipCustom = false): number[] | undefined {
    const marks = this.actGuideObj.get(name);
    if (!marks) return undefined;
    return Object.keys(marks)
      .map(Number)
      .filter((id) => !skipCustom || marks[id] !== CUSTOM);
  }

  /** Without an id: all that wait for the window. */
  clearActByMdr(name: string, id = 0) {
    const marks = this.actGuideObj.get(name) ?? {};
    delete marks[id];
    if (!id || !Object.keys(marks).length) this.actGuideObj.delete(name);
  }

  /** "kind,place,system". */
  getFollowTarget(description: string): Node | undefined {
    const [kind, place, system] = description.split(',').map(Number);
    if (kind !== GuideEnum.GUIDE_FOLLOW_TARGET_TARGET_TYPE_MAINBTN) return undefined;
    return Global.model.mainMenu.menuBtnObj[place]?.[system];
  }

  private get indexes() {
    if (this._indexes) return this._indexes;
    const [task, window, course]: Index[] = [new Map(), new Map(), new Map()];
    for (const row of Object.values(Global.model.tabBase.tbGuideData)) {
      const add = (index: Index, key: string) => index.set(key, [...(index.get(key) ?? []), row.id]);
      const { openType, openCondition } = row;
      if (openType === GuideEnum.GUIDE_OPEN_MAIN_TYPE_TASK) add(task, openCondition);
      if (openType === GuideEnum.GUIDE_OPEN_MAIN_TYPE_MDR) add(window, `${row.mdrNameStr}_${openCondition}`);
      if (openType === GuideEnum.GUIDE_OPEN_COURSE_TASK) add(course, `${openCondition}_${row.openInfos[3]}`);
    }
    return (this._indexes = { task, window, course });
  }
}
