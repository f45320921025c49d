/*
 * Checks calendar days, count-downs and their texts in a time zone whose clocks change, so that
 * days of 23 hours are covered. A test that depends on the present calls `setClocks` first, which
 * gives the device and the server the same moment; the opening and merge times come from the fake
 * user.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Lang } from '../Lang';
import { serverClock } from '../ServerClock';
import { DateUtils } from '../spare/DateUtils';
import { giveModels } from '../testModels';

// Clocks are put forward there on 31 March 2024.
process.env.TZ = 'Europe/Berlin';

/**
 * Months count from 0 as in `Date`, so `at(2024, 2, 31)` is 31 March.
 */
const at = (...parts: [number, number, number, number?, number?, number?]) => new Date(...parts).getTime();

/**
 * The server's clock is a fixed value here and stands still until the next call.
 */
function setClocks(now: number) {
  vi.setSystemTime(now);
  vi.spyOn(serverClock, 'now', 'get').mockReturnValue(now);
}

beforeEach(() => {
  vi.useFakeTimers();
  giveModels({ user: { userData: { serverOpenTime: at(2024, 2, 30, 23), hefuTime: at(2024, 3, 10, 23) } } });
});

// Negative and NaN durations count as 0, and an empty fill drops leading zeros. 90 061 s is one
// day, one hour, one minute and one second, so "h:m:s" shows 01:01:01 and loses the day.
test.each([
  ['dateFormat', ['Y-M-D h:m:s', at(2020, 3, 5, 9, 3, 7)], '2020-04-05 09:03:07'],
  ['dateFormat', ['Y-M-D h:m:s', at(2020, 3, 5, 9, 3, 7), ''], '2020-4-5 9:3:7'],
  ['secondsFormat', ['h:m:s', 3725], '01:02:05'],
  ['secondsFormat', ['h:m:s', 360_000], '100:00:00'],
  ['secondsFormat', ['h:m:s', 3_596_400], '999:00:00'],
  ['secondsFormat', ['h:m:s', 3_600_000], '1000:00:00'],
  ['secondsFormat', ['m:s', 125], '02:05'],
  ['secondsFormat', ['h:m:s', -5], '00:00:00'],
  ['secondsDateFormat', ['d天h时m分s秒', 90_061], '01天01时01分01秒'],
  ['secondsDateFormat', ['d天h时m分s秒', 90_061, ''], '1天1时1分1秒'],
  ['secondsDateFormat', ['d天', 8_640_000], '100天'],
  ['secondsDateFormat', ['h:m:s', 90_061], '01:01:01'],
  ['countDownFormat', [65], '01:05'],
  ['countDownFormat', [NaN], '00:00'],
  ['countDownFormat1', [3725.9], '01:02:05'],
  ['formatTime', [59], '0时0分59秒'],
  ['formatTime', [NaN], '0时0分0秒'],
] as [keyof typeof DateUtils, unknown[], string][])('%s of %j is %s', (name, args, text) => {
  expect((DateUtils[name] as (...args: unknown[]) => unknown)(...args)).toBe(text);
});

test('open-server days change at midnight, whatever the clocks do', () => {
  // The server opened at 23:00 on 30 March, yet day 2 begins right after the next midnight;
  // midnight itself still belongs to day 1. As 31 March has 23 hours, counting in steps of 24
  // hours would make the last moment day 2, not 3.
  const days = [at(2024, 2, 30, 23, 30), at(2024, 2, 31), at(2024, 2, 31) + 1, at(2024, 3, 1, 0, 30)];
  expect(
    days.map((now) => {
      setClocks(now);
      return DateUtils.getOpenServerDay();
    }),
  ).toEqual([1, 1, 2, 3]);
  expect([1, 2, 3].map((day) => DateUtils.getTimeByOpenserver(day))).toEqual([
    at(2024, 2, 30),
    at(2024, 2, 31),
    at(2024, 3, 1),
  ]);
});

test('days since the merge, and what is left of a day', () => {
  setClocks(at(2024, 3, 12, 22));
  expect(DateUtils.getHefuServerDay()).toBe(3);
  expect(DateUtils.getTimeByHefuserver(3)).toBe(at(2024, 3, 12));
  // At 22:00 two hours are left, 7200 s; `getDayTime` ends a second earlier and here adds a whole
  // day.
  expect([DateUtils.getCurDayRemainTime(), DateUtils.getDayTime(1)]).toEqual([7200, 7199 + 86_400]);
  // These moments are in seconds. Midnight belongs to the day it begins, so both lead to 1 April.
  const midnights = [at(2024, 2, 31), at(2024, 2, 31, 10)].map((time) =>
    DateUtils.curDayHasTime(time / 1000),
  );
  expect(midnights).toEqual([at(2024, 3, 1) / 1000, at(2024, 3, 1) / 1000]);
});

test('weeks run from Monday to Sunday', () => {
  // 15 May 2024 is a Wednesday, and day 7 is the Sunday after it. Asked on that Sunday, day 1 is
  // the Monday already past, not the next one.
  setClocks(at(2024, 4, 15, 12));
  expect(DateUtils.getTimeByWeekday(7, 23, 58, 7)).toBe(at(2024, 4, 19, 23, 58, 7));
  setClocks(at(2024, 4, 19, 12));
  expect(DateUtils.getTimeByWeekday(1)).toBe(at(2024, 4, 13));
});

test('dates that do not exist go on into the next month', () => {
  expect(DateUtils.getTimerByData(2021, 2, 29)).toBe(at(2021, 2, 1));
  // On 31 December at 23:00 today's date gives the hour left of the day, and January is taken from
  // the next year, while May gives 0.
  const now = at(2024, 11, 31, 23) / 1000;
  expect([12, 1, 5].map((month) => DateUtils.getTimeByMonthdaya(now, month, 31))).toEqual([
    3600,
    at(2025, 0, 31) / 1000 - now,
    0,
  ]);
  expect(DateUtils.getTimeByMonthdaya(now, 12, 30)).toBe(0);
  expect(DateUtils.getTimeByMonthdaya(at(2024, 5, 9) / 1000, 1, 31)).toBe(0);
});

test('what is left is told without empty parts', () => {
  Lang.all = { 1070: '天', 1095: '时', 3333: '分', 1073: '秒' };
  setClocks(at(2024, 4, 1));
  // 26 hours and 5 seconds have no minutes left over, so that part is missing.
  expect(DateUtils.gettimer(Date.now() + (26 * 3600 + 5) * 1000, 0)).toBe('1天2时5秒');
  expect(DateUtils.gettimer(Date.now() - 5, 0)).toBe('');
});

test('a long wait is told without its seconds', () => {
  // The two words for hours differ, which shows which entry each method takes.
  Lang.all = { 1070: '天', 1071: '时', 1095: '小时', 1072: '分' };
  const waits = [26 * 3600 + 65, 3665, -5];
  expect(waits.map((wait) => DateUtils.daysToMinutes(wait))).toEqual([
    '01天02时01分',
    '00天01时01分',
    '00天00时00分',
  ]);
  expect(waits.map((wait) => DateUtils.twoUnits(wait))).toEqual(['1天2小时', '1小时1分', '0小时0分']);
});
