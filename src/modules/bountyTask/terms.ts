/** Its window. */
export const BountyTaskTrackTip = 'BountyTask_track';
