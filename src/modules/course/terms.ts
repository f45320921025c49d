import { goalOf } from '../../core/tasks/Goal';
import type { TbCourseTask } from './tables';

/** Its window. */
export const COURSE = 'CourseTask';

/** The system of the careers. */
export const ID_COURSE = 173;
export const courseGoal = (row: TbCourseTask) => goalOf(row.conditiontype, [row.extraParam, row.extraParam2]);
