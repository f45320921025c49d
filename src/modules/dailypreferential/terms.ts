/** Its window. */
export const DAILY_PREFERENTIAL = 'DailyPreferential';

/** The shop of its exchanges, for the tooltip that sells. */
export const DP_EXCHANGE = 5;
