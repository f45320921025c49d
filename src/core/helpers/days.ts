// Days as client and realm count them: by the clocks of the place where the realm runs. Moments are in ms since 1970.

import { DAY, MINUTE } from '../timeUnits';

type DateParts = [year: number, month: number, day?: number, hour?: number, minute?: number, second?: number];

/** How far the realm's clocks are ahead of UTC; nothing while they show what this device's own do. */
let ahead: number | undefined;

/** The day that was asked for last: countdowns ask for today's beginning many times a second. */
const latest = { begin: 0, end: 0 };

/** Minutes by which this device's clocks are ahead of UTC. */
export const utcOffsetAt = (time: number) => -new Date(time).getTimezoneOffset();

/**
 * For the client, whenever the realm tells its time: days are the realm's from now on. They stay the device's when it
 * tells no offset, or the device's own, for only the device knows on which days its clocks are changed.
 */
export function followZone(time: number, utcOffset: number | undefined) {
  ahead = utcOffset === undefined || utcOffset === utcOffsetAt(time) ? undefined : utcOffset * MINUTE;
  latest.end = latest.begin;
}

/** What calendar and clock show at a moment. Ask it by `getUTC…` only: the other fields mean nothing. */
export const clockAt = (time: number) => new Date(time + (ahead ?? utcOffsetAt(time) * MINUTE));

/** When calendar and clock show this; months count from 0, and what is too much goes on into the next. */
export const momentOf = (...parts: DateParts) =>
  ahead === undefined ? new Date(...parts).getTime() : Date.UTC(...parts) - ahead;

/** The midnight that begins a day such as "2027-1-31". */
export function midnightOfDate(date: string): number {
  const [year, month, day] = date.split('-').map(Number);
  return momentOf(year, month - 1, day);
}

/** When the clock shows this on a moment's day, or so many days later. */
export function momentOn(time: number, daysLater: number, hour = 0, minute = 0, second = 0): number {
  const date = clockAt(time);
  const day = date.getUTCDate() + daysLater;
  return momentOf(date.getUTCFullYear(), date.getUTCMonth(), day, hour, minute, second);
}

/** The midnight with which a moment's day began, or that of so many days later. */
export function midnightOf(time: number, daysLater = 0): number {
  if (daysLater) return momentOn(time, daysLater);
  if (!(time >= latest.begin && time < latest.end)) {
    latest.begin = momentOn(time, 0);
    latest.end = momentOn(time, 1);
  }
  return latest.begin;
}

/** The midnight with which a moment's week began. */
export const mondayOf = (time: number) => midnightOf(time, 1 - (clockAt(time).getUTCDay() || 7));

/** Rounded, because a day on which the clocks change is an hour shorter or longer. */
export const daysBetween = (from: number, to: number) =>
  Math.round((midnightOf(to) - midnightOf(from)) / DAY);

/** The day of `start` is 1. The very moment of midnight still counts to the day before. */
export const dayNumber = (start: number, now: number) => Math.max(daysBetween(start, now - 1) + 1, 1);
