/*
 * Runs Heartbeat, Echo and ClientSocket together on a fake WebSocket. One variable, `now`, drives
 * both the timer and `Date.now`, so a jump of it without a frame looks like a page that slept.
 * `live` plays the frames, and the server's answers arrive after the timers of the same frame.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SC6_PingSchema } from '#proto/common';
import { Global } from '../core/Global';
import { timer } from '../kit/time/Timer';
import { ClientSocket } from './ClientSocket';
import { Echo } from './Echo';
import { Heartbeat } from './Heartbeat';
import { FakeWebSocket, messageFrame } from './testing/FakeWebSocket';

const echo = new Echo();
const heartbeat = new Heartbeat(echo);
// Ahead of the real clock, so that only the test moves it.
let now = 1e7;

/** Frames every 100 ms, in which the server answers all pings, or none. */
function live(seconds: number, answers: boolean) {
  for (let passed = 0; passed < seconds * 1000; passed += 100) {
    timer.update((now += 100));
    if (answers) answer();
  }
}

let heard = 0;
function answer() {
  // The length is read anew each round, so a ping sent while an answer is handled is answered too.
  for (; heard < FakeWebSocket.last.sent.length; heard++) {
    FakeWebSocket.last.receive(messageFrame(SC6_PingSchema, {}));
  }
}

beforeEach(() => {
  vi.stubGlobal('WebSocket', FakeWebSocket);
  vi.spyOn(Date, 'now').mockImplementation(() => now);
  timer.update(now);
  ClientSocket.listen(SC6_PingSchema, echo, echo.pong);
  ClientSocket.websocket.connect('ws://game:1');
  FakeWebSocket.last.open();
  heard = 0;
  echo.begin();
  heartbeat.start();
  Global.isSocketConnect = true;
});
afterEach(() => {
  Global.isSocketConnect = false;
  ClientSocket.websocket.close();
  vi.restoreAllMocks();
});

test('a silent line ends after ten seconds, however often a button has asked meanwhile', () => {
  live(20, true);
  for (let press = 0; press < 10; press++) echo.whenAnswered(() => {});
  // The last answer came at 20 s. Pings at 22, 24, 26, 28 and 30 s stay unanswered, and the beat
  // at 32 s finds five and ends the line: still up at 29 s, gone by 33 s.
  live(9, false);
  expect(ClientSocket.websocket.connected).toBe(true);
  live(4, false);
  expect(ClientSocket.websocket.connected).toBe(false);
});

test('a page that has slept asks at once, and soon gives up a line that has gone meanwhile', () => {
  live(5, true);
  now += 600_000;
  const before = FakeWebSocket.last.sent.length;
  live(1, true);
  // One late beat sends two pings, the question and its own; making up for 600 s would send 300.
  expect(FakeWebSocket.last.sent.length - before).toBeLessThan(4);
  live(10, true);
  expect(ClientSocket.websocket.connected).toBe(true);
  now += 600_000;
  // The first frame, at 0.1 s, starts the 3 s of proof, which run out at 3.1 s.
  live(3.2, false);
  expect(ClientSocket.websocket.connected).toBe(false);
});
