import { Lang } from '../../../core/Lang';

const TEXT_ONLINE = 3126;
const TEXT_LONG_AWAY = 3127;
const TEXT_HOURS = 3128;
const TEXT_MINUTES = 3606;
const MINUTES_OF_HOUR = 60;
const MINUTES_OF_DAY = 24 * MINUTES_OF_HOUR;

/** Of a member who has been away for so many minutes; 0 is online. */
export function offlineText(minutes: number): string {
  if (!minutes) return Lang.get(TEXT_ONLINE);
  if (minutes > MINUTES_OF_DAY) return Lang.get(TEXT_LONG_AWAY);
  return minutes > MINUTES_OF_HOUR
    ? Lang.get(TEXT_HOURS, Math.floor(minutes / MINUTES_OF_HOUR))
    : Lang.get(TEXT_MINUTES, minutes);
}
