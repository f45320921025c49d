// The goals of the tasks whose tables have columns of their own for them.
import type { TbCourseTask } from '../../modules/course/tables';
import type { TbLilianTask } from '../../modules/lilian/tables';
import type { TbTargetSystemTask } from '../../modules/target/tables';
import { goalOf } from './Goal';

export const courseGoal = (row: TbCourseTask) => goalOf(row.conditiontype, [row.extraParam, row.extraParam2]);
export const trialGoal = (row: TbLilianTask) => goalOf(row.type, row.parsArr);
export const targetGoal = (row: TbTargetSystemTask) =>
  goalOf(row.taskSubType, [row.taskParam, row.needCount]);
