/** Its window. */
export const BountyTaskTrackTip = 'BountyTask_track';

/** `taskType` of the daily task whose count is that of the day's bounties. */
export const BOUNTY_TASK_TYPE = 3;
