import { Global } from '../Global';
import { daysBetween, laterByClock, midnightOf, midnightOfDate, mondayOf } from '../helpers/days';
import { DAY, HOUR } from '../timeUnits';
import { i16, i32, i8, str } from './fieldTypes';
import { record } from './record';

export interface ServerDates {
  readonly serverOpenTime: number;
  readonly hefuTime: number;
}

/** A run of an event: all of it, or one of its repetitions. */
export interface Round {
  readonly from: number;
  /** The first moment at which it is over: for one that lasts whole days, the midnight after the last. */
  readonly until: number;
  /** Rankings are still shown up to then. */
  readonly closes: number;
}

/** A timed event. Its dates count from the opening or the merge of the server, or from a day of the calendar. */
export class TbMainActivity extends record({
  id: str,
  disable: i8,
  /** "1": days since the opening, "2": since the merge, "3": a date. */
  activityType: str,
  /** Tells what kind of event it is. */
  completeCondition: str,
  listType: i32,
  /** Above 0: listed without a test. */
  viewType: i32,
  /** Number of its tab picture and of its red dot. */
  tabSkin: str,
  showtime: i32,
  /** A number of days, or "year-month-day". */
  startTimeInfo: str,
  /** First weekday of a weekly event, 1 for Monday; else 0. */
  cyclenumber: i32,
  /** Hours; it ends then and closes at `closetime`. */
  endtime: i32,
  closetime: i32,
  isLoop: i8,
  loopTime: i32,
  otherparam: str,
  /** The window that shows it, and `tabType` its tab. */
  panelType: i32,
  activityDesc: str,
  tabType: i16,
  sort: i16,
  /** Two events in a row with the same title stay together. */
  titleName: str,
}) {
  get openDay(): number {
    return Number(this.startTimeInfo);
  }

  /** Of the round that runs now; else of the last one, or the first. */
  get startDate(): number {
    return this.round().from;
  }

  get endDate(): number {
    return this.round().until;
  }

  get closeDate(): number {
    return this.round().closes;
  }

  get isRunning(): boolean {
    return this.runsAt();
  }

  /** Client and realm both ask this, and nothing else, whether it runs. */
  runsAt(now = Global.serverTime, server: ServerDates | undefined = Global.model.user.userData): boolean {
    const { from, until } = this.round(now, server);
    return !this.disable && from <= now && now < until;
  }

  /** The round that holds a moment; outside of all rounds the last before it, or else the first. */
  round(now = Global.serverTime, server: ServerDates | undefined = Global.model.user.userData): Round {
    const { start, end, close } = this.datesOn(server);
    if (this.cyclenumber > 0) {
      const moment = Math.max(now, start);
      const thisWeek = midnightOf(mondayOf(moment), this.cyclenumber - 1);
      const from = thisWeek <= moment ? thisWeek : midnightOf(thisWeek, -7);
      const after = (hours: number) => midnightOf(from, Math.ceil(hours / 24));
      // Who opens in the middle of a week has the rest of its round.
      return { from: now < start ? start : from, until: after(this.endtime), closes: after(this.closetime) };
    }
    if (!this.isLoop || this.loopTime <= 0) return { from: start, until: end, closes: close };
    const days = Math.ceil(this.loopTime / 24);
    const past = Math.floor(daysBetween(start, Math.max(Math.min(now, end - 1), start)) / days) * days;
    const next = midnightOf(start, past + days);
    return { from: midnightOf(start, past), until: Math.min(next, end), closes: close };
  }

  /** Of all its rounds together. No number, when its type is unknown. */
  private datesOn(server: ServerDates | undefined) {
    const isDated = this.activityType === '3';
    const counted = { 1: server?.serverOpenTime, 2: server?.hefuTime }[this.activityType];
    const base = isDated ? midnightOfDate(this.startTimeInfo) : (counted ?? NaN);
    return {
      start: isDated ? base : laterByClock(base, this.openDay * DAY),
      end: laterByClock(base, this.endtime * HOUR),
      close: laterByClock(base, this.closetime * HOUR),
    };
  }
}
