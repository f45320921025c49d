/** A question that leads to the top-up. */
export const TIP_SHORT_OF_GOLD = 153;
