/** Its window. */
export const TASK_ZX_AWARD = 'Task_award';
