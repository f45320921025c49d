import { Global } from '../Global';
import { DateUtils } from '../helpers/DateUtils';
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
  /** Week of an event that repeats, from 1. */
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
    if (this.activityType !== '3') return this.base + this.openDay * DateUtils.ONE_DAY_MILLISECONDS;
    const [year, month, day] = numbers(this.startTimeInfo, '-');
    return DateUtils.getTimerByData(year, month, day);
  }

  get endDate(): number {
    return this.base + this.endtime * DateUtils.ONE_HOUR_MILLISECONDS;
  }

  get closeDate(): number {
    return this.base + this.closetime * DateUtils.ONE_HOUR_MILLISECONDS;
  }

  /** Where the hours count from. */
  private get base(): number {
    const server = Global.model.user.userData;
    if (this.activityType === '1') return server?.serverOpenTime ?? NaN;
    if (this.activityType === '2') return server?.hefuTime ?? NaN;
    return this.activityType === '3' ? this.startDate : NaN;
  }
}
