/** Its window. */
export const TRADE = 'Trade';
