/** A template's `autoUseTip`: it is used unless the player is quicker. */
export const USES_ITSELF = 1;
