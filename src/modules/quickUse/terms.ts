/** Values of a template's `autoUseTip`: it is used unless the player is quicker; putting it on is shown off. */

export const USES_ITSELF = 1;
