/** Its windows. */
export const GOLD_REWARD = 'GoldReward';
export const GOLD_REWARD_TIP = 'Tipscommon_bounty';

/** The link to the bosses with a price on their heads. */
export const LINK_ID_BOUNTIES = 702;

/** Who asks for a bounty, how, and behind a "|" what he says when it is earned. */
export const taleText = (bounty: number) => 27_100 + bounty;
