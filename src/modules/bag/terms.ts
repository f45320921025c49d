/** The link that shows what a used item gave. */
export const LINK_ID_USE_ITEM_AWARD = 4;
