/** Its window. */
export const FULI = 'Fuli';

/** The link to the weekly packs. */
export const LINK_ID_WEEKLY_PACKS = 780;

/** Asks before a pack is paid. */
export const TIP_BUY_PACK = 27_100;
