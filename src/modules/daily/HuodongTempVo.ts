import { TIP_NONE_LEFT_TODAY, TIP_OPENS_AT_LEVEL } from '../../core/commonWords';
import { Global } from '../../core/Global';
import {
  clockAt,
  dayNumber,
  daysBetween,
  laterByClock,
  midnightOf,
  midnightOfDate,
} from '../../core/helpers/days';
import { Lang } from '../../core/Lang';
import { rewards } from '../../core/tables/derived';
import { i32, lists, names, optionalList, stored, str } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';
import { DAY, MINUTE } from '../../core/timeUnits';
import { activityRule, timesLeftOf } from './activityRules';
import { type Calendar, clientCalendar, firstDayOf } from './Calendar';
import { LimitActivityVo, ScheduleKind } from './LimitActivityVo';

export const ActivityStatus = { OPEN: 1, LATER_TODAY: 2, OVER: 3 } as const;

/** After how long a schedule repeats. */
const periods: Record<number, number | undefined> = {
  [ScheduleKind.DAILY]: DAY,
  [ScheduleKind.WEEKLY]: 7 * DAY,
};
const TEXT_DATE_WORDS = 2006;
const TIP_CLOSED = 430;

/** A tip and its values. */
export type Refusal = readonly [tip: number, ...values: (string | number)[]];

/** Dates such as "2027-1-31", with ";" between them, as midnights. Read after the login, when the zone is known. */
const dates = stored<string, number[]>(
  str,
  (text) => text.split(';').filter(Boolean).map(midnightOfDate),
  (times = []) =>
    times
      .map(clockAt)
      .map((date) => `${date.getUTCFullYear()}-${date.getUTCMonth() + 1}-${date.getUTCDate()}`)
      .join(';'),
);

/** A timed activity. What takes a `Calendar` is for the realm too; the rest is asked by the client's clock. */
export class HuodongTempVo extends record(
  {
    id: str,
    type: i32,
    kuafuType: i32,
    openZsLv: str,
    openLv: str,
    mapID: names('map', str),
    /** One of `ScheduleKind`. */
    openType: i32,
    count: i32,
    /** It exists only after this day of the server, or of a merged one; 0 for no limit. */
    activeDay: i32,
    hefuDay: i32,
    /** From when, and until when; it takes the place of the days above. */
    activeTime: dates,
    /** The texts of `timeRange`. */
    sections: optionalList(';'),
    enterTime: i32,
    activityPars: str,
    isSysRefresh: i32,
    rewardPanelItems: str,
    /** Items that are shown as its rewards. */
    fbInfoPanelItems: optionalList(';'),
    image: str,
    text: str,
    huodongName: str,
    sortIndex: str,
    /** Minutes before a start from which its button shows. */
    preview: i32,
    /** A system icon; without one it has no button. */
    preIconUrl: str,
    /** Takes part. */
    link: names('link', i32),
    /** "0" hides it from lists and from the main screen. */
    isShow: str,
    /** Its times in words: for a server that never merged, and for one that has. */
    timeDesc: lists('|', ';'),
  },
  {
    timeRange: (row) => row.sections.map((text) => new LimitActivityVo(text, row.openType)),
    awardItems: ({ fbInfoPanelItems: ids }) =>
      rewards(
        ids.map(() => 'e_AddItem'),
        ids.map((id) => [id, '1']),
      ),
  },
) {
  /** Of the section that `showBtn` or `isOpen` has matched last. */
  openTime = -1;
  closeTime = -1;

  /** Whether it exists on this server today. */
  checkOpenServerTime(calendar = clientCalendar()): boolean {
    const { now, hefuTime } = calendar;
    const [from, until = Infinity] = this.activeTime;
    if (from !== undefined) return now >= from && now < until;
    const day = dayNumber(firstDayOf(calendar), now);
    if (this.openType === ScheduleKind.SERVER_DAY) return day <= (this.timeRange.at(-1)?.endDay ?? 0);
    return day > (hefuTime > 0 ? this.hefuDay : this.activeDay);
  }

  /** The section that runs, or begins within `lead` ms. */
  sectionAt(calendar: Calendar, lead = 0): { start: number; end: number } | undefined {
    const { now } = calendar;
    if (!this.checkOpenServerTime(calendar)) return undefined;
    for (const section of this.timeRange) {
      const end = section.endAt(calendar);
      if (end < now) continue;
      const start = section.startAt(calendar);
      // Written across midnight it ends before it starts.
      if (start - lead <= now) return start <= end ? { start, end } : undefined;
    }
    return undefined;
  }

  /** Why somebody of this level can't take part now. The realm refuses by the same. */
  refusal(lv = Global.model.user.lv, calendar = clientCalendar()): Refusal | undefined {
    if (lv < Number(this.openLv)) return [TIP_OPENS_AT_LEVEL, this.openLv];
    return this.sectionAt(calendar) ? undefined : [TIP_CLOSED, this.timesFor(calendar)[0]];
  }

  /** The same of this player: he may have had it for today, or its section is over before its time. */
  get refusalToMe(): Refusal | undefined {
    if (!this.isBeyondPlayer && this.isDone) return [TIP_NONE_LEFT_TODAY];
    return this.refusal() ?? (this.isOverEarly ? [TIP_CLOSED, this.nextStart] : undefined);
  }

  private timesFor({ hefuTime }: Calendar): readonly string[] {
    return (hefuTime > 0 && this.timeDesc[1]) || this.timeDesc[0];
  }

  /** The player's level is too low for it. */
  get isBeyondPlayer(): boolean {
    return Global.model.user.lv < Number(this.openLv);
  }

  /** It is for guilds, and the player belongs to none. */
  get lacksGuild(): boolean {
    const { familyId } = Global.model.user.data.commonData;
    return !!activityRule(this.id).isForGuilds && (!familyId || familyId === '0');
  }

  get showBtn(): boolean {
    if (this.isShow === '0' || !this.preIconUrl || this.isBeyondPlayer) return false;
    const section = this.sectionAt(clientCalendar(), this.preview * MINUTE);
    this.openTime = section?.start ?? -1;
    this.closeTime = section?.end ?? -1;
    return !!section;
  }

  get isOpen(): boolean {
    const section = this.sectionAt(clientCalendar());
    if (!section) return false;
    this.openTime = section.start;
    this.closeTime = section.end;
    return true;
  }

  /** The player has had all of it that the day allows, also of the sections to come: it isn't offered to him any more. */
  get isDone(): boolean {
    return timesLeftOf(this.id) <= 0;
  }

  /** Its section is over before its time: the boss has fallen, or the player is done with it. */
  get isOverEarly(): boolean {
    return this.isOpen && Global.model.daily.serverCloseStatus.has(this.id);
  }

  /** Of what is not open, only the clock counts. */
  get status(): number {
    if (this.isDone) return ActivityStatus.OVER;
    const { isOverEarly } = this;
    if (this.isOpen && !isOverEarly) return ActivityStatus.OPEN;
    const now = Global.serverTime;
    const comes = this.timeRange.some(
      (one) => now <= laterByClock(midnightOf(now), isOverEarly ? one.todayStartTime : one.todayEndTime),
    );
    return comes ? ActivityStatus.LATER_TODAY : ActivityStatus.OVER;
  }

  /** The status, followed by the digits of the start. */
  get sort(): number {
    const { status } = this;
    const start = status === ActivityStatus.OPEN ? this.openTime : (this.timeRange[0]?.startTimeStamp ?? 0);
    return Number(`${status}${start}`);
  }

  get iconUrl(): string {
    return this.preIconUrl && `${Global.sysIcon}${this.preIconUrl}.png`;
  }

  /** Its start is announced by a window. That of one which runs day and night is no news. */
  get showTip(): boolean {
    return (
      this.link > 0 &&
      this.timeRange.some(({ startStr, endStr }) => endStr !== '24:00' || startStr !== '00:00')
    );
  }

  get timeDescArr(): readonly string[] {
    return this.timesFor(clientCalendar());
  }

  /** " 20:00-21:00" of the section that runs or comes next. */
  get nextOpenSection(): string {
    const section = this.next((one) => one.endTimeStamp)?.section;
    return section ? ` ${section.startStr}-${section.endStr}` : '';
  }

  /** The same with its date in front. */
  get nextOpenTime(): string {
    const next = this.next((one) => one.endTimeStamp);
    if (!next) return '';
    const [, month, day] = Lang.get(TEXT_DATE_WORDS).split(';');
    const date = clockAt(next.start);
    return (
      twoDigits(date.getUTCMonth() + 1) + month + twoDigits(date.getUTCDate()) + day + this.nextOpenSection
    );
  }

  /** "明日19:30开启" */
  get nextStart(): string {
    const next = this.next((one) => one.startTimeStamp);
    if (!next) return '';
    const days = daysBetween(Global.serverTime, next.start);
    const day = ['', '明日'][days] ?? `${days}天后`;
    return `${day}${next.section.startStr}开启`;
  }

  /** The next start, not that of a section that runs; 0 when there is none. */
  get nextOpenTimeStamp(): number {
    return this.next((one) => one.startTimeStamp)?.start ?? 0;
  }

  /** The first section whose moment is still to come; after the last, the first of the next day or week. */
  private next(momentOf: (section: LimitActivityVo) => number) {
    const now = Global.serverTime;
    const tomorrow = this.isDone && midnightOf(now, 1);
    const coming = this.timeRange.find((one) =>
      tomorrow ? one.startTimeStamp >= tomorrow : momentOf(one) > now,
    );
    if (coming) return { section: coming, start: coming.startTimeStamp };
    const [first] = this.timeRange;
    const period = periods[this.openType];
    return first && period
      ? { section: first, start: laterByClock(first.startTimeStamp, period) }
      : undefined;
  }
}

const twoDigits = (value: number) => String(value).padStart(2, '0');
