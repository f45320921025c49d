/** The notice button of a privilege that has run out. */
export const NOTICE_BUTTON_15 = 15;

/** Systems. */
export const ID_PRIVILEGE = 261;
export const ID_YUANBAOFUDAI = 262;
