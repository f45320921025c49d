/*
 * Turns the time left until an event's `endDate` into words.
 */
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { Lang } from '../../core/Lang';
import type { TbMainActivity } from '../../core/tables/TbMainActivity';

const TEXT_OVER = 3236;

/** "06天11时42分" behind its `lead`, or that it is over. */
export function contestTime(row: TbMainActivity | undefined, lead = ''): string {
  if (!row) return '';
  // Whole seconds, rounded down: with 900 ms left this is 0, so the contest already reads as over.
  const seconds = Math.floor((row.endDate - Global.serverTime) / 1000);
  return seconds <= 0 ? Lang.get(TEXT_OVER) : lead + DateUtils.daysToMinutes(seconds);
}
