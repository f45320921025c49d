import { TaskStatusEnum } from '#proto/task';
import { Global } from '../../core/Global';
import type { TaskState } from '../../core/tasks/TaskVo';
import type { TbTargetSystemTask } from './tables';
import { OLD_TARGETS } from './terms';

/** Targets, each with a reward. */
export class TargetSystemModel {
  /** How far the player is with each target, by its id. The server tells only those whose day has begun. */
  states = new Map<string, TaskState>();

  /** In their order. */
  getDays(taskType: number): number[] {
    return [...new Set(this.rowsOfType(taskType).map(({ day }) => day))].sort((a, b) => a - b);
  }

  getTasks(taskType: number, day: number): TbTargetSystemTask[] {
    return this.rowsOfType(taskType).filter((row) => row.day === day);
  }

  stateOf(row: TbTargetSystemTask): TaskState {
    const id = String(row.id);
    return this.states.get(id) ?? { id, status: TaskStatusEnum.NONE, completedCount: 0 };
  }

  hasStatus(taskType: number, day: number, status: TaskStatusEnum): boolean {
    return this.getTasks(taskType, day).some((row) => this.stateOf(row).status === status);
  }

  private rowsOfType(taskType: number): TbTargetSystemTask[] {
    return Object.values(Global.model.tabBase.tbTargetSystemTaskData).filter(
      (row) => row.taskType === taskType || (row.taskType === OLD_TARGETS && this.states.has(String(row.id))),
    );
  }
}
