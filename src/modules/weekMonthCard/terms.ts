/** Asked before gold buys a card. */
export const TIP_BUY_CARD = 51_131;

/** Its window. */
export const WEEK_MONTH_CARD = 'WeekMonthCard';

/** The notice button that stands while a card is about to run out. */
export const NOTICE_CARD_ENDS = 50_033;

/** The link to the week card. */
export const LINK_ID_WEEK_CARD = 3;
