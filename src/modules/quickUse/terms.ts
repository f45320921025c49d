/** A template's `autoUseTip`: it is used unless the player is quicker. */
export const USES_ITSELF = 1;

/** The window that shows what was put on by itself. */
export const ShowNewEquipedItem = 'Common_newEquipedItem';
