/*
 * Drives the shared `NetMsgCenter` by hand: `dispatch` queues messages and a direct call of `run`
 * hands them out, without the timer's frames. Listeners and queue are emptied after each test, so
 * none hears another's messages.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { SC40_GetServerTimeSchema } from '#proto/common';
import { SC2_PlayerLoginSchema } from '#proto/login';
import { single } from '../../core/single';
import { Handler } from '../../kit/events/Handler';
import { timer } from '../../kit/time/Timer';
import { BaseProxy } from './BaseProxy';
import { NetMsgCenter } from './NetMsgCenter';

const center = NetMsgCenter.singleton;

afterEach(() => {
  center.clear();
  vi.restoreAllMocks();
});

test('a frame handles what fits into its time; a pause is made up for in one go', () => {
  let now = 1000;
  vi.spyOn(timer, 'now').mockImplementation(() => now);
  // Each message costs 2 ms. After the third, 6 ms have passed, more than the budget of 5, so a
  // frame handles three.
  const handled = vi.fn(() => (now += 2));
  center.addListenerByProto(SC40_GetServerTimeSchema, new Handler(null, handled));
  // Records 1000 as the last run. Otherwise the first frame, at 1016, would seem to follow a long
  // pause and handle all 20.
  center.run();
  for (let i = 0; i < 20; i++) center.dispatch(40, i);
  for (const count of [3, 6, 9]) {
    now += 16;
    center.run();
    expect(handled).toHaveBeenCalledTimes(count);
  }
  // 156 ms after the last run began, counting the 6 it took: over 100, so the remaining 11 go at
  // once.
  now += 150;
  center.run();
  expect(handled.mock.calls).toEqual(Array.from({ length: 20 }, (_, i) => [i]));
});

test('listeners may come and go while a message is handled', () => {
  const heard: string[] = [];
  const add = (name: string, more = () => {}) => {
    const method = () => {
      heard.push(name);
      more();
    };
    center.addListenerByProto(SC2_PlayerLoginSchema, new Handler(null, method));
    return method;
  };
  // Removes itself and 'third' in the middle of the walk. A `Set` skips entries deleted before
  // their turn and still visits those added, so 'late' hears the same message.
  const first = add('first', () => {
    center.removeListenerByProto(SC2_PlayerLoginSchema, first);
    center.removeListenerByProto(SC2_PlayerLoginSchema, third);
    add('late');
  });
  add('second');
  const third = add('third');
  center.dispatch(2);
  // Nobody listens for 40 here, so this is never queued.
  center.dispatch(40);
  center.run();
  expect(heard).toEqual(['first', 'second', 'late']);
});

test('a listener for one message hears no other', () => {
  const heard = vi.fn();
  // The listening methods are protected, so a subclass has to call them.
  class Proxy extends BaseProxy {
    listen() {
      this.listeningServerMsgOnce(SC40_GetServerTimeSchema, new Handler(this, heard, ['once']));
      this.listeningServerMsg(SC40_GetServerTimeSchema, new Handler(this, heard, ['always']));
    }
  }
  single(Proxy).listen();
  // Both are queued before the run, so the single-use listener must be gone by the time the second
  // is handled.
  for (const message of [1, 2]) center.dispatch(40, message);
  center.run();
  expect(heard.mock.calls).toEqual([
    ['once', 1],
    ['always', 1],
    ['always', 2],
  ]);
});
