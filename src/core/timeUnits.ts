// In milliseconds. For days of the calendar, which may be an hour shorter or longer, see `helpers/days.ts`.

export const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;
