/** Its windows. */
export const GOLD_REWARD = 'GoldReward';
export const GOLD_REWARD_TIP = 'Tipscommon_bounty';
