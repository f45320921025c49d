/** Its window. */
export const LIMITGIFT = 'LimitGift';

/** The system of the goods for a limited time. */
export const ID_LIMITGIFT = 29_104;

/** The shop of its goods, for the tooltip that sells. */
export const SHOP_LIMITGIFT = 3;
