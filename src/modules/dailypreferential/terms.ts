/** Its window. */
export const DAILY_PREFERENTIAL = 'DailyPreferential';
