/** Windows that no other feature opens. */
export const TRIAL_COPY_PASS = 'OfficialCopyTrack_pass';
export const TRIAL_COPY_FAIL = 'OfficialCopyTrack_fail';
