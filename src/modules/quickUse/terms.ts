/** A template's `autoUseTip`: it is used unless the player is quicker. */
export const USES_ITSELF = 1;
/** It is offered, and waits for the player. */
export const WAITS = 2;

/** What a box of the main line does: "E1,E2;E3,E4" has a list for each job. */
export const JOB_BOX = 'M_JobItems';
export const jobItems = (parameter: string, job: number) => parameter.split(';')[job - 1].split(',');

/** Among the player's settings: what he wants no prompt for. */
export const DECLINED = 10_007;

/** The window that shows what was put on by itself. */
export const ShowNewEquipedItem = 'Common_newEquipedItem';
