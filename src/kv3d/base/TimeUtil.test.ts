/*
 * Runs the engine clock on fake timers: each pass moves the time on and then calls update once, as
 * a drawn view would. The callbacks record what they were handed and how often they ran.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { output } from './log';
import * as TimeUtil from './TimeUtil';

beforeEach(() => {
  vi.useFakeTimers();
  // Comes after the fake timers, so that the clock's start is read from them. It does not empty
  // the lists of ticks, which outlast a test.
  TimeUtil.init();
});

function pass(ms: number) {
  vi.advanceTimersByTime(ms);
  TimeUtil.update();
}

test('a frame tick runs once an update, and not after it was taken away', () => {
  const calls: string[] = [];
  const later = (elapsed: number) => calls.push(`later ${elapsed}`);
  const removed = () => calls.push('removed');
  const first = () => {
    calls.push('first');
    TimeUtil.removeFrameTick(removed);
    TimeUtil.addFrameTick(later);
  };
  // The second adding of the same function is ignored. The first tick empties the slot of one
  // still to come and appends another, which the same walk reaches.
  for (const tick of [first, first, removed]) TimeUtil.addFrameTick(tick);
  pass(20);
  expect(calls).toEqual(['first', 'later 20']);
  TimeUtil.removeFrameTick(first);
  TimeUtil.removeFrameTick(later);
  pass(20);
  expect(calls).toHaveLength(2);
});

test('a repeating tick runs once each period, and once only after a long pause', () => {
  const tick = vi.fn();
  TimeUtil.addTimeTick(100, tick);
  // The sums reach 120, 110 and 100, and the remainders 20, 10 and 0 carry over: three calls in
  // 300 ms.
  for (let i = 0; i < 10; i++) pass(30);
  expect(tick).toHaveBeenCalledTimes(3);
  pass(5000);
  expect(tick).toHaveBeenCalledTimes(4);
  TimeUtil.removeTimeTick(tick);
  pass(500);
  expect(tick).toHaveBeenCalledTimes(4);
});

test('a time-out runs once, and one that waits already keeps its time', () => {
  // Its entry is still in the list while it runs, so adding itself again does nothing.
  const out = vi.fn(() => TimeUtil.addTimeOut(10, out));
  TimeUtil.addTimeOut(50, out);
  pass(40);
  TimeUtil.addTimeOut(500, out);
  pass(20);
  // Long enough for the 500 ms to show, had they been taken up.
  pass(600);
  expect(out).toHaveBeenCalledOnce();
  expect(TimeUtil.hasTimeOut(out)).toBe(false);
});

test('a callback that fails leaves the others and the next update alone', () => {
  const told = vi.spyOn(output, 'write').mockReturnValue();
  const broken = () => {
    throw new Error('broken');
  };
  const sound = vi.fn();
  TimeUtil.addFrameTick(broken);
  TimeUtil.addFrameTick(sound);
  pass(16);
  pass(16);
  expect(sound.mock.calls).toEqual([[16], [16]]);
  expect(told).toHaveBeenCalledWith(expect.stringContaining('broken'));
  TimeUtil.removeFrameTick(broken);
});
