import { DateUtils } from '../../core/helpers/DateUtils';
import { StringUtils } from '../../core/helpers/StringUtils';
import { Lang } from '../../core/Lang';
import type { TbMainActivity } from '../../core/tables/TbMainActivity';

const TEXT_DATE_WORDS = 2006;
const TEXT_WEEKDAYS = 3419;
const TEXT_NTH_DAY = 3146;
const WEEK = 7;

/** "2027年01月06日-2027年01月13日" */
export function dateSpan({ startDate, endDate }: TbMainActivity): string {
  const [year, month, day] = Lang.get(TEXT_DATE_WORDS).split(';');
  return [startDate, endDate].map((time) => DateUtils.dateFormat(`Y${year}M${month}D${day}`, time)).join('-');
}

/** The weekdays of a weekly event, else its dates. */
export function activityTime(row: TbMainActivity): string {
  if (row.cyclenumber <= 0) return dateSpan(row);
  const weekday = (i: number) => Lang.getByIndex(TEXT_WEEKDAYS, ';', (row.cyclenumber - 1 + i) % WEEK);
  return Array.from({ length: Math.ceil(row.endtime / 24) }, (_, i) => weekday(i)).join('、');
}

/** "第三天" */
export const nthDay = (n: number) => Lang.get(TEXT_NTH_DAY, StringUtils.convertNumToCHN(n) ?? n);
