/** Its window. */
export const LIMITGIFT = 'LimitGift';

/** The system of the goods for a limited time. */
export const ID_LIMITGIFT = 29_104;
