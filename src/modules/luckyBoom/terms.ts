/** Its windows. */
export const LUCKYBOOMDROP = 'LuckyBoom_drop';
export const LUCKYBOOM = 'LuckyBoom_hud';
export const LUCKY_BOOM_NOTICE = 'LuckyBoom_notice';

/** The system of the windfalls. */
export const ID_BIGBOMM_ICON = 30_120;
