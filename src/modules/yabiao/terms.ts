/** The window of what an escort pays. */
export const ACTIVITY_REWARD = 'Yabiao_reward';

/** Its window. */
export const YABIAO = 'Yabiao';

/** Activities with fixed hours, as the window of their rewards is told them. */
export const LimitActivityEnum = { YABIAO: 1 } as const;
