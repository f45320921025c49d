// The tips and texts that many features show, in the client and from the realm. A feature's own stay with it.

export const TIP_MONEY_SHORT = 1;
/** Takes the level that is needed. */
export const TIP_LEVEL = 13;
/** Takes the level at which something opens. */
export const TIP_OPENS_AT_LEVEL = 18;
export const TIP_NONE_LEFT = 33;
export const TIP_NONE_LEFT_TODAY = 35;
/** Of a window or page that is not there, or not yet. */
export const TIP_NO_SUCH_PAGE = 54;
/** Takes the name of what is short. */
export const TIP_SHORT = 58;
/** A question that leads to the top-up. */
export const TIP_SHORT_OF_GOLD = 153;
export const TIP_BAG_FULL = 121;
export const TIP_SOLD_OUT = 139;
export const TIP_ESCORTING = 233;
export const TIP_BLACKLISTED = 265;
/** Takes the level that the item needs. */
export const TIP_LEVEL_TO_USE = 401;
/** A question that leads to recycling. */
export const TIP_FULL_RECYCLE = 432;
/** On maps where windows stay closed, like the arena's. */
export const TIP_NOT_HERE = 491;
/** Of a dungeon. */
export const TIP_LEAVE_FIRST = 591;
/** Of pills and potions that work only so many times. */
export const TIP_MOST_TAKEN = 687;
/** To who lies dead. */
export const TIP_REVIVE_FIRST = 51_206;
/** Before gold goes for a good: one of `spendings`. */
export const TIP_BUY_GOOD = 51_115;

/** The units of large numbers. */
export const TEXT_TEN_THOUSAND = 3331;
export const TEXT_HUNDRED_MILLION = 3527;
/** The words behind the numbers of a rebirth level and of a level. */
export const TEXT_REBIRTH = 2;
export const TEXT_LEVEL = 3;
/** The word behind the number of a grade. */
export const TEXT_GRADE = 1064;
export const TEXT_SECONDS = 1073;
/** The money's names. */
export const TEXT_BOUND_MONEY = 1055;
export const TEXT_GOLD = 1056;
export const TEXT_ACTIVE = 1089;
export const TEXT_INACTIVE = 2033;
export const TEXT_NO_LIMIT = 3047;
export const TEXT_BUY = 3078;
export const TEXT_VACANT = 3254;
/** Takes a place of a ranking, or a range of them. */
export const TEXT_PLACE = 3321;
/** The words behind a number of times, and of people. */
export const TEXT_TIMES = 3385;
export const TEXT_PEOPLE = 3465;
export const TEXT_UNRANKED = 3393;
/** Before how often something was used, of how many times. */
export const TEXT_USED = 3509;
/** The word behind the price of a top-up. */
export const TEXT_CURRENCY = 3421;
