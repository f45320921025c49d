/** Its window. */
export const WEEK_MONTH_CARD = 'WeekMonthCard';

/** The link to the week card. */
export const LINK_ID_WEEK_CARD = 3;
