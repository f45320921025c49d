import { goalOf } from '../../core/tasks/Goal';
import type { TbTargetSystemTask } from './tables';

/** Its window. */
export const TARGET_SYSTEM = 'TargetSystem_popup';

/** The kind of targets that open day by day, from the server's opening on. */
export const DAY_TARGETS = 1;
/** Those that nobody is given any more. Who has them sees them on their day, and may reach them. */
export const OLD_TARGETS = 0;

/** The system of the targets. */
export const ID_TARGET_SYSTEM = 175;
export const targetGoal = (row: TbTargetSystemTask) =>
  goalOf(row.taskSubType, [row.taskParam, row.needCount]);
