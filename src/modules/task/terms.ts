import { momentOn } from '../../core/helpers/days';
import { HOUR } from '../../core/timeUnits';

/** Its window. */
export const TASK_ZX_AWARD = 'Task_award';

/** An evening may last beyond midnight: at this hour, when all have slept, the next chapter opens. */
export const DAWN = 5;
/** Who has begun a chapter at that time finds the next one open then. */
export const dawnAfter = (time: number) => momentOn(time - DAWN * HOUR, 1, DAWN);
