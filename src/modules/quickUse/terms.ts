/** A template's `autoUseTip`: it is used unless the player is quicker. */
export const USES_ITSELF = 1;

/** Among the player's settings: what he wants no prompt for. */
export const DECLINED = 10_007;

/** The window that shows what was put on by itself. */
export const ShowNewEquipedItem = 'Common_newEquipedItem';
