// Days of the local time zone, as client and realm count them. Moments are in ms since 1970.

import { DAY } from '../timeUnits';

/** The day that was asked for last: countdowns ask for today's beginning many times a second. */
const latest = { begin: 0, end: 0 };

/** The midnight with which a moment's day began, or that of so many days later. */
export function midnightOf(time: number, daysLater = 0): number {
  if (daysLater) return findMidnight(time, daysLater);
  if (!(time >= latest.begin && time < latest.end)) {
    latest.begin = findMidnight(time, 0);
    latest.end = findMidnight(time, 1);
  }
  return latest.begin;
}

function findMidnight(time: number, daysLater: number): number {
  const date = new Date(time);
  date.setDate(date.getDate() + daysLater);
  return date.setHours(0, 0, 0, 0);
}

/** The midnight with which a moment's week began. */
export const mondayOf = (time: number) => midnightOf(time, 1 - (new Date(time).getDay() || 7));

/** Rounded, because a day on which the clocks change is an hour shorter or longer. */
export const daysBetween = (from: number, to: number) =>
  Math.round((midnightOf(to) - midnightOf(from)) / DAY);

/** The day of `start` is 1. The very moment of midnight still counts to the day before. */
export const dayNumber = (start: number, now: number) => Math.max(daysBetween(start, now - 1) + 1, 1);
