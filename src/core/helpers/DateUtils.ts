import { Global } from '../Global';
import { Lang } from '../Lang';
import { SECOND } from '../timeUnits';
import { clockAt, dayNumber, midnightOf } from './days';
import { StringUtils } from './StringUtils';

/** For `gettimer`: it counts to a moment, not to an open-server day. */
export const EQUIP_USERTIMER_TYPE = 0;

/** Units in the language table. */
const units = { d: 1070, h: 1095, m: 3333, s: 1073 };
const shortUnits = { h: 1071, m: 1072 };

/**
 * Calendar and count-downs. Moments are in ms since 1970 unless told otherwise, durations in seconds; days,
 * weeks and midnights are the realm's, wherever the player is.
 */
export class DateUtils {
  static readonly ONE_DAY_SECONDS = 86_400;
  static readonly ONE_DAY_MILLISECONDS = 86_400_000;
  static readonly ONE_HOUR_MILLISECONDS = 3_600_000;
  static readonly ONE_MINUTE_MILLISECONDS = 60_000;

  // Texts. The first of each letter is replaced; a fill of "00" shows two digits, an empty one all there are.

  /** "Y-M-D h:m:s" of a moment; "S" are its milliseconds. */
  static dateFormat(format: string, time: Date | number | null = null, fill = '00'): string {
    const date = clockAt(Number(time ?? 0));
    return fillIn(format, {
      Y: String(date.getUTCFullYear()),
      M: digits(date.getUTCMonth() + 1, fill),
      D: digits(date.getUTCDate(), fill),
      h: digits(date.getUTCHours(), fill),
      m: digits(date.getUTCMinutes(), fill),
      s: digits(date.getUTCSeconds(), fill),
      S: digits(date.getUTCMilliseconds(), fill),
    });
  }

  /** A duration as "h:m:s" (all hours, also above 99) or "m:s" (all minutes); one with "d" has days. */
  static secondsFormat(format: string, seconds: number, fill = '00'): string {
    const total = Math.max(Math.floor(seconds || 0), 0);
    if (format.includes('d')) return this.secondsDateFormat(format, total, fill);
    const s = digits(total % 60, fill);
    const minutes = Math.floor(total / 60);
    if (!format.includes('h')) return fillIn(format, { m: digits(minutes, fill), s });
    const hours = Math.floor(minutes / 60);
    const h = hours > 999 ? digits(hours, '0000') : hours > 99 ? String(hours) : digits(hours, fill);
    return fillIn(format, { h, m: digits(minutes % 60, fill), s });
  }

  /** A duration cut into days, hours, minutes and seconds: without "d" in the format its days are lost. */
  static secondsDateFormat(format: string, seconds: number, fill = '00'): string {
    const { d, h, m, s } = split(seconds);
    return fillIn(format, {
      d: StringUtils.fillStrBylen(d, fill.length),
      h: digits(h, fill),
      m: digits(m, fill),
      s: digits(s, fill),
    });
  }

  /** "06天11小时42分" */
  static daysToMinutes(seconds: number): string {
    const [day, hour, minute] = [units.d, shortUnits.h, shortUnits.m].map((id) => Lang.get(id));
    return this.secondsDateFormat(`d${day}h${hour}m${minute}`, seconds);
  }

  /** Days and hours; below one day, hours and minutes. */
  static twoUnits(seconds: number): string {
    const { d, h, m } = split(seconds);
    const hours = h + Lang.get(units.h);
    return d > 0 ? d + Lang.get(units.d) + hours : hours + m + Lang.get(shortUnits.m);
  }

  /** "mm:ss" with all minutes. */
  static countDownFormat(seconds: number): string {
    const total = Math.max(Math.floor(seconds || 0), 0);
    return `${digits(Math.floor(total / 60), '00')}:${digits(total % 60, '00')}`;
  }

  /** "hh:mm:ss" */
  static countDownFormat1(seconds: number): string {
    const total = Math.max(Math.floor(seconds || 0), 0);
    return `${digits(Math.floor(total / 3600), '00')}:${this.countDownFormat(total % 3600)}`;
  }

  /** "1天1时1分1秒", without days below one day. */
  static formatTime(seconds: number): string {
    const { d, h, m, s } = split(seconds);
    return `${d > 0 ? `${d}天` : ''}${h}时${m}分${s}秒`;
  }

  /**
   * What is left until the end of an open-server day, or until a moment when the type is
   * `EQUIP_USERTIMER_TYPE`, as numbers and units; parts that are 0 are left out.
   */
  static gettimer(end: number, type = 1, parts = 'd:h:m:s'): string {
    const moment = type === EQUIP_USERTIMER_TYPE ? end : this.getTimeByOpenserver(end + 1);
    const left = split(Math.max(moment - Global.serverTime, 0) / SECOND);
    return (['d', 'h', 'm', 's'] as const)
      .filter((unit) => parts.includes(unit) && left[unit] > 0)
      .map((unit) => left[unit] + Lang.get(units[unit]))
      .join('');
  }

  // Days and moments.

  static curDayStartTime(time = Global.serverTime): number {
    return midnightOf(time);
  }

  /** The day the server opened is 1. */
  static getOpenServerDay(): number {
    return dayNumber(Global.model.user.userData?.serverOpenTime ?? 0, Global.serverTime);
  }

  /** The midnight with which a day of the server begins, whatever the hour at which it opened. */
  static getTimeByOpenserver(day: number): number {
    return midnightOf(Global.model.user.userData?.serverOpenTime ?? 0, day - 1);
  }
}

function digits(value: number, fill: string): string {
  return fill ? StringUtils.fillStr(value, fill) : String(value);
}

function split(seconds: number) {
  const total = Math.max(Math.floor(seconds || 0), 0);
  return {
    d: Math.floor(total / 86_400),
    h: Math.floor(total / 3600) % 24,
    m: Math.floor(total / 60) % 60,
    s: total % 60,
  };
}

/** Replaces the first of each letter. */
function fillIn(format: string, values: Record<string, string>): string {
  let text = format;
  for (const [letter, value] of Object.entries(values)) text = text.replace(letter, value);
  return text;
}
