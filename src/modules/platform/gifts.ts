/** The `status` of a gift that the player has taken. */
export const GIFT_TAKEN = 2;
