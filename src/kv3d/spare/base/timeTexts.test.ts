import { expect, test } from 'vitest';
import * as TimeUtil from './TimeUtil';

test('writes durations as the game shows them', () => {
  expect([0, 9, 10].map(TimeUtil.zeroStr)).toEqual(['00', '09', '10']);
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
