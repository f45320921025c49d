/*
 * Tells how long someone has been offline in the largest unit that has been completed: 25 hours
 * give 1 day.
 */
import { Lang } from '../Lang';
import { DAY, HOUR, MINUTE } from '../timeUnits';

const TEXT_OFFLINE = 3127;
const TEXT_DAYS = 1070;
const TEXT_HOURS = 1071;
const TEXT_MINUTES = 1072;

/** "离线3天", for so many milliseconds; empty for none. */
export function formatOfflineDate(duration: number): string {
  if (duration <= 0) return '';
  const days = Math.floor(duration / DAY);
  const hours = Math.floor(duration / HOUR);
  // Minutes are rounded up, so a single millisecond gives 1 and not 0.
  const minutes = Math.ceil(duration / MINUTE);
  const unit = days ? TEXT_DAYS : hours ? TEXT_HOURS : TEXT_MINUTES;
  return Lang.get(TEXT_OFFLINE) + (days || hours || minutes) + Lang.get(unit);
}
