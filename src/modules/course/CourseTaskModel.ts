import { TaskStatusEnum } from '#proto/task';
import { Global } from '../../core/Global';
import { Single, single } from '../../core/single';
import type { TaskState } from '../../core/tasks/TaskVo';
import type { TbCourse, TbCourseTask } from './tables';

export interface Course {
  readonly baseData: TbCourse;
  /** Its tasks, round by round. */
  readonly rounds: readonly (readonly TbCourseTask[])[];
}

export interface CourseTask extends TaskState {
  readonly baseData: TbCourseTask;
}

/** The course that the player is on: its tasks bring the points that finish it. */
export class CourseTaskModel extends Single {
  static get ins(): CourseTaskModel {
    return single(CourseTaskModel);
  }

  /** The number of the current course; nothing until the server has told. */
  serCourseId: number | undefined;
  curProgress = 0;
  readonly states = new Map<string, TaskState>();

  private _liChengList: Record<number, Course> | undefined;

  /** By number. */
  get liChengList(): Record<number, Course | undefined> {
    return (this._liChengList ??= readCourses());
  }

  /** Nothing after the last one. */
  get curCourse(): Course | undefined {
    return this.serCourseId === undefined ? undefined : this.liChengList[this.serCourseId];
  }

  get curCourseVo(): TbCourse | undefined {
    return this.curCourse?.baseData;
  }

  /** Round by round. Those of a round that has not begun have the status `NONE`. */
  get curAllCourseTaskList(): CourseTask[] {
    return (this.curCourse?.rounds.flat() ?? []).map((baseData) => {
      const { status = TaskStatusEnum.NONE, completedCount = 0 } = this.states.get(baseData.id) ?? {};
      return { id: baseData.id, status, completedCount, baseData };
    });
  }

  /** A task's reward can be claimed. */
  get isShowRedPoint(): boolean {
    return this.curAllCourseTaskList.some(({ status }) => status === TaskStatusEnum.COMPLETED);
  }

  get canComplete(): boolean {
    return this.curProgress >= (this.curCourseVo?.progress ?? Infinity);
  }
}

function readCourses(): Record<number, Course> {
  const { tbCourseData, tbCourseTaskData } = Global.model.tabBase;
  const courses: Record<number, { baseData: TbCourse; rounds: TbCourseTask[][] }> = {};
  for (const task of Object.values(tbCourseTaskData).sort((a, b) => a.round - b.round || a.sort - b.sort)) {
    const { rounds } = (courses[task.courseId] ??= { baseData: tbCourseData[task.courseId], rounds: [] });
    const last = rounds.at(-1);
    if (last?.[0].round === task.round) last.push(task);
    else rounds.push([task]);
  }
  return courses;
}
