import { goalOf } from '../../core/tasks/Goal';
import type { TbTargetSystemTask } from './tables';

/** Its window. */
export const TARGET_SYSTEM = 'TargetSystem_popup';

/** The system of the targets. */
export const ID_TARGET_SYSTEM = 175;
export const targetGoal = (row: TbTargetSystemTask) =>
  goalOf(row.taskSubType, [row.taskParam, row.needCount]);
