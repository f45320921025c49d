/** The window of what an escort pays. */
export const ACTIVITY_REWARD = 'Yabiao_reward';

/** Its window. */
export const YABIAO = 'Yabiao';
