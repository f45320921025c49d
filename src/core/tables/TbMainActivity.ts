import { Global } from '../Global';
import { DateUtils } from '../helpers/DateUtils';
import { daysBetween, midnightOf } from '../helpers/days';
import { numbers } from './derived';
import { i16, i32, i8, str } from './fieldTypes';
import { record } from './record';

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

  get startDate(): number {
    return this.datesOn(Global.model.user.userData).start;
  }

  get endDate(): number {
    return this.datesOn(Global.model.user.userData).end;
  }

  get closeDate(): number {
    return this.datesOn(Global.model.user.userData).close;
  }

  /** Of an event that begins anew after `loopTime` hours: the midnights around the round that holds a moment. */
  roundAt(start: number, now: number) {
    const days = Math.ceil(this.loopTime / 24);
    const past = Math.floor(Math.max(daysBetween(start, now), 0) / days) * days;
    return { start: midnightOf(start, past), end: midnightOf(start, past + days) };
  }

  /** No number, when its type is unknown. */
  datesOn(server: { readonly serverOpenTime: number; readonly hefuTime: number } | undefined) {
    const [year, month, day] = numbers(this.startTimeInfo, '-');
    const isDated = this.activityType === '3';
    const counted = { 1: server?.serverOpenTime, 2: server?.hefuTime }[this.activityType];
    const base = isDated ? DateUtils.getTimerByData(year, month, day) : (counted ?? NaN);
    return {
      start: isDated ? base : base + this.openDay * DateUtils.ONE_DAY_MILLISECONDS,
      end: base + this.endtime * DateUtils.ONE_HOUR_MILLISECONDS,
      close: base + this.closetime * DateUtils.ONE_HOUR_MILLISECONDS,
    };
  }
}
