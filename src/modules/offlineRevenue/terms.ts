export const ID_OFFLINE_REVENUE = 27_004;

/** Time away beyond this yields nothing more. */
export const MOST_HOURS = 12;
/** How the tables say so: before the words about the card. */
export const TEXT_MOST = 50_113;

/** The red dot of the daily window's tab. */
export const OFFLINE_DOT = 'Daily_4';
