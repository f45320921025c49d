/** Its windows. */
export const HAND_BOOK_TIP = 'Tipscommon_handBook';
export const HANDBOOK = 'HandBook';

/** Its kind of equipment (`subType` of `EquipVo`). */
export const HANDBOOK_CARD = '400';
