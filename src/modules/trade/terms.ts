/** Its window. */
export const TRADE = 'Trade';

/** The setting that refuses every trade. */
export const FORBID_TRANSACTION = 6;
