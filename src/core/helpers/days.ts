// Days as client and realm count them: by the clocks of the place where the realm runs. Moments are in ms since 1970.

import { DAY, MINUTE } from '../timeUnits';

type DateParts = [year: number, month: number, day?: number, hour?: number, minute?: number, second?: number];
/** How far the clocks of a place are ahead of UTC at a moment, in ms. */
type Offset = (time: number) => number;

/** Clocks are changed at whole ones. */
const QUARTER = 15 * MINUTE;

const deviceOffset: Offset = (time) => -new Date(time).getTimezoneOffset() * MINUTE;

/** The realm's own clocks are its device's; a client follows the realm's. */
let offsetAt = deviceOffset;

/** The day that was asked for last: countdowns ask for today's beginning many times a second. */
const latest = { begin: 0, end: 0 };

/** For the client, whenever the realm tells its time: days are the realm's from now on. */
export function followZone(zone = '', utcOffset?: number) {
  const told = utcOffset === undefined ? deviceOffset : () => utcOffset * MINUTE;
  offsetAt = offsetIn(zone) ?? told;
  latest.end = latest.begin;
}

const zones = new Map<string, Offset>();

/** Of a place such as "Europe/Berlin"; nothing if this device has never heard of it. */
function offsetIn(zone: string): Offset | undefined {
  if (!zone || zones.has(zone)) return zones.get(zone);
  const numeric = 'numeric';
  const fields = { year: numeric, month: numeric, day: numeric, hour: numeric, minute: numeric } as const;
  try {
    const clock = new Intl.DateTimeFormat('en', { timeZone: zone, hourCycle: 'h23', ...fields });
    const offsets = new Map<number, number>();
    const look = (quarter: number) => {
      const time = new Date(quarter * QUARTER).getTime();
      // Neither the clock nor a calendar can show a moment that is none.
      const offset = Number.isNaN(time) ? NaN : shownBy(clock, time) - time;
      offsets.set(quarter, offset);
      return offset;
    };
    // Whole quarters are small numbers: the count-downs ask many times a second, and moments would take memory each time.
    zones.set(zone, (time) => offsets.get(Math.floor(time / QUARTER)) ?? look(Math.floor(time / QUARTER)));
  } catch {
    return undefined;
  }
  return zones.get(zone);
}

function shownBy(clock: Intl.DateTimeFormat, time: number): number {
  const parts = clock.formatToParts(time).map(({ type, value }) => [type, Number(value)]);
  const { year, month, day, hour, minute } = Object.fromEntries(parts);
  return Date.UTC(year, month - 1, day, hour, minute);
}

/** Minutes by which this device's clocks are ahead of UTC. */
export const utcOffsetAt = (time: number) => deviceOffset(time) / MINUTE;

/** What calendar and clock show at a moment. Ask it by `getUTC…` only: the other fields mean nothing. */
export const clockAt = (time: number) => new Date(time + offsetAt(time));

/**
 * When calendar and clock show this; months count from 0, and what is too much goes on into the next. Of an hour that
 * comes twice it is the first, and one that is left out is counted on from before.
 */
export const momentOf = (...parts: DateParts) => momentShowing(Date.UTC(...parts));

function momentShowing(shown: number): number {
  const earlier = shown - offsetAt(shown - DAY);
  const later = shown - offsetAt(shown + DAY);
  if (earlier === later) return earlier;
  return later + offsetAt(later) === shown && earlier + offsetAt(earlier) !== shown ? later : earlier;
}

/** When the clock has gone on by so many ms: a day has 24 hours of them, also when the clocks are changed. */
export const laterByClock = (time: number, duration: number) =>
  momentShowing(time + offsetAt(time) + duration);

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

/** Counts the days that the calendar has shown, however long each was. */
const dayOf = (time: number) => Math.floor((time + offsetAt(time)) / DAY);

export const daysBetween = (from: number, to: number) => dayOf(to) - dayOf(from);

/** The day of `start` is 1. The very moment of midnight still counts to the day before. */
export const dayNumber = (start: number, now: number) => Math.max(daysBetween(start, now - 1) + 1, 1);
