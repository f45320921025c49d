// Dates and durations as texts. Times are seconds since 1970, durations are seconds.

export const MinuteTime = 60;
export const HourTime = 60 * MinuteTime;
export const dayTime = 24 * HourTime;

/** At least two digits. */
export function zeroStr(n: number) {
  // 9 becomes 09, while 10 stays as it is.
  return n > 9 ? `${n}` : `0${n}`;
}

/**
 * Local hour, minute and second, each padded. The other functions take the parts they need from
 * this fixed order. `Date` counts in milliseconds, hence the factor of 1000.
 */
function clock(seconds: number) {
  const date = new Date(seconds * 1000);
  return [date.getHours(), date.getMinutes(), date.getSeconds()].map(zeroStr) as [string, string, string];
}

export function getLocalTime0(seconds: number) {
  // The locale decides the order of the parts and their separator; only slashes are turned into
  // hyphens.
  return new Date(seconds * 1000).toLocaleDateString().replaceAll('/', '-');
}

export function getLocalTime(seconds: number) {
  return `${getLocalTime0(seconds)} ${getLocalTime6(seconds)}`;
}

export function getLocalTime1(seconds: number) {
  return `${getLocalTime0(seconds)} ${getLocalTime2(seconds)}`;
}

export function getLocalTime2(seconds: number) {
  return clock(seconds).join(':');
}

export function getLocalTime3(seconds: number) {
  return clock(seconds).slice(1).join(':');
}

export function getLocalTime4(seconds: number) {
  // Minutes are not folded into hours: 3725 seconds give 62 minutes and 5 seconds.
  return `${Math.trunc(seconds / 60)}分${seconds % 60}秒`;
}

export function getLocalTime5(seconds: number) {
  const [hour, minute, second] = clock(seconds);
  return `${hour}时${minute}分${second}秒`;
}

export function getLocalTime6(seconds: number) {
  return clock(seconds).slice(0, 2).join(':');
}

export function getDiffTime1(seconds: number) {
  const days = Math.trunc(seconds / dayTime);
  const hours = Math.trunc((seconds % dayTime) / HourTime);
  // A day is a whole number of hours, so this remainder drops the days too: 90061 % 3600 is 61,
  // which leaves 1 minute.
  const minutes = Math.trunc((seconds % HourTime) / MinuteTime);
  return `${days}天${hours}时${minutes}分${seconds % MinuteTime}秒`;
}

/** Hours are not folded into days. */
export function getDiffTime2(seconds: number) {
  const hours = Math.trunc(seconds / HourTime);
  const minutes = Math.trunc((seconds % HourTime) / MinuteTime);
  return [hours, minutes, seconds % MinuteTime].map(zeroStr).join(':');
}

/** How long ago something was. */
export function getDelayTimeStr(seconds: number) {
  const hours = Math.floor(seconds / HourTime);
  // Exactly 24 hours still counts as hours; from 25 on, whole days are shown, so 49 hours are 2
  // days.
  if (hours > 24) return `${Math.floor(hours / 24)}天前`;
  return hours >= 1 ? `${hours}小时前` : '刚刚';
}

/** Midnight of the same local day. */
export function getZeroTime(seconds: number) {
  const date = new Date(seconds * 1000);
  // `setHours` returns the changed time in milliseconds. The milliseconds are passed through, so a
  // fraction of a second in the input stays in the result.
  return date.setHours(0, 0, 0, date.getMilliseconds()) / 1000;
}
