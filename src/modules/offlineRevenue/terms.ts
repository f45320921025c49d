export const ID_OFFLINE_REVENUE = 27_004;

/** Time away beyond this yields nothing more. */
export const MOST_HOURS = 12;
