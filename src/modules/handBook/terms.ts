/** Its windows. */
export const HANDBOOK = 'HandBook';

/** Its kind of equipment (`subType` of `EquipVo`). */
export const HANDBOOK_CARD = '400';
