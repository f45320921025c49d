/*
 * Checks the developers' traces and the clock and rest state kept in `Global`. The console is
 * replaced by a spy and time is faked, so both the printed lines and the moments in them are
 * exact. `Global`, the message bus and the timing instance are shared by the tests; only the local
 * flag, the fake time and the recorded calls are set anew before each.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventEnum } from '../EventEnum';
import { Global } from '../Global';
import { MessageManager } from '../MessageManager';
import { DebugTools } from '../spare/DebugTools';
import { Trace } from '../Trace';
import { DebugUtils } from './DebugUtils';

const log = vi.spyOn(console, 'log').mockReturnValue();

beforeEach(() => {
  vi.useFakeTimers({ now: 5000 });
  Global.isLocal = true;
  log.mockClear();
});

test('ordinary traces print on local builds, with the server’s time', () => {
  Trace.log('a', 1, 2);
  expect(log.mock.calls).toEqual([['5000：a', [1, 2]]]);
  Global.isLocal = false;
  Trace.log('a');
  expect(log).toHaveBeenCalledOnce();
});

test('messages are traced, the ping is not', () => {
  DebugTools.trackProto(true, 6, 20);
  DebugTools.trackProto(false, 803, 120);
  expect(log.mock.calls).toEqual([['5000：返回协议:803 len=120']]);
});

test('only what takes long is told', () => {
  const timing = DebugUtils.instance;
  timing.isOpen(true);
  // A time of 3 ms equals the threshold and is returned without a line. Stopping keeps the start,
  // so the second stop measures 4 ms from the same moment and prints.
  timing.start('x');
  vi.advanceTimersByTime(3);
  expect([timing.stop('x'), timing.stop('y'), log.mock.calls.length]).toEqual([3, 0, 0]);
  vi.advanceTimersByTime(1);
  timing.stop('x');
  expect(log.mock.calls).toEqual([['5004：[DebugLog]x: 4']]);
});

test('objects and listeners as text', () => {
  expect(DebugTools.trackObject({ a: 1, b: [2, { c: 3 }] })).toBe('trackObject==>a:1,b[2,{c:3}]');
  class BagModule {}
  const bag = new BagModule();
  // "BagSHOW" is the module's request for its own window, its class name without "Module" plus
  // "SHOW", so the dump leaves it out.
  for (const type of ['BagSHOW', EventEnum.ENTER_GAME]) MessageManager.dispatcher.on(type, bag, () => {});
  expect(DebugTools.trackMessage()).toBe('name:BagModule msg:ENTER_GAME\n');
});

test('the server’s clock follows the server, not the device’s, and never goes back', () => {
  Global.isLocal = false;
  // The 8990 is behind the 9000 already reached, so 9000 is read again.
  const times = [9000, 8990, 9010].map((time) => {
    Global.serverTime = time;
    return Global.serverTime;
  });
  // Only the 50 ms that pass count, 9010 + 50 = 9060; setting the device's clock far ahead adds
  // nothing.
  vi.advanceTimersByTime(50);
  vi.setSystemTime(1e12);
  expect([...times, Global.serverTime, Global.duration]).toEqual([9000, 9000, 9010, 9060, 60]);
});

test('a leap of the clock is told, the lag of a slow line is not', () => {
  const leapt = vi.fn();
  MessageManager.on(EventEnum.SERVER_TIME_LEAPT, null, leapt);
  Global.serverTime += 5000;
  expect(leapt).not.toHaveBeenCalled();
  // A step of exactly 5000 ms is still taken as lag; one more makes it a leap.
  Global.serverTime += 5001;
  expect(leapt).toHaveBeenCalledOnce();
});

test('a rest is told once, when it begins', () => {
  const rested = vi.fn();
  MessageManager.dispatcher.on(EventEnum.UPDATE_STAGE_DISPLAY, null, rested);
  Global.isRest = true;
  Global.isRest = true;
  expect(rested).toHaveBeenCalledOnce();
});
