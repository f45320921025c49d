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

const LASTING = '长期开放';
const EVERY_DAY = '每天';

/** When the round that runs is over; nothing for an event that has no end in sight. */
export function endInSight({ endDate }: TbMainActivity): number | undefined {
  return endDate - Global.serverTime > FAR_OFF ? undefined : endDate;
}

/** "2027年01月06日-2027年01月12日": the last day is the last on which it runs. */
export function dateSpan(row: TbMainActivity): string {
  const end = endInSight(row);
  if (end === undefined) return LASTING;
  const [first, last] = [dateInWords(row.startDate), dateInWords(end - 1)];
  return first === last ? first : `${first}-${last}`;
}

/** The weekdays of a weekly event, else its dates. */
export function activityTime(row: TbMainActivity): string {
  if (row.cyclenumber <= 0) return dateSpan(row);
  const days = Math.ceil(row.endtime / 24);
  if (days >= WEEK) return EVERY_DAY;
  const weekday = (i: number) => Lang.getByIndex(TEXT_WEEKDAYS, ';', (row.cyclenumber - 1 + i) % WEEK);
  return Array.from({ length: days }, (_, i) => weekday(i)).join('、');
}

/** "第三天" */
export const nthDay = (n: number) => Lang.get(TEXT_NTH_DAY, StringUtils.convertNumToCHN(n) ?? n);
