/** Its window. */
export const BountyTaskTrackTip = 'BountyTask_track';

/** `taskType` of the daily task whose count is that of the day's bounties. */
export const BOUNTY_TASK_TYPE = 3;

/** Asks before a bounty is exchanged for another, and its count is lost. */
export const TIP_OTHER_BOUNTY = 900;
