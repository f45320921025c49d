/** Its windows. */
export const SWORD_TIP = 'Tipscommon_sword';
export const SWORD_RATE_UP = 'Tipscommon_swordRateUp';
export const SWORD_ITEM = 'Sword_item';
export const SWORD_RESOLVE = 'Sword_resolve';

/** An empty place that has been unlocked. */
export const TIP_SWORD_MISSING = 24_115;
