/** Its window. */
export const FULI = 'Fuli';

/** The link to the weekly packs. */
export const LINK_ID_WEEKLY_PACKS = 780;
