/*
 * Checks that the count in the daily award message reaches `dailyrewardcount`.
 */
import { expect, test } from 'vitest';
import { SC1305_TianGuanDailyAwardSchema } from '#proto/copymap';
import { fakeServer } from '../../../net/testMessages';
import { RuneTowerProxy } from './RuneTowerProxy';

test('the daily awards that are left are known', () => {
  const hear = fakeServer();
  const proxy = new RuneTowerProxy();
  // Has to come before `hear`, as the listener is only added here.
  proxy.init();
  hear(SC1305_TianGuanDailyAwardSchema, { dailyAwardCount: 2 });
  expect(proxy.dailyrewardcount).toBe(2);
});
