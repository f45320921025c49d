/** Red dots never bring these two. */
export const NOTICE_BUTTON_13 = 13;
export const NOTICE_BUTTON_14 = 14;

/** Stands for any of its red dots. */
export const NOTICE_BUTTON_23 = 23;

/** What becomes of experience beyond the level, where a server has something to say of that. */
export const TEXT_SURPLUS = 50_112;
