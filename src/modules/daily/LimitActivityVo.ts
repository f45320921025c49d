import { laterByClock, midnightOf, mondayOf } from '../../core/helpers/days';
import { MINUTE } from '../../core/timeUnits';
import { type Calendar, clientCalendar, firstDayOf } from './Calendar';

/** `openType` of an activity: how its sections are written. */
export const ScheduleKind = {
  /** "20:00-20:30" */
  DAILY: 0,
  /** "6,20:00-6,21:00"; Monday is 1. */
  WEEKLY: 1,
  /** "1,10:00-3,22:00"; the day of the opening, or of the merge, is 1. */
  SERVER_DAY: 2,
} as const;

/**
 * A stretch of time in which an activity is open; both ends belong to it. One across midnight, or across the week's
 * end, never opens: write two. Its stamps are those of the day or the week in which it is asked.
 */
export class LimitActivityVo {
  startDay = 0;
  endDay = 0;
  /** The clocks as they are written, and in ms after midnight. */
  startStr = '';
  endStr = '';
  todayStartTime = 0;
  todayEndTime = 0;
  private _kind = 0;

  constructor(text: string, kind: number) {
    this.updateTime(text, kind);
  }

  updateTime(text: string, kind: number) {
    const [start, end = ''] = text.split('-');
    this._kind = kind;
    [this.startDay, this.startStr, this.todayStartTime] = readPart(start);
    [this.endDay, this.endStr, this.todayEndTime] = readPart(end);
  }

  get startTimeStamp(): number {
    return this.startAt(clientCalendar());
  }

  get endTimeStamp(): number {
    return this.endAt(clientCalendar());
  }

  startAt(calendar: Calendar): number {
    return laterByClock(this.beginningOf(this.startDay, calendar), this.todayStartTime);
  }

  endAt(calendar: Calendar): number {
    return laterByClock(this.beginningOf(this.endDay, calendar), this.todayEndTime);
  }

  private beginningOf(day: number, calendar: Calendar): number {
    if (this._kind === ScheduleKind.SERVER_DAY) return midnightOf(firstDayOf(calendar), day - 1);
    return this._kind === ScheduleKind.WEEKLY
      ? midnightOf(mondayOf(calendar.now), day - 1)
      : midnightOf(calendar.now);
  }
}

function readPart(part: string): [day: number, clock: string, time: number] {
  const [clock, day = 0] = part.split(',').reverse();
  const [hours, minutes] = clock.split(':').map(Number);
  return [Number(day), clock, (hours * 60 + minutes) * MINUTE];
}
