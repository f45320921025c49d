/** Windows that no other feature opens. */
export const TRIAL_COPY_PASS = 'OfficialCopyTrack_pass';
export const TRIAL_COPY_FAIL = 'OfficialCopyTrack_fail';

/** Above a result. */
export const S_TITLE = 'bigImage/OfficialCopyTrack/SCharactersSuccess.png';
export const A_TITLE = 'bigImage/OfficialCopyTrack/ACharactersSuccess.png';

/** How far a grade is. */
export const TRIAL_STATUS_NOT_START = 0;
export const TRIAL_STATUS_SUCCESS = 1;

/** Notes among the player's settings on the server, apart from the rows of "Set_1". */
export const ALREADY_CLICK_BOSS_ID = 10_002;
export const ALREADY_CLICK_VIP = 10_004;
