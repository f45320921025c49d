/** In the order of `SiegeReward`. */
export const rewardNames = ['城主奖励', '胜方奖励', '参战奖励'] as const;
