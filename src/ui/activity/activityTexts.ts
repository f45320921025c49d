import { Global } from '../../core/Global';
import { dateInWords } from '../../core/helpers/dateInWords';
import { DateUtils } from '../../core/helpers/DateUtils';
import { StringUtils } from '../../core/helpers/StringUtils';
import { Lang } from '../../core/Lang';
import type { TbMainActivity } from '../../core/tables/TbMainActivity';

const TEXT_WEEKDAYS = 3419;
const TEXT_NTH_DAY = 3146;
const WEEK = 7;

/** An end that is further off than this is none to a player. */
const FAR_OFF = 365 * DateUtils.ONE_DAY_MILLISECONDS;

export const LASTING = '长期开放';

/** Of the round that runs, where the event begins anew; nothing for one that has no end in sight. */
export function shownDates(row: TbMainActivity): { start: number; end: number } | undefined {
  const { startDate: start, endDate: end } = row;
  if (!row.isLoop || row.loopTime <= 0) return end - Global.serverTime > FAR_OFF ? undefined : { start, end };
  const round = row.roundAt(start, Math.min(Global.serverTime, end - 1));
  // Its last day is the one before that midnight.
  return { start: round.start, end: Math.min(round.end - 1, end) };
}

/** "2027年01月06日-2027年01月13日" */
export function dateSpan(row: TbMainActivity): string {
  const dates = shownDates(row);
  if (!dates) return LASTING;
  const [first, last] = [dateInWords(dates.start), dateInWords(dates.end)];
  return first === last ? first : `${first}-${last}`;
}

/** The weekdays of a weekly event, else its dates. */
export function activityTime(row: TbMainActivity): string {
  if (row.cyclenumber <= 0) return dateSpan(row);
  const weekday = (i: number) => Lang.getByIndex(TEXT_WEEKDAYS, ';', (row.cyclenumber - 1 + i) % WEEK);
  return Array.from({ length: Math.ceil(row.endtime / 24) }, (_, i) => weekday(i)).join('、');
}

/** "第三天" */
export const nthDay = (n: number) => Lang.get(TEXT_NTH_DAY, StringUtils.convertNumToCHN(n) ?? n);
