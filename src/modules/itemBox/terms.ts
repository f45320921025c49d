/** Its windows. */
export const ITEM_USE_AWARD = 'Common_itemUseAward';
/**
 * The key under which `windows` holds its lazy import.
 */
export const TREASURE_BOX_SELECT_ITEM = 'Common_treasureBoxSelect';
