import { Global } from '../Global';
import { DateUtils as Used } from '../helpers/DateUtils';
import { clockAt, dayNumber, midnightOf, mondayOf, momentOf, momentOn } from '../helpers/days';
import { SECOND } from '../timeUnits';

/** `DateUtils` with those that the game doesn't call. */
export class DateUtils extends Used {
  /** The day of the last merge is 1. */
  static getHefuServerDay(): number {
    return dayNumber(Global.model.user.userData?.hefuTime ?? 0, Global.serverTime);
  }

  static getTimeByHefuserver(day: number): number {
    return midnightOf(Global.model.user.userData?.hefuTime ?? 0, day - 1);
  }

  /** The midnight that begins a day; months count from 1. */
  static getTimerByData(year: number, month: number, day: number): number {
    return momentOf(year, month - 1, day);
  }

  /** A weekday of this week, from Monday (1) to Sunday (7). */
  static getTimeByWeekday(weekDay: number, hour = 0, minute = 0, seconds = 0): number {
    return momentOn(mondayOf(Global.serverTime), weekDay - 1, hour, minute, seconds);
  }

  /** Of seconds since 1970. */
  static getDateByTime(seconds: number): Date {
    return new Date(seconds * SECOND);
  }

  /** The midnight that ends the day of a moment, both in seconds since 1970. */
  static curDayHasTime(seconds: number): number {
    return midnightOf(seconds * SECOND, 1) / SECOND;
  }

  /** Seconds left of today, by the player's own clock. */
  static getCurDayRemainTime(): number {
    const now = Date.now();
    return this.ONE_DAY_SECONDS - Math.ceil((now - this.curDayStartTime(now)) / SECOND);
  }

  /** Seconds until 23:59:59 of the day that is so many days ahead, by the player's own clock. */
  static getDayTime(day: number): number {
    const now = Date.now();
    return (momentOn(now, day, 23, 59, 59) - now) / SECOND;
  }

  /** Seconds from a moment (in seconds since 1970) until a day of its year, or of the next, begins. */
  static getSurplusTime(seconds: number, month: number, date: number, nextYear = false): number {
    const year = clockAt(seconds * SECOND).getUTCFullYear() + (nextYear ? 1 : 0);
    return this.getTimerByData(year, month, date) / SECOND - seconds;
  }

  /** Seconds from a moment (in seconds since 1970) until a day has ended; 0 when it is over. */
  static getTimeByMonthdaya(seconds: number, month: number, date: number, nextYear = false): number {
    const now = clockAt(seconds * SECOND);
    const current = now.getUTCMonth() + 1;
    if (month > current || (month === current && date >= now.getUTCDate())) {
      return this.getSurplusTime(seconds, month, date + 1);
    }
    // In December a date in January counts until it begins.
    if (month === 1 && current === 12) return this.getSurplusTime(seconds, 1, date, true);
    return nextYear ? this.getSurplusTime(seconds, month, date + 1, true) : 0;
  }
}
