import { DateUtils } from '../../core/helpers/DateUtils';
import { Lang } from '../../core/Lang';

const { ONE_DAY_MILLISECONDS: DAY, ONE_HOUR_MILLISECONDS: HOUR, ONE_MINUTE_MILLISECONDS: MINUTE } = DateUtils;

const TEXT = { day: 1070, hour: 1095, minute: 3333, second: 1073 };

const days = (ms: number) => Math.floor(ms / DAY) + Lang.get(TEXT.day);
const hours = (ms: number) => Math.floor((ms % DAY) / HOUR) + Lang.get(TEXT.hour);
const minutes = (ms: number) => Math.floor((ms % HOUR) / MINUTE) + Lang.get(TEXT.minute);
const seconds = (ms: number) => Math.floor((ms % MINUTE) / 1000) + Lang.get(TEXT.second);

/** Of an offer: "2天3时", "0时30分", "45秒". */
export function getLeftTimeStr(ms: number): string {
  if (ms >= DAY) return days(ms) + hours(ms);
  return ms >= MINUTE ? hours(ms) + minutes(ms) : seconds(ms);
}

/** Of the server's first days: "2天3时", "1时30分", "59分59秒". */
export function getOpenServerTimeStr(ms: number): string {
  return ms >= HOUR ? getLeftTimeStr(ms) : minutes(ms) + seconds(ms);
}
