/*
 * Checks how Echo matches pongs to pings, through the real ClientSocket on a fake WebSocket. The
 * tests call `pong` by hand in place of the server, so they decide how many pings are answered.
 * What `ready` hears also depends on `Global.isSocketConnect` as it stood when it was asked.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CS6_PingSchema } from '#proto/common';
import { Global } from '../core/Global';
import { timer } from '../kit/time/Timer';
import { ClientSocket } from './ClientSocket';
import { Echo } from './Echo';
import { messageId } from './messageId';
import { FakeWebSocket } from './testing/FakeWebSocket';

const PING = messageId(CS6_PingSchema);
let echo: Echo;

beforeEach(() => {
  vi.stubGlobal('WebSocket', FakeWebSocket);
  ClientSocket.websocket.connect('ws://game:1');
  FakeWebSocket.last.open();
  Global.isSocketConnect = true;
  echo = new Echo();
  echo.begin();
});
// `connect` leaves an open line as it is, so without this the next test would get no new socket.
afterEach(() => FakeWebSocket.last.drop());

test('all is answered with the ping behind it, not with an earlier one', () => {
  const ready = vi.fn();
  echo.ping();
  echo.whenAnswered(ready);
  expect(FakeWebSocket.last.sent).toEqual([PING, PING]);
  // `ready` waits for ping 2, and this pong only brings the count to 1.
  echo.pong();
  expect(ready).not.toHaveBeenCalled();
  echo.pong();
  expect(ready.mock.calls).toEqual([[true]]);

  // Before the login check has passed only the ping is heard.
  Global.isSocketConnect = false;
  echo.whenAnswered(ready);
  Global.isSocketConnect = true;
  echo.pong();
  expect(ready).toHaveBeenLastCalledWith(false);
});

test('a line that stalls keeps a press waiting, which would else be paid twice; a lost one keeps nobody', () => {
  const [first, second] = [vi.fn(), vi.fn()];
  // Ahead of the real clock, so that only the test moves it.
  timer.update(1e7);
  echo.whenAnswered(first);
  // Echo has no time limit of its own, so nine silent seconds release nobody.
  timer.update(1e7 + 9000);
  expect(first).not.toHaveBeenCalled();
  echo.begin();
  expect(first).toHaveBeenCalledTimes(1);
  FakeWebSocket.last.drop();
  echo.whenAnswered(second);
  expect(second).toHaveBeenCalledTimes(1);
});
