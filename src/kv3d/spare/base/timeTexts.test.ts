/*
 * Pins the exact texts for durations and local times, and the stopwatch readings under a mocked
 * `performance.now`. The sample moment is built from local calendar fields, so the expected clock
 * texts hold in whatever time zone the tests run.
 */
import { expect, test, vi } from 'vitest';
import * as TimeUtil from './TimeUtil';

test('writes durations as the game shows them', () => {
  expect([0, 9, 10].map(TimeUtil.zeroStr)).toEqual(['00', '09', '10']);
  // Days begin only above 24 hours: 86400 seconds are still 24 hours, and 90000 are 25, hence one
  // day.
  expect([3599, 3600, 86400, 90000].map(TimeUtil.getDelayTimeStr)).toEqual([
    '刚刚',
    '1小时前',
    '24小时前',
    '1天前',
  ]);
  expect(TimeUtil.getDiffTime1(90061)).toBe('1天1时1分1秒');
  expect(TimeUtil.getDiffTime2(90000)).toBe('25:00:00');
  expect(TimeUtil.getLocalTime4(125)).toBe('2分5秒');
});

test('writes local times', () => {
  const seconds = new Date(2024, 4, 1, 9, 3, 7).getTime() / 1000;
  // The order of the date's parts depends on the locale, so this text is checked loosely and then
  // reused in the exact expectations.
  const date = TimeUtil.getLocalTime0(seconds);
  expect(date).toMatch(/2024/);
  expect(date).not.toContain('/');
  expect(
    [
      TimeUtil.getLocalTime,
      TimeUtil.getLocalTime1,
      TimeUtil.getLocalTime2,
      TimeUtil.getLocalTime3,
      TimeUtil.getLocalTime5,
      TimeUtil.getLocalTime6,
    ].map((write) => write(seconds)),
  ).toEqual([`${date} 09:03`, `${date} 09:03:07`, '09:03:07', '03:07', '09时03分07秒', '09:03']);
  expect(TimeUtil.getZeroTime(seconds)).toBe(new Date(2024, 4, 1).getTime() / 1000);
});

test('the time since a mark', () => {
  const now = vi.spyOn(performance, 'now').mockReturnValue(1000);
  TimeUtil.init();
  now.mockReturnValue(3500);
  expect([TimeUtil.getTimerSecond(), TimeUtil.getUseTime()]).toEqual([2.5, 2500]);
  // Moves the mark to 3500, so the reading at 3600 is 100 milliseconds.
  TimeUtil.saveNowTime();
  now.mockReturnValue(3600);
  expect(TimeUtil.getUseTime()).toBe(100);
});
