/** Windows that no other feature opens. */
export const MAP_ENTER_TIP = 'MapEnter_advice';
export const LOW_HEALTH = 'Tipscommon_lowHealth';
export const TEXT_TIP = 'Tipscommon_text';
export const SUIT_TIPS = 'Tipscommon_suits';
export const SKILL_TIP = 'Tipscommon_skill';
export const USE_ITEM_TIP = 'Tipscommon_useItem';
export const REWARD_PROMPT = 'rewardPrompt_popup';

/** How a row of the tips' table shows. */
export const TipKind = { ALERT: 1, FLOATING: 2, NOTICE: 3, LEFT_BOTTOM: 4 } as const;
