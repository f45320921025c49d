/** Its windows. */
export const PREVILEGEEXPIRE = 'Privilege_expire';
export const REWARDCARD = 'RewardCard';

/** The notice button of a privilege that has run out. */
export const NOTICE_BUTTON_15 = 15;

/** Its system. */
export const ID_PRIVILEGE = 261;
/** Opens the cards. */
export const LINK_ID_PRIVILEGE = 785;

export const TIP_BUY = 26_100;
