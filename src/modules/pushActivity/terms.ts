/** Its windows. */
export const PUSH_ACTIVITY = 'PushActivity';
export const PUSH_ACTIVITY_AWARD = 'PushActivity_award';

/** Takes the level. */
export const TEXT_OPENS_AT = 2011;

/** The system of the rewards for systems still to open. */
export const ID_PUSH_ACTIVITY = 28_170;
