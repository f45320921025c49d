import { Lang } from '../../core/Lang';
import { DAY, HOUR, MINUTE, SECOND } from '../../core/timeUnits';

const TEXT = { day: 1070, hour: 1095, minute: 3333, second: 1073 };

const days = (ms: number) => Math.floor(ms / DAY) + Lang.get(TEXT.day);
const hours = (ms: number) => Math.floor((ms % DAY) / HOUR) + Lang.get(TEXT.hour);
const minutes = (ms: number) => Math.floor((ms % HOUR) / MINUTE) + Lang.get(TEXT.minute);
const seconds = (ms: number) => Math.floor((ms % MINUTE) / SECOND) + Lang.get(TEXT.second);

/** Milliseconds as "2天3时", "0时30分", "45秒". */
export function getLeftTimeStr(ms: number): string {
  if (ms >= DAY) return days(ms) + hours(ms);
  return ms >= MINUTE ? hours(ms) + minutes(ms) : seconds(ms);
}

/** The same for the server's first days: "2天3时", "1时30分", "59分59秒". */
export function getOpenServerTimeStr(ms: number): string {
  return ms >= HOUR ? getLeftTimeStr(ms) : minutes(ms) + seconds(ms);
}
