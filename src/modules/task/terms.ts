/** Its window. */
export const TASK_ZX_AWARD = 'Task_award';

/** An evening may last beyond midnight: at this hour, when all have slept, the next chapter opens. */
export const DAWN = 5;
