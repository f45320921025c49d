/** Its windows. */
export const HAND_BOOK_TIP = 'Tipscommon_handBook';
export const HANDBOOK = 'HandBook';
