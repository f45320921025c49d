import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { Lang } from '../../core/Lang';
import type { TbMainActivity } from '../../core/tables/TbMainActivity';
import { HOUR } from '../../core/timeUnits';

const TEXT_OVER = 3236;

/** An event that begins anew pays at the end of each round. */
function roundEnd({ isLoop, loopTime, startDate, endDate }: TbMainActivity): number {
  const round = isLoop ? loopTime * HOUR : 0;
  if (!round) return endDate;
  return Math.min(startDate + Math.ceil((Global.serverTime - startDate) / round) * round, endDate);
}

/** "06天11时42分", or that it is over. */
export function contestTime(row: TbMainActivity | undefined): string {
  if (!row) return '';
  const seconds = Math.floor((roundEnd(row) - Global.serverTime) / 1000);
  return seconds < 0 ? Lang.get(TEXT_OVER) : DateUtils.daysToMinutes(seconds);
}
