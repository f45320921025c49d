/** Its windows. */
export const PREVILEGEEXPIRE = 'Privilege_expire';
export const REWARDCARD = 'RewardCard';
